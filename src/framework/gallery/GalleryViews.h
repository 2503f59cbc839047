/*
 * Sample records and the views that show them, for the gallery's list, pages and popups. A record
 * carries just a name, and the view that receives it casts it back to its own type to read that
 * name.
 */
#pragma once

#include "engine/text/TextView.h"
#include "framework/list/BaseScrollCell.h"
#include "framework/page/UiPageViewCell.h"
#include "framework/popup/PopupBaseV2.h"

namespace Framework {

// The 1 is the cell type. A sample cell of the list must have the same cellType, or
// IAPScrollView::MakeCell logs a fault and the record is left out.
struct GalleryCellMeta : BaseScrollCellMeta {
  explicit GalleryCellMeta(std::string name) : BaseScrollCellMeta(1), Name(std::move(name)) {}
  std::string Name;
};

class GalleryCell : public BaseScrollCell {
 public:
  void InitUi(const BaseScrollCellMeta::Ptr& meta) override;
  static void Describe(Engine::TypeBuilder<GalleryCell>& type);

 private:
  Engine::Ref<Engine::TextView> _label;
};

// Each page passes the same path to its base, so pages differ only in their names.
struct GalleryPageMeta : UiPageViewMeta {
  explicit GalleryPageMeta(std::string name) : UiPageViewMeta("framework/gallery/Page"), Name(std::move(name)) {}
  std::string Name;
};

class GalleryPage : public UiPageViewCell {
 public:
  void UpdateUi(const UiPageViewMeta::Ptr& meta) override;
  static void Describe(Engine::TypeBuilder<GalleryPage>& type);

 private:
  Engine::Ref<Engine::TextView> _label;
};

// Takes no parameters: it is pushed without any and makes its text from a counter.
class GalleryPopup : public PopupBaseV2<PopupNoneParam> {
 public:
  static void Describe(Engine::TypeBuilder<GalleryPopup>& type);

 protected:
  void OnInit() override;

 private:
  void OnCloseClicked();
  void OnMoreClicked();

  Engine::Ref<Engine::TextView> _text;
};

}  // namespace Framework
