export const purposes = ['Property for Rent', 'Property for Sale', 'Off-plan Properties'] as const;

export const places = ['Dubai', 'Sharjah', 'Abu Dhabi', 'Ajman', 'Ras al Khaimah', 'Umm Al Quwain', 'Al Ain', 'Fujairah'];

const upTo = (most: number) => Array.from({ length: most }, (_, index) => String(index + 1));
const shares = ['Under 25%', '25 to 50%', '51 to 75%', 'Above 75%'];

/** The rows of chips, by the field that they fill. */
export const chipRows = {
  bedrooms: { title: 'Bedrooms', options: ['Studio', ...upTo(12)] },
  bathrooms: { title: 'Bathrooms', options: upTo(8) },
  saleType: { title: 'Sale Type', options: ['All', 'Initial Sale', 'Resale', 'Direct from Developer'] },
  projectCompletion: { title: 'Project Completion', options: shares },
  preHandover: { title: 'Pre-handover Payment', options: shares },
  handover: { title: 'Handover', options: ['2025', '2026', '2027', '2028', '2029', '2030 and above'] },
  projectStatus: { title: 'Project Status', options: ['Under Construction', 'Completed'] },
  furnishingType: { title: 'Furnishing Type', options: ['All', 'Furnished', 'Unfurnished'] },
  rentPaid: { title: 'Rent is Paid', options: ['Monthly', 'Quarterly', 'Yearly'] },
  amenities: {
    title: 'Amenities',
    options: ["Maids Room", "Study", "Central A/C Heating", "Balcony", "Private Garden", "Private Pool", "Private Gym", "Private Jacuzzl", "Share Pool", "Share Spa", "Share Gym", "Security", "Concierge Service", "Maid Service", "Covered Parking", "Built in Wardrobes", "Walk in Closet", "Built in Kitchen Appliances", "View of Water", "View of Landmark", "Pets Allowed", "Double Giazed Windows", "Day Care Center", "Electricity Backup", "First Aid Medical Center", "Service Elevators", "Prayer Room", "Laundry Room", "Roadband Internet", "Satelite/Cable TV", "Business Center", "Intercom", "ATM Facility", "Kids Play Area", "Reception Waiting Room", "Maintenance Staff", "CCTV Security", "Cafeteria or Canteen", "Shared Kitchen", "Facilities for Disabled", "Storage Areas", "Cleaning Services", "Barbeque Area", "Lobby in Building", "Waste Disposal"],
  },
};

export const offPlanRows = ['saleType', 'projectCompletion', 'preHandover', 'handover', 'projectStatus'] as const;
