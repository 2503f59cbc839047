#include "home/store/cells/IAPCellTagView.h"

#include "home/store/shop/IAPCellMeta.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void IAPCellTagView::UpdateUI(const IAPCellMeta& meta) {
  const auto shown = static_cast<size_t>(meta.ShopRawMeta.TagType);
  for (size_t i = 0; i < tags.size(); ++i) tags[i]->SetActive(i + 1 == shown);
  const int textId = meta.Product.TagId;
  tagText->SetText(textId == 0 ? "" : Remote::LanguageManager::Instance().GetTextWithId(textId, ""));
}

void IAPCellTagView::Describe(Engine::TypeBuilder<IAPCellTagView>& type) {
  type.Members<&IAPCellTagView::tags, &IAPCellTagView::tagText>();
}

}  // namespace Home
