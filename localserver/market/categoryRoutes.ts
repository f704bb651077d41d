import { id, withInput } from '../core/input';
import { refuse, type Routes } from '../core/request';
import { categories, categoryOf } from './categories';

export const routes: Routes = {
  'GET /apis/categories/list': withInput({ type: id }, ({ input: { type } }) =>
    categories.filter(({ vertical }) => vertical === (type === 'Classifieds' ? 'classified' : type)),
  ),

  'GET /apis/categories/subcategories/:id': ({ params }) =>
    categoryOf(params.id)?.subcategories ?? refuse(404, 'There is no such category'),
};
