/*
 * Checks the file and picture functions by what their neighbours report afterwards: what one
 * writes or deletes, another reads, measures or misses. The store beneath them is not touched
 * directly.
 */
import {
  copyFile,
  deleteFile,
  documentDirectory,
  fileExists,
  fileInfo,
  makeDirectory,
  readAsBase64,
  resolveFileUri,
  writeText,
} from './files';
import { convertImage, getImageSize, saveCanvas } from './images';

const folder = `${documentDirectory}uploads`;

test('deleting a folder takes all it holds, leaves its neighbours and bears absence', async () => {
  await makeDirectory(`${folder}/empty`);
  await writeText(`${folder}/a/photo.webp`, 'a');
  // Its name begins like the folder's without lying in it: deleting by the bare beginning of the
  // address would take it too.
  await writeText(`${folder}-old/photo.webp`, 'b');
  expect(await fileInfo(`${folder}/empty`)).toMatchObject({ exists: true, isDirectory: true });
  expect(await fileInfo(folder)).toMatchObject({ exists: true, isDirectory: true });

  await deleteFile(folder);
  // The second call finds nothing left and must still succeed.
  await deleteFile(folder);

  expect(await fileExists(`${folder}/a/photo.webp`)).toBe(false);
  expect(await fileExists(`${folder}/empty`)).toBe(false);
  expect(await fileInfo(`${folder}-old/photo.webp`)).toEqual({ exists: true, isDirectory: false, size: 1 });
});

test('copies from any address, and shows the new content after a file was replaced', async () => {
  const file = `${documentDirectory}note.txt`;
  await writeText(file, 'first');
  // In the browser this address is remembered for the file. The fetch after the copy would show
  // the old content if replacing the file didn't drop it.
  const shown = await resolveFileUri(file);
  expect(await (await fetch(shown)).text()).toBe('first');

  await copyFile('data:text/plain,second', file);
  expect(await readAsBase64(file)).toBe(btoa('second'));
  expect(await (await fetch(await resolveFileUri(file))).text()).toBe('second');
  await expect(copyFile(`${documentDirectory}missing.txt`, file)).rejects.toThrow('missing.txt');
});

test('cuts, shrinks and encodes a picture into a file that keeps its extension', async () => {
  const photo = await saveCanvas(new OffscreenCanvas(400, 200), 'jpeg', 0.9);
  const crop = { originX: 100, originY: 0, width: 200, height: 200 };

  // With one side given, the other keeps the proportion: 400 by 200 at width 100 becomes 100 by
  // 50. The crop is square, so 50 by 50 doesn't distort it.
  const cases = [
    { changes: {}, size: { width: 400, height: 200 } },
    { changes: { resize: { width: 100 } }, size: { width: 100, height: 50 } },
    { changes: { resize: { height: 100 } }, size: { width: 200, height: 100 } },
    { changes: { crop, resize: { width: 50, height: 50 } }, size: { width: 50, height: 50 } },
  ];
  for (const { changes, size } of cases) {
    const converted = await convertImage(photo.uri, { ...changes, format: 'webp', quality: 0.8 });
    expect(converted).toMatchObject({ ...size, uri: expect.stringMatching(/\.webp$/) });
    // Measured from the stored file, since the size reported above could be merely calculated.
    expect(await getImageSize(converted.uri)).toEqual(size);
  }
});
