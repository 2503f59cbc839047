/*
 * Shows the one tag that the shop's table picks for a product and writes the product's own text on
 * it.
 */
#include "home/store/cells/IAPCellTagView.h"

#include "home/store/shop/IAPCellMeta.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void IAPCellTagView::UpdateUI(const IAPCellMeta& meta) {
  const auto shown = static_cast<size_t>(meta.ShopRawMeta.TagType);
  const std::string discount = Remote::LanguageManager::Instance().GetTextWithId(meta.Product.TagId, "");
  // TagType counts from 1, so 2 lights _tags[1] and 0 lights none.
  for (size_t i = 0; i < _tags.size(); ++i) _tags[i]->SetActive(i + 1 == shown);
  // The last tag is nothing without its text. _tags must not be empty here.
  if (discount.empty()) _tags.back()->SetActive(false);
  _tagText->SetText(discount);
}

void IAPCellTagView::Describe(Engine::TypeBuilder<IAPCellTagView>& type) {
  type.Members<&IAPCellTagView::_tags, &IAPCellTagView::_tagText>();
}

}  // namespace Home
