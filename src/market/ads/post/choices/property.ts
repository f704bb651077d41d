export const POSTERS = ['Landlord', 'Agent', 'Company'];

export const AMENITIES = [
  'Central A/C & Heating',
  'Balcony',
  'Private Gym',
  'Shared Pool',
  'Double Glazed Windows',
  'Kids Play Area',
  'Maintenance Staff',
  'CCTV Security',
  'Cleaning Services',
  'Barbeque Area',
  'Waste Disposal',
];
