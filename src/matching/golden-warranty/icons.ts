import { picture } from '@/ui-kit/icons/draw';

/** A golden shield with a star. */
export const goldenWarrantyIcon = picture(
  48,
  48,
  '<path d="M24 3.500l17 6v13c0 10.500-6.500 18-17 22-10.500-4-17-11.500-17-22v-13z" fill="#FEB603"/><path d="M24 8.500l12.500 4.400v9.600c0 7.900-4.700 13.500-12.500 16.900-7.800-3.400-12.500-9-12.500-16.900v-9.600z" fill="#FFEEC3"/><path d="M24 14l2.900 6 6.600.9-4.800 4.600 1.200 6.500-5.900-3.200-5.900 3.200 1.200-6.500-4.800-4.600 6.600-.9z" fill="#F49125"/>',
);
