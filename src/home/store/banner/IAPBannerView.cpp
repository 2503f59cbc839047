/*
 * Runs the strip of offers inside another popup, from making it to letting it go. Show finds or
 * creates the strip and fills it at scale 0; the popup then calls PlayShowAnim once it is open.
 * While it is shown, the strip renews its pages whenever the banner manager reports a change. A
 * tap stops the turning of pages, a refusal starts it again, and a purchase hides the strip and
 * calls back the popup.
 */
#include "home/store/banner/IAPBannerView.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "home/store/IAPManager.h"
#include "home/store/IAPPurchaseDealer.h"
#include "home/store/banner/IAPBannerManager.h"
#include "player/config/ClientConfig.h"

using Framework::LayoutControl;

namespace Home {

namespace {
// Of the strip in its parent's units; the page view and KeepOnScreen must agree on it.
constexpr float Height = 5;
}

IAPBannerView* IAPBannerView::Show(std::string_view chance, Engine::Node& parent, Engine::Action bought) {
  const IAPBannerMeta::List metas = IAPBannerManager::Instance().GetBannerMetasByChance(chance);
  if (metas.empty()) return nullptr;
  // A strip that is already under the parent is used again, so that showing the offers twice does
  // not stack two of them. Only a new one needs Init.
  auto* strip = parent.GetInChildren<IAPBannerView>(true);
  if (!strip) {
    Engine::Node* made = Engine::Catalogue::Create("IAP/Banner/Strip", &parent);
    strip = made ? made->Get<IAPBannerView>() : nullptr;
    if (!strip) return nullptr;
    const int interval = Player::ClientConfig::GameIntValue("iap_banner_interval", 2);
    strip->_pageView->Init(Height, static_cast<float>(interval), 0);
    strip->FitPages();
  }
  strip->UpdateUi(chance, metas, std::move(bought));
  return strip;
}

// Wider than the screen, or the next offer would show at its edge: popups shrink on low screens.
void IAPBannerView::FitPages() {
  _screenWidth = LayoutControl::GetScreenSize().X;
  // A screen 10 wide asks for pages of 13; if the standard width were 11, the offset would be 2.
  // It does not go below 0, so pages are not made narrower than standard.
  _pageView->SetWidthOffset(std::max(1.3f * _screenWidth - Framework::UiPageView::PageStandardWidth, 0.0f));
}

void IAPBannerView::OnLateUpdate() {
  // The screen's width can change while the strip is up. An exact comparison will do, as the
  // stored value comes from the same call.
  if (_screenWidth != LayoutControl::GetScreenSize().X) FitPages();
}

void IAPBannerView::UpdateUi(std::string_view chance, const IAPBannerMeta::List& metas, Engine::Action bought) {
  _chance = chance;
  _bought = std::move(bought);
  // A strip used again starts afresh: its animation may play once more and its pages are reported
  // anew. Scale 0 keeps it out of sight until PlayShowAnim.
  _playedShowAnim = false;
  _reportedPages.clear();
  Owner()->SetActive(true);
  Owner()->SetLocalScale(0);
  _pageView->OnPageChanged = Bind(this, &IAPBannerView::OnPageShown);
  UpdateCells(metas, true);
  IAPBannerManager::Instance().AddBannerChangeListener(Bind(this, &IAPBannerView::RefreshCells));
}

void IAPBannerView::UpdateCells(const IAPBannerMeta::List& metas, bool isOpening) {
  for (const auto& meta : metas) {
    // The manager makes new metas for every choice, so each list has to be tied to the strip
    // before a page can be tapped.
    meta->OnCellClicked = Bind(this, &IAPBannerView::OnCellClicked);
    meta->OnCellFail = Bind(this, &IAPBannerView::OnCellFail);
    meta->OnCellSucceed = Bind(this, &IAPBannerView::OnCellSucceed);
  }
  // Stored before the page view gets the list, because OnPageShown looks up the page's number in
  // it.
  _metas = metas;
  _pageView->UpdateCells({metas.begin(), metas.end()}, isOpening);
}

void IAPBannerView::RefreshCells() {
  const IAPBannerMeta::List metas = IAPBannerManager::Instance().GetBannerMetasByChance(_chance);
  // When nothing is left to sell the strip stops listening and lets its pages go; otherwise it
  // swaps the pages without opening anew.
  metas.empty() ? Release() : UpdateCells(metas, false);
}

void IAPBannerView::PlayShowAnim() {
  // Plays once for each UpdateUi; further calls do nothing.
  if (std::exchange(_playedShowAnim, true)) return;
  KeepOnScreen();
  _showAnim->ReplaceCompleted(Bind(_pageView.Get(), &Framework::UiPageView::DidShow));
  _showAnim->Play();
}

void IAPBannerView::KeepOnScreen() {
  Engine::Node& strip = *Owner();
  // Back to its own place first, or an earlier shift would be measured as part of the layout.
  strip.SetLocalPosition({});
  // The lowest centre at which the whole strip is visible, with the screen's middle at 0. At scale
  // 1 on a screen 12 high it is (5 - 12) / 2 = -3.5, which puts the lower edge at -6. The parent's
  // scale is taken because the strip's own is still 0 before the animation.
  const float lowest = (Height * strip.Parent()->WorldScale().Y - LayoutControl::GetScreenSize().Y) / 2;
  const Engine::Vec2 place = strip.WorldPosition();
  if (place.Y < lowest) strip.SetWorldPosition({place.X, lowest});
}

// Reports each page number once per showing. A page passed over while the strip is inactive is not
// marked, so it can still be reported later.
void IAPBannerView::OnPageShown(int index) {
  // A page that was still turning when the shop opened above must not pass as the place that sells.
  if (!Owner()->ActiveInTree() || !_reportedPages.insert(index).second) return;
  const IAPBannerMeta& meta = *_metas[static_cast<size_t>(index)];
  IAPManager::Instance().SetIapMedia(meta.IapMedia);
  IAPManager::Instance().SetUiSource(meta.IapMedia);
  IAPPurchaseDealer::LogIapShow(meta.Product.ProductId);
}

void IAPBannerView::OnCellClicked() { _pageView->StopAutoMoveCountDown(); }
void IAPBannerView::OnCellFail() { _pageView->StartAutoMoveCountDown(); }

void IAPBannerView::OnCellSucceed() {
  // Hidden before the popup is told, so the popup's action finds the strip already gone from view.
  Owner()->SetActive(false);
  if (_bought) _bought();
}

void IAPBannerView::Release() {
  // A newly bound action removes the one added in UpdateUi, so both must name the same object and
  // method.
  IAPBannerManager::Instance().RemoveBannerChangeListener(Bind(this, &IAPBannerView::RefreshCells));
  _pageView->Release();
}

void IAPBannerView::Describe(Engine::TypeBuilder<IAPBannerView>& type) {
  type.Members<&IAPBannerView::_pageView, &IAPBannerView::_showAnim>();
}

}  // namespace Home
