/**
 * The kit by its names, one in each line. Importing from here loads all of it. So anything that is drawn
 * before the first screen imports a piece from its own file, and so does the kit itself. `AppText`, `AppIcon`
 * and `AppPressableIcon` are always imported from theirs.
 */

// inputs
export { AppInput } from './inputs/AppInput';
export { AppInputButton } from './inputs/AppInputButton';
export { AppKeyboardAvoiding } from './inputs/AppKeyboardAvoiding';
export { CheckBox } from './inputs/CheckBox';

// language
export { LanguageMenu } from './language/LanguageMenu';

// lists and scrolling
export { AppList } from './lists/AppList';
export { AppListSelector } from './lists/AppListSelector';
export { AppListV2 } from './lists/AppListV2';
export { ScrollingHeader } from './collapsing/ScrollingHeader';

// sheets
export { AppErrorModal } from './sheets/AppErrorModal';
export { AppRnBottomSheet } from './sheets/AppRnBottomSheet';
export { AppRnBottomSheetWithExternalClosing } from './sheets/AppRnBottomSheet';
export { NoInternetModal } from './sheets/NoInternetModal';

// states
export { AppLoading } from './states/AppLoading';
export { ErrorComponent } from './states/ErrorComponent';

// tabs
export { AppTabBar } from './tabs/AppTabBar';
export { EventsTabBar } from './tabs/EventsTabBar';

// views and gaps
export { AnimatedColorView } from './view/AnimatedColorView';
export { AnimatedRow } from './view/AnimatedRow';
export { AnimatedScalableButton } from './view/AnimatedScalableButton';
export { AnimatedVariantView } from './view/AnimatedVariantView';
export { AppView } from './view/AppView';
export { Column } from './view/Column';
export { Row } from './view/Row';
export { Spacer } from './view/Spacer';
export { VariantRow } from './view/VariantRow';
export { VariantView } from './view/VariantView';
export { VerticalSpacer } from './view/VerticalSpacer';
export * from './gaps';

// icons
export { CustomIcon } from './icons/CustomIcon';
export { addFamilyMemberSvg } from './icons/people';
export { bigEncryptionIcon } from './icons/settings';
export { birthDateIcon } from './icons/schedule';
export { blackShareIcon } from './icons/community';
export { bookedIcon } from './icons/schedule';
export { chatNowIcon } from './icons/contact';
export { chevronDownIcon } from './icons/arrows';
export { clearIcon } from './icons/marks';
export { closeIcon } from './icons/marks';
export { dateEventIcon } from './icons/schedule';
export { earnedIcon } from './icons/money';
export { errorIcon } from './icons/marks';
export { milestonesProgramIcon } from './icons/schedule';
export { RegisteredIcon } from './icons/people';
export { remainingIcon } from './icons/money';
export { searchGrayIcon } from './icons/marks';
export { sessionProgramIcon } from './icons/schedule';
export { timeEventIcon } from './icons/schedule';

// of other folders
export { EnableFullStory } from '@/foundation/analytics/EnableFullStory';
