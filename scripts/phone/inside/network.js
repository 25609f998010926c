/** Requests and sockets, as the app's client expects them from the native side. */
module.exports = ({ machine, emit, platform }) => {
  const blobs = new Map();
  const running = new Map();
  let last = 0;

  const bodyOf = (data) => {
    if (typeof data?.string === 'string') return { text: data.string };
    if (data?.base64) return { base64: data.base64 };
    if (data?.blob) return { base64: blobs.get(data.blob.blobId) };
    if (data?.formData) return { parts: data.formData };
    return undefined;
  };

  function send(id, { method, url, headers, data, responseType, timeout }) {
    const request = { method, url, headers, body: bodyOf(data), timeout };
    const stop = machine.request(request, (failure, reply) => {
      running.delete(id);
      if (failure) {
        emit('didCompleteNetworkResponse', [id, failure, failure === 'timeout']);
        return;
      }
      emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url]);
      let given = responseType === 'base64' ? reply.base64 : reply.text;
      if (responseType === 'blob') {
        given = { blobId: `reply-${id}`, offset: 0, size: reply.size };
        blobs.set(given.blobId, reply.base64);
      }
      emit('didReceiveNetworkData', [id, given]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    });
    running.set(id, stop);
  }

  const sockets = new Map();
  return {
    Networking: {
      sendRequest:
        platform === 'android'
          ? (method, url, id, headers, data, responseType, _incremental, timeout) =>
              send(id, { method, url, headers, data, responseType, timeout })
          : (request, tellId) => {
              const id = ++last;
              tellId(id);
              send(id, { ...request, headers: Object.entries(request.headers ?? {}) });
            },
      abortRequest: (id) => {
        running.get(id)?.();
        running.delete(id);
      },
      clearCookies: (done) => done(true),
    },
    WebSocketModule: {
      connect: (url, protocols, options, id) => {
        const socket = machine.socket(url, protocols, options?.headers, {
          open: (protocol) => emit('websocketOpen', { id, protocol }),
          message: (type, data) => emit('websocketMessage', { id, type, data }),
          close: (code, reason) => emit('websocketClosed', { id, code, reason }),
          error: (message) => emit('websocketFailed', { id, message }),
        });
        sockets.set(id, socket);
      },
      send: (text, id) => sockets.get(id)?.send(text),
      sendBinary: (base64, id) => sockets.get(id)?.sendBinary(base64),
      close: (code, reason, id) => sockets.get(id)?.close(code, reason),
    },
    BlobModule: {
      getConstants: () => ({ BLOB_URI_SCHEME: 'blob', BLOB_URI_HOST: null }),
      createFromParts: (parts, id) => {
        const all = parts.map(({ type, data }) =>
          type === 'string' ? { text: data } : { base64: blobs.get(data.blobId) },
        );
        blobs.set(id, machine.joinBase64(all));
      },
      release: (id) => blobs.delete(id),
    },
    FileReaderModule: {
      readAsDataURL: async ({ blobId, type }) =>
        `data:${type || 'application/octet-stream'};base64,${blobs.get(blobId)}`,
      readAsText: async ({ blobId }) => machine.textOf(blobs.get(blobId)),
    },
  };
};
