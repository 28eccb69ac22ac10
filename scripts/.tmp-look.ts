import { startBackend } from '../backend/server';
startBackend({ port: 5410, folder: '/tmp/look/data', fresh: true, webApp: '/tmp/webapp' }).then((b) => console.log('up', b.phones));
