/** What the menu shows of support. */
export { CommunicateWithCustomerService } from './contact/CommunicateWithCustomerService';
export { CustomerSupportSection } from './help/CustomerSupportSection';
