import { Dimensions } from 'react-native';
import { dropFile, type LocalFile, toFormPart } from '@/platform/files';
import { cutPhoto, type Photo } from '@/platform/photos';
import { uploadFile, uploadImage, uploadVoice } from '@/server/chat';

/** Larger than any screen shows them, so that small print can be read. */
function smallEnough(photo: Photo) {
  const { width, height } = Dimensions.get('window');
  return cutPhoto(photo, { largest: { width: 2 * width, height: 2 * height } });
}

/** Brings the file of a message to the server. The reply says what the message tells of it, its key there among that. */
export async function uploadEnclosure(type: string, file: LocalFile, signal: AbortSignal) {
  const ready = type === 'image' ? await smallEnough(file as Photo) : file;
  const upload = { image: uploadImage, voice: uploadVoice }[type] ?? uploadFile;
  try {
    const uri = await upload(await toFormPart(ready), { signal });
    return { uri, name: ready.name, size: ready.size };
  } finally {
    if (ready !== file) dropFile(ready);
  }
}
