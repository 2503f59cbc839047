#include "framework/gallery/GalleryViews.h"

#include "framework/popup/PopupManager.h"

namespace Framework {

void GalleryCell::InitUi(const BaseScrollCellMeta::Ptr& meta) {
  _label->SetText(static_cast<const GalleryCellMeta&>(*meta).Name);
}

void GalleryCell::Describe(Engine::TypeBuilder<GalleryCell>& type) {
  type.Base<BaseScrollCell>();
  type.Member("Label", &GalleryCell::_label);
  type.Member("Appearing", &GalleryCell::_appearing);
}

void GalleryPage::UpdateUi(const UiPageViewMeta::Ptr& meta) {
  _label->SetText(static_cast<const GalleryPageMeta&>(*meta).Name);
}

void GalleryPage::Describe(Engine::TypeBuilder<GalleryPage>& type) { type.Member("Label", &GalleryPage::_label); }

void GalleryPopup::OnInit() {
  static int number = 0;
  _text->SetText("This is popup " + std::to_string(++number) + ". The one below is hidden and comes back.");
}

void GalleryPopup::OnCloseClicked() { PopupManager::Instance().Pop(this); }
void GalleryPopup::OnMoreClicked() { PopupManager::Instance().Push<GalleryPopup>(); }

void GalleryPopup::Describe(Engine::TypeBuilder<GalleryPopup>& type) {
  type.Base<PopupBase>();
  type.Member("Text", &GalleryPopup::_text);
  type.Method("OnCloseClicked", &GalleryPopup::OnCloseClicked);
  type.Method("OnMoreClicked", &GalleryPopup::OnMoreClicked);
}

}  // namespace Framework
