export const TRIMS = ['spider', 'other'];

export const REGIONAL_SPECS = [
  'GCC Specs',
  'American Specs',
  'Canadian Specs',
  'European Specs',
  'Japanese Specs',
  'Korean Specs',
  'Chinese Specs',
  'Other',
];

export const BODY_TYPES = [
  'SUV',
  'Coupe',
  'Sedan',
  'Crossover',
  'Hard Top Convertible',
  'Pick up Truck',
  'Hatchback',
  'Soft Top Convertible',
  'Sports Car',
  'Van',
  'Wagon',
  'Utility Truck',
  'Other',
];

export const COLORS = [
  'Bronze',
  'Pink',
  'Black',
  'Blue',
  'Brown',
  'Burgundy',
  'Gold',
  'Grey',
  'Orange',
  'Green',
  'Purple',
  'Red',
  'Silver',
  'Beige',
  'Tan',
  'Teal',
  'White',
  'Yellow',
  'Other Color',
];

export const WARRANTIES = ['Yes', 'No', 'Does not apply'];

export const DOORS = ['2 door', '3 door', '4 door', '5+ door'];

export const TRANSMISSIONS = ['Manual Transmission', 'Automatic Transmission'];

export const SEATS = ['2 Seater', '4 Seater', '5 Seater', '6 Seater', '7 Seater', '8 Seater', '8+ Seater'];

export const STEERING_SIDES = ['Left Hand', 'Right Hand'];

export const TECHNICAL_FEATURES = [
  'Front Wheel Drive',
  'Tiptronic Gears',
  'Cruise Control',
  'Dual Exhaust',
  'All Wheel Drive',
  'Power Steering',
  '4 Wheel Drive',
  'Rear Wheel Drive',
  'Anti-Lock Brakes/ABS',
  'Front Airbags',
  'All Wheel Steering',
  'Side Airbags',
  'N2O System',
];

export const EXTRAS = [
  'Satellite Radio',
  'Bluetooth System',
  'Spoiler',
  'Premium Paint',
  'Power Windows',
  'Sunroof',
  'Keyless Entry',
  'Off-Road Tyres',
  'Power Seats',
  'Heated Seats',
  'Rear View Camera',
  'Power Locks',
  'Premium Wheels/Rims',
  'Winch',
  'Alarm/Anti-Theft System',
  'Cooled Seats',
  'Keyless Start',
  'Body Kit',
  'Navigation System',
  'Premium Lights',
  'Cassette Player',
  'Fog Lights',
  'Leather Seats',
  'Roof Rack',
  'DVD Player',
  'Parking Sensors',
];
