/*
 * Sets up a screen that tries out several widgets at once. OnStart subscribes to the counter,
 * prepares the cards and builds the pages and the bar; after that the click handlers change one
 * widget each, and OnUpdate refreshes the pulse text. The simulated screen shape lives in a static
 * model shared beyond this component, so it is put back at the end.
 */
#include "uikit/gallery/GalleryMore.h"

#include "engine/sound/Haptics.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/gallery/GalleryViews.h"
#include "framework/page/UiPageView.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/vibration/VibrationManager.h"
#include "uikit/image/CacheImageDisplayArgs.h"
#include "uikit/input/MgrInput.h"
#include "uikit/screen/CanvasController.h"
#include "uikit/screen/LayoutInfoHelper.h"
#include "uikit/screen/SafeAreaUtil.h"

namespace UiKit {

using Engine::Node;
using Framework::VibrationPresetType;

namespace {

// Asks for an order above the present top, applies it to the card, and only then passes the card
// to UpdatePageCanvas, which thus sees the new order.
void BringToFront(Node* card) {
  auto* page = card->Get<Engine::SortingGroup>();
  page->SetOrder(CanvasController::GetTopSortingOrder(CanvasController::Interval));
  CanvasController::UpdatePageCanvas(page);
}

}  // namespace

void GalleryMore::OnStart() {
  Framework::VibrationManager::Instance().Init(true, Framework::ApplicationSwitchConst::VibrationKey,
                                               VibrationPresetType::LightImpact, VibrationPresetType::HeavyImpact);
  Engine::Haptics::Instance().Forget();
  _loading->SetBG(_plate.Get());
  // The handler runs before the variable stores its new value, so a click at 4 writes "Was 4, is
  // 5".
  _counter.Subscribe(Engine::Bind(this, [this](int value) {
    _count->SetText("Was " + std::to_string(_counter.Value()) + ", is " + std::to_string(value));
  }));
  // One material is made for all the cards, so a change to its corners is meant for the whole set.
  const auto rounded = Engine::Material::Make(Engine::Effect::Rounded);
  CacheImageDisplayArgs::SetRoundCorner(*rounded, 170, 50);
  for (const auto& card : _cards) {
    card->Get<Engine::SpriteView>()->SetMaterial(rounded);
    CanvasController::SetPageCanvas(card.Get());
    MgrInput::Get(card.Get())->onClick = Engine::Bind(this, [](Node* touched) { BringToFront(touched); });
  }
  ShowPages();
  ShowBar();
}

void GalleryMore::ShowPages() {
  auto* view = Framework::UiPageView::LoadUiPageView(_pages.Get());
  // Without a page view the pages are left out, and the rest of the screen still works.
  if (!view) return;
  Framework::UiPageView::Metas pages;
  for (const char* name : {"First", "Second", "Third"}) {
    pages.push_back(std::make_shared<Framework::GalleryPageMeta>(name));
  }
  view->Init(3.6f, 3, 0);
  view->UpdateCells(pages);
}

void GalleryMore::OnUpdate() {
  _pulses->SetText("Pulses: " + std::to_string(Engine::Haptics::Instance().Played().size()));
}

void GalleryMore::OnDestroyed() { SafeAreaUtil::model = {}; }

void GalleryMore::OnLoadClicked() {
  _isLoading = !_isLoading;
  // The flag has been flipped already: the first click shows the icon, the second hides it.
  if (!_isLoading) return _loading->HiddenLoading();
  _loading->ShowLoading(CacheImageDefaultLoadingArgs::DefaultLoading);
}

void GalleryMore::OnDimClicked() {
  _dimmer->Show();
  // Bound to the dimmer and not to this component, as Hide is the dimmer's own method.
  Foundation::CoroutineUtil::DispatchAfter(1, Engine::Bind(_dimmer.Get(), &Framework::PopupFullScreenCoverImage::Hide));
}

void GalleryMore::OnNotchClicked() {
  using Type = SafeAreaUtilTestType;
  Type& type = SafeAreaUtil::model.TestType;
  // The reference writes straight into the shared model. Clicks go from Normal to portrait, to
  // landscape and back to Normal.
  type = type == Type::Normal              ? Type::iPhoneProPortrait
         : type == Type::iPhoneProPortrait ? Type::iPhoneProLandscape
                                           : Type::Normal;
  // The bar has to be made anew to take up the changed shape.
  ShowBar();
}

void GalleryMore::ShowBar() {
  // There is no bar yet on the first call; later the old one goes before its successor is made.
  if (_shownBar) _shownBar->Destroy();
  _shownBar = _bar->Copy(_bar->Parent());
  _shownBar->SetActive(true);
  const int panel = static_cast<int>(LayoutInfoHelper::ColorPanelCenterPositionY());
  _shownBar->GetInChildren<Engine::TextView>()->SetText("A panel of tools lies at " + std::to_string(panel));
}

void GalleryMore::Describe(Engine::TypeBuilder<GalleryMore>& type) {
  using T = GalleryMore;
  type.Members<&T::_pages, &T::_cards, &T::_loading, &T::_plate, &T::_dimmer, &T::_count, &T::_pulses, &T::_bar,
               &T::OnCountClicked, &T::OnLoadClicked, &T::OnDimClicked, &T::OnNotchClicked>();
}

}  // namespace UiKit
