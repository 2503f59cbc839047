/*
 * Wires up two lists from parts that sit on the same nodes: a plain one with a button to its top,
 * and a paged one that moves by itself.
 */
#include "uikit/gallery/GalleryLists.h"

#include "uikit/gallery/GalleryCards.h"
#include "uikit/list/PageLayoutManager.h"
#include "uikit/list/ScrollRectFaster.h"

namespace UiKit {

void GalleryLists::OnStart() {
  auto* scroll = _list->Owner()->Get<ScrollRectFaster>();
  _list->Init(scroll, _list->Owner()->Get<GalleryCards>(), 10, 10);
  _toTop->Init(scroll, _list.Get(), 100, -200);

  auto* cards = _pages->Owner()->Get<GalleryCards>();
  auto* pager = _pages->Owner()->AddComponent<PageLayoutManager>();
  _pages->SetLayoutManager(pager);
  _pages->Init(_pages->Owner()->Get<ScrollRectFaster>(), cards, 0, 0);
  pager->SetAutoMoveSpeed(2);
  // Round is also the period of the card names, so pages and names repeat together.
  pager->RefreshSet(true, cards->Round, true);
}

void GalleryLists::Describe(Engine::TypeBuilder<GalleryLists>& type) {
  using T = GalleryLists;
  type.Members<&T::_list, &T::_pages, &T::_toTop>();
}

}  // namespace UiKit
