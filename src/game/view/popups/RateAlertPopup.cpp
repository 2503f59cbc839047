/*
 * Takes one rating from one to five stars, plays the stars, closes the popup and then follows up.
 * Five stars are remembered and lead to the in-app review or to a web page, as the config selects;
 * fewer lead straight to a word of thanks. The whole sequence is one routine that holds a
 * reference to the popup and goes on after the popup has closed.
 */
#include "game/view/popups/RateAlertPopup.h"

#include "engine/device/ReviewPrompt.h"
#include "engine/device/WebPages.h"
#include "foundation/log/LogManager.h"
#include "framework/popup/PopupManager.h"
#include "framework/tips/TipsManager.h"
#include "game/core/host/Host.h"
#include "game/view/popups/RateAlertHelper.h"
#include "player/config/ClientConfig.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using Engine::Routine;
using Framework::PopupManager;
using Player::ClientConfig;

namespace {
constexpr int MostStars = 5;
constexpr float SecondsOfStar = 0.3f;
constexpr float SecondsOfThanks = 3;

void Thank() {
  const std::string thanks = Remote::LanguageManager::Instance().GetTextWithId(100203, "");
  Framework::TipsManager::Instance()->ShowTips(thanks, SecondsOfThanks);
}
}  // namespace

void RateAlertPopup::OnClock(int stars) {
  // Only the first press counts; a second would log another rating and start a second sequence.
  if (_isClick) return;
  _isClick = true;
  GameCore::HostReports::Current().Log("rate_alert_click", {{"rate_stars", stars}});
  const auto report = [](const void*, const std::exception_ptr& failure) {
    Foundation::LogManager::LogFatal("rate alert click fail", failure, "RateAlert", Foundation::FatalLevel::P1);
  };
  // The routine gets the stars and the interval as values, so it can finish without reading the
  // popup's fields again.
  Engine::RoutineRunner::Shared().Start(PlayAni(this, stars, _interval), "rating", report);
}

Routine RateAlertPopup::PlayAni(Engine::Ref<RateAlertPopup> popup, int stars, float interval) {
  for (int i = 0; i < stars && popup; ++i) {
    popup->_animatorStars.at(i)->SetEnabled(true);
    co_await Engine::Seconds(interval);
  }
  // The stars start one interval apart, and this waits for the rest, so that the whole takes 0.3
  // seconds a star: five stars at an interval of 0.1 take 0.5 seconds in the loop and 1.0 here.
  co_await Engine::Seconds((SecondsOfStar - interval) * stars);
  if (popup) PopupManager::Instance().Pop(popup.Get());
  // Stored before the review or the page opens, so the player is not asked again even if that step
  // fails.
  if (stars == MostStars) RateAlertHelper::HaveFiveStarReview(1);
  if (stars == MostStars && ClientConfig::GameBoolValue("rate_alert_in_app_reviews_switch", false)) {
    co_await PlayReview();
  } else if (stars == MostStars) {
    // Thank is handed over as a callback here, whereas the last branch calls it at once.
    Engine::WebPages::Current().Open(ClientConfig::GameStringValue("rate_alert_android_url", ""), &Thank);
  } else {
    Thank();
  }
}

Routine RateAlertPopup::PlayReview() {
  enum class Step { Asking, Ready, Over };
  // Shared by this routine and both callbacks, so it lives as long as the last of them, even if an
  // answer comes after the routine has gone.
  const auto step = std::make_shared<Step>(Step::Asking);
  auto& shop = Engine::ReviewPrompt::Current();
  shop.Request([step](bool isReady) { *step = isReady ? Step::Ready : Step::Over; });
  const std::function<bool()> isAnswered = [step] { return *step != Step::Asking; };
  co_await Engine::Until(isAnswered);
  // Over before Show means that no review could be prepared, and the routine ends without showing
  // anything.
  if (*step == Step::Over) co_return;
  // From here on the same value means that the review has been closed.
  shop.Show([step] { *step = Step::Over; });
  const std::function<bool()> isClosed = [step] { return *step == Step::Over; };
  co_await Engine::Until(isClosed);
}

void RateAlertPopup::OnClose() { PopupManager::Instance().Pop(this); }

void RateAlertPopup::Describe(Engine::TypeBuilder<RateAlertPopup>& type) {
  using T = RateAlertPopup;
  type.Base<PopupBase>();
  type.Members<&T::_animatorStars, &T::_interval, &T::OnOneStar, &T::OnTwoStars, &T::OnThreeStars, &T::OnFourStars,
               &T::OnFiveStars, &T::OnClose>();
}

}  // namespace GameView
