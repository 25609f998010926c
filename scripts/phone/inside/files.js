/** The app's files, which last as long as the phone. */
module.exports = ({ machine, kept, SharedObject }) => {
  const contents = new Map(kept.files);

  class Entry extends SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
  }
  class FileSystemFile extends Entry {
    get exists() {
      return contents.has(this.uri);
    }
    get size() {
      return contents.get(this.uri)?.length ?? 0;
    }
    create() {
      contents.set(this.uri, new Uint8Array());
    }
    delete() {
      contents.delete(this.uri);
    }
    async bytes() {
      return contents.get(this.uri);
    }
    async write(bytes) {
      contents.set(this.uri, bytes);
    }
    async move(target) {
      contents.set(target.uri, contents.get(this.uri));
      this.delete();
      this.uri = target.uri;
    }
  }
  class FileSystemDirectory extends Entry {
    get exists() {
      return true;
    }
    create() {}
    delete() {
      for (const uri of contents.keys()) if (uri.startsWith(this.uri)) contents.delete(uri);
    }
  }

  const downloadFileAsync = (url, { uri }, { headers = {} } = {}) =>
    new Promise((done, failed) => {
      machine.request({ method: 'GET', url, headers: Object.entries(headers) }, (failure, reply) => {
        if (failure || reply.status >= 300) return failed(new Error(failure ?? `${reply.status}`));
        contents.set(uri, new Uint8Array(machine.bytesOf(reply.base64, 'base64')));
        return done(uri);
      });
    });
  return {
    keep: () => [...contents],
    FileSystem: {
      cacheDirectory: 'file:///cache/',
      documentDirectory: 'file:///documents/',
      FileSystemFile,
      FileSystemDirectory,
      downloadFileAsync,
    },
  };
};
