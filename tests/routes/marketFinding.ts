import { categories } from '../../localserver/market/categories';
import type { Visits } from './visit';

const categoryNamed = (name: string) => categories.find((category) => category.name === name)!;

export const visits: Visits = {
  PropertyDashboard: { presses: [['Change']] },
  MoreFilter: { params: () => ({ type: 'Property for Rent' }), presses: [['Off-plan Properties', 'New Projects']] },
  PropertyforRent: { params: () => ({ filters: { type: 'Property for Rent' } }) },
  SearchScreenPage: { params: () => ({ search: 'villa' }) },
  MotorsSubcategory: {
    params() {
      const { _id, subcategories } = categoryNamed('Used Cars');
      return { category: _id, subcategories };
    },
    presses: [['SUV', 'List view', 'Filter']],
  },
  SeeAllProduct: { params: () => ({ category: categoryNamed('Living Room')._id }) },
  FilterClassified: { presses: [['Filter']] },
};
