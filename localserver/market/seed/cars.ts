/*
 * Turns a compact table of cars into offers for the market. Each row gives what differs from car
 * to car; `car` derives the rest from the picture's name, the mileage, the year and the price, and
 * draws the equipment by dice. A row's last element overrides the derived fields.
 */
import { dice } from '../../core/dice';
import type { Ware } from '../../core/pictures';
import type { Area } from './areas';
import { MINE, NO_NUMBERS, type Offer } from './offer';

/**
 * A mileage of 0 marks a new car, which changes both its description and its category. `more` may
 * hold any field of the ad, and an undefined in it clears the default.
 */
type Row = [
  model: string,
  words: string,
  year: number,
  km: number,
  price: number,
  picture: Ware,
  area: Area,
  more?: object,
];

const MANUAL = { transmission_types: 'Manual Transmission' };
const AMERICAN = { regional_specs: 'American Specs' };
/**
 * Includes the manual gearbox, so rows with DIESEL don't name MANUAL as well.
 */
const DIESEL = { ...MANUAL, fueltype: 'Diesel' };

// prettier-ignore
const rows: Row[] = [
  ['Nissan Patrol', 'Platinum, agency maintained', 2021, 68000, 198000, 'suv-black', 'Al Quoz'],
  ['Toyota Camry', 'first owner, no accidents', 2019, 94000, 58500, 'sedan-white', 'Al Nahda'],
  ['Ford Mustang', 'GT 5.0, new tyres', 2020, 51000, 112000, 'coupe-yellow', 'Business Bay', AMERICAN],
  ['Kia Picanto', 'ideal first car', 2018, 88000, 17500, 'hatchback-red', 'Al Nuaimiya'],
  ['Toyota Land Cruiser', 'GXR, ready for the desert', 2017, 162000, 139000, 'suv-sand', 'Al Jimi',
    { shortTitle: 'تويوتا لاند كروزر 2017 خليجي، صبغ الوكالة، صيانة كاملة في الوكالة، بدون حوادث، جاهزة للبر والسفر', description: 'السيارة بحالة ممتازة ولا تحتاج أي مصاريف. الفحص متاح في أي مركز.', seller: 4 }],
  ['Honda Accord', 'Sport, full service history', 2020, 72000, 69000, 'sedan-blue', 'Khalifa City'],
  ['Nissan Sunny', 'cold A/C, passed its test', 2016, 149000, 13900, 'sedan-white', 'Muwaileh'],
  ['Toyota Hilux', 'double cabin 4x4', 2020, 118000, 74000, 'pickup-grey', 'Al Faseel', DIESEL],
  ['Mercedes-Benz E 300', 'under warranty', 2022, 34000, 189000, 'sedan-black', 'Downtown Dubai', { regional_specs: 'European Specs' }],
  ['Suzuki Swift', 'very light on fuel', 2017, 103000, 18900, 'hatchback-silver', 'Al Karama', { ...MANUAL, ...MINE }],
  ['Mitsubishi Pajero', 'seven seats, family car', 2018, 126000, 49500, 'suv-white', 'Al Hamra Village'],
  ['Porsche 718 Cayman', 'ceramic coated', 2019, 42000, 205000, 'coupe-red', 'Dubai Marina'],
  ['Toyota Yaris', 'leaving the country', 2015, 171000, 16000, 'hatchback-silver', 'Deira'],
  ['Hyundai Elantra', 'clean inside and out', 2016, 138000, 19500, 'sedan-blue', 'Al Salamah', { regional_specs: 'Korean Specs' }],
  ['Lexus ES 300h', 'hybrid, like new', 2023, 21000, 168000, 'sedan-white', 'Al Reem Island', { fueltype: 'Hybrid' }],
  ['Jeep Wrangler', 'lifted, with a winch', 2019, 83000, 104000, 'suv-sand', 'Mirdif', { ...AMERICAN, ...MANUAL }],
  ['Chevrolet Spark', 'cheap to run', 2019, 79000, 15500, 'hatchback-red', 'Al Majaz', NO_NUMBERS],
  ['Tesla Model 3', 'Long Range, zero kilometres', 2026, 0, 172000, 'sedan-black', 'Al Barsha', { fueltype: 'Electric' }],
  ['Toyota RAV4', 'five years of warranty', 2026, 0, 124000, 'suv-white', 'Yas Island', { fueltype: 'Hybrid' }],
  ['Nissan X-Trail', 'from the showroom', 2026, 0, 109000, 'suv-black', 'Al Khan'],
  ['Mazda 6', 'free service for three years', 2026, 0, 96000, 'sedan-blue', 'Al Rawda'],
  ['Isuzu D-Max', 'company owned', 2018, 204000, 36000, 'pickup-grey', 'Al Quoz', DIESEL],
  ['Ford Ranger', 'price on request', 2021, 77000, 0, 'pickup-grey', 'Dibba', { price: undefined }],
  ['Honda Civic', '', 2015, 188000, 18000, 'sedan-white', 'Zakher', { shortTitle: undefined, images: [], description: undefined, city: undefined }],
  ['Volkswagen Golf', 'weekend car', 2018, 64000, 47000, 'hatchback-red', 'Al Barsha', { ...MINE, ...NO_NUMBERS, status: 'draft', viewsCount: 0 }],
];

/**
 * The keys are the first part of the picture names; a new shape of picture needs an entry here, or
 * its cars get no body type.
 */
const bodies: Record<string, string> = {
  sedan: 'Sedan',
  suv: 'SUV',
  hatchback: 'Hatchback',
  coupe: 'Coupe',
  pickup: 'Pick up Truck',
};
/**
 * Pictures listed here bring a second photo, the rear view; the others stand alone.
 */
const backs: Partial<Record<Ware, Ware[]>> = { 'sedan-white': ['sedan-white-back'], 'suv-black': ['suv-black-back'] };
const features = ['Cruise Control', 'Power Steering', 'Anti-Lock Brakes/ABS', 'Front Airbags', 'Side Airbags'];
const extras = ['Bluetooth System', 'Sunroof', 'Keyless Entry', 'Rear View Camera', 'Leather Seats', 'Parking Sensors'];

/**
 * The index is the row's position in the table, and both the dice and the form of the feature list
 * depend on it. Moving a row can therefore change its equipment.
 */
function car([model, words, year, km, price, picture, area, more]: Row, index: number): Offer {
  const roll = dice(index + 1401);
  // The name carries two facts: 'suv-sand' gives the shape 'suv', and the paint 'sand', which is
  // shown as Beige.
  const [shape, paint] = picture.split('-');
  const sub = bodies[shape];
  // Drawn ahead of the fields because it is stored in one of two forms: as JSON text in the rows
  // at index 0, 3, 6 and so on, as a list in the others.
  const technical = roll.some(features, 3);
  // These are the defaults, and `more` is spread last so that it wins. Horsepower is estimated
  // from the price: 58500 / 6000 rounds to 10, times 10 plus 80 gives 180. A price of 0 gives 80,
  // and 450 is the ceiling.
  const fields = {
    description: km
      ? 'Serviced on time, with all invoices and both keys. Registered and insured until next year.\n\nYou are welcome to have it checked at any garage.'
      : 'Brand new, with the dealer’s warranty. Bank finance can be arranged, and we take your old car in part exchange.',
    makemodel: model,
    trim: 'other',
    regional_specs: 'GCC Specs',
    bodytype: sub,
    year: String(year),
    kilometers: String(km),
    fueltype: 'Gasoline',
    externalcolor: paint === 'sand' ? 'Beige' : paint[0].toUpperCase() + paint.slice(1),
    interior_color: roll.pick(['Black', 'Beige', 'Tan', 'Grey']),
    warranty: year > 2021 ? 'Yes' : 'No',
    doors: shape === 'coupe' ? '2 door' : '4 door',
    transmission_types: 'Automatic Transmission',
    seating_capacity: shape === 'coupe' ? '2 Seater' : shape === 'suv' ? '7 Seater' : '5 Seater',
    steering_side: 'Left Hand',
    horosepower: String(Math.min(450, 80 + Math.round(price / 6000) * 10)),
    // Older ads hold the list as JSON text.
    technical_features: index % 3 ? technical : JSON.stringify(technical),
    extras: roll.some(extras, 3),
    ...more,
  };
  // The pickup test comes first, so a pickup is filed under vans and trucks whatever its mileage.
  // For the rest, 0 km decides between new and used.
  const category = shape === 'pickup' ? 'Vans & Trucks' : km ? 'Used Cars' : 'New Cars';
  const pictures = [picture, ...(backs[picture] ?? [])];
  // The title joins model, year and words, as in '2019, first owner, no accidents' after the
  // model. A title of the row's own travels in `fields` as shortTitle.
  return { title: `${model} ${year}, ${words}`, category, sub, area, price, pictures, fields };
}

/**
 * Builds new offers on each call, in the order of the table.
 */
export const cars = () => rows.map(car);
