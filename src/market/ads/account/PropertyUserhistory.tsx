import { OwnAds } from './OwnAds';

export default function PropertyUserhistory() {
  return <OwnAds which="all" />;
}
