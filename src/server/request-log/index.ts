export { type LoggedRequest, startRequestLog, useRequestLog } from './request-log';
