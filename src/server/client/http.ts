import axios from 'axios';

/** The one HTTP client. Its defaults (address, token, language, versions) are set by `configureAxios`. */
export const http = axios.create();
