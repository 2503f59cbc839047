/*
 * Fills the gallery's sample views: cells and pages show the name in their record, while a popup
 * shows a running number and can close itself or push another of its kind.
 */
#include "framework/gallery/GalleryViews.h"

#include "framework/popup/PopupManager.h"

namespace Framework {

void GalleryCell::InitUi(const BaseScrollCellMeta::Ptr& meta) {
  // The cast is unchecked, so the list must hand this cell GalleryCellMeta records, as those made
  // in Gallery::OnStart are.
  _label->SetText(static_cast<const GalleryCellMeta&>(*meta).Name);
}

void GalleryCell::Describe(Engine::TypeBuilder<GalleryCell>& type) {
  type.Base<BaseScrollCell>();
  type.Members<&GalleryCell::_label>();
}

void GalleryPage::UpdateUi(const UiPageViewMeta::Ptr& meta) {
  _label->SetText(static_cast<const GalleryPageMeta&>(*meta).Name);
}

void GalleryPage::Describe(Engine::TypeBuilder<GalleryPage>& type) { type.Members<&GalleryPage::_label>(); }

void GalleryPopup::OnInit() {
  // Shared by all popups and not set back when one closes: the first shows 1, and numbers are not
  // used again.
  static int number = 0;
  _text->SetText("This is popup " + std::to_string(++number) + ". The one below is hidden and comes back.");
}

void GalleryPopup::OnCloseClicked() { PopupManager::Instance().Pop(this); }
void GalleryPopup::OnMoreClicked() { PopupManager::Instance().Push<GalleryPopup>(); }

void GalleryPopup::Describe(Engine::TypeBuilder<GalleryPopup>& type) {
  using T = GalleryPopup;
  type.Base<PopupBase>();
  type.Members<&T::_text, &T::OnCloseClicked, &T::OnMoreClicked>();
}

}  // namespace Framework
