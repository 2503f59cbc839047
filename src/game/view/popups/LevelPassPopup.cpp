/*
 * Shows the coins of a won level and offers at most one bonus for an advert, either more coins or
 * a gift, as the config selects. OnInit reads the coins and prepares the offer; its lights and
 * animator wait until the entry animation has ended. A bonus button passes InterceptBtnClick and
 * then the advert, and the reward is given in the advert's callback. For the coin bonus the
 * player's data is changed first, and AddCoinAnimation then counts the text up from the old amount
 * to the new one.
 */
#include "game/view/popups/LevelPassPopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/view/popups/LevelPassBonus.h"
#include "game/view/popups/LevelPassPopupAwardRewardAnim.h"
#include "game/view/popups/RateAlertHelper.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"
#include "player/reward/RewardHelper.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using App::IAdverts;
using Engine::Bind;
using Foundation::CoroutineUtil;
using Player::ClientConfig;
using Player::Ferrule;

namespace {

constexpr float AboveBanner = 0.8f;
constexpr float ShareOfSafeArea = 0.48f;
constexpr float SecondsBetweenPresses = 0.5f;

int RewardCoins() { return Ferrule::RootAttr().level.level_Pass_reward_coin; }
// The current level is already the next one here, hence one less.
int WonLevel() { return GameCore::ILevelSequence::Current().GetCurrentLevelIndex() - 1; }

std::string Text(int id, const char* otherwise, const std::vector<std::string>& inserts = {}) {
  return Remote::LanguageManager::Instance().GetTextWithId(id, otherwise, inserts);
}

}  // namespace

void LevelPassPopup::OnInit() {
  _appearCallback->Init(Bind(this, &LevelPassPopup::OnAppearAnimationCompleted));
  _multipleCoinRewardObject->SetActive(false);
  _awardRewardObject->SetActive(false);
  _isClickedBuy = false;
  // Remembers the amount before any bonus. RewardCoins is read again after the coin bonus, and the
  // difference is what AddCoinAnimation counts up.
  _basicCoin = RewardCoins();
  _coinObject->SetActive(_basicCoin > 0);
  ShowCoins(_basicCoin);
  InitAdRewardUI();
}

void LevelPassPopup::WillAppear() {
  _popupAppearAnimator->SetEnabled(true);
  const float height = IAdverts::Current().CanShowBanner() ? AboveBanner : 0;
  const float inset = Framework::LayoutControl::GetSafeArea().Bottom();
  // Lifts the popup over the banner and part of the safe area: with a banner and an inset of 1
  // unit it stands at 0.8 + 0.48 = 1.28, without a banner at 0.48.
  _popupTransform->SetWorldPosition({0, height + ShareOfSafeArea * inset});
  _window->Arrange();
}

// Only running animators begin anew at the next level.
void LevelPassPopup::WillDisappear() {
  // OnAppearAnimationCompleted and AddCoinAnimation switch these two off when they are done, so
  // they are switched on again here.
  _popupAppearAnimator->SetEnabled(true);
  _coinAnimator->SetEnabled(true);
}

void LevelPassPopup::InitAdRewardUI() {
  if (IAdverts::Current().CanShowReward(Placement)) {
    const bool isCoinStyle = ClientConfig::GameIntValue("reward_more_level_coin_style", 0) == 0;
    // The styles do not stand in for each other: when there are no coins to add, no gift is
    // offered instead, and the page is reported as shown without an offer.
    if (isCoinStyle && _basicCoin > 0 && MoreCoins() > 0) return ShowCoinRewardUI();
    if (!isCoinStyle && LevelPassBonus::AwardRewardIntervalMatch()) return ShowAwardRewardUI();
  }
  IAdverts::Current().ReportRewardPageShowFail(Placement);
}

void LevelPassPopup::ShowCoinRewardUI() {
  const int multiple = Param()->levelMultiple;
  const int coins = _basicCoin + MoreCoins();  // what those above will have become
  _buttonText->SetText("<sprite=0> " + Text(400004, "+{0} Coins", {std::to_string(coins)}));
  _multipleText->SetText("x" + std::to_string(multiple));
  // The multiplier is shown only when it is true of the whole sum. A prize of 20 times 3 gives 20
  // + 40 = 60 and shows it; with 5 more coins from the board the sum is 25 + 40 = 65 rather than
  // 75, and it is hidden.
  _multipleText->Owner()->Parent()->SetActive(coins == _basicCoin * multiple);
  _multipleCoinRewardObject->SetActive(true);
  ReportOffer();
}

void LevelPassPopup::ShowAwardRewardUI() {
  _awardRewardText->SetText("<sprite=0> " + Text(400005, "More Gifts"));
  _awardRewardObject->SetActive(true);
  // Lights and animator stay off during the entry animation; OnAppearAnimationCompleted turns both
  // on.
  _awardRewardLights->SetActive(false);
  _awardRewardAnimator->SetEnabled(false);
  _awardRewardObject->Get<LevelPassPopupAwardRewardAnim>()->ResetShowSpriteIndex();
  ReportOffer();
}

void LevelPassPopup::ReportOffer() {
  IAdverts::Current().RewardAdEntranceShow(Placement);
  IAdverts::Current().ReportRewardPageShowSuccess(Placement);
}

void LevelPassPopup::OnAppearAnimationCompleted() {
  // Show makes CanShow false for the rest of the run, which also lets the buttons react again.
  if (RateAlertHelper::CanShow(WonLevel())) RateAlertHelper::Show(WonLevel());
  _popupAppearAnimator->SetEnabled(false);
  _awardRewardLights->SetActive(true);
  _awardRewardAnimator->SetEnabled(true);
}

// True means that the press is to be dropped. An answer of false also locks both bonus buttons,
// until half a second has passed or a reward has been earned. While a rating request is due,
// presses are dropped without locking.
bool LevelPassPopup::InterceptBtnClick() {
  if (_isClickedBuy || RateAlertHelper::CanShow(WonLevel())) return true;
  _isClickedBuy = true;
  CoroutineUtil::DispatchAfter(SecondsBetweenPresses, Bind(this, &LevelPassPopup::AllowClick));
  return false;
}

void LevelPassPopup::MultipleCoinButtonPressed() {
  if (InterceptBtnClick()) return;
  IAdverts::Current().ShowReward(Placement, Bind(this, &LevelPassPopup::OnCoinsEarned));
}

void LevelPassPopup::OnCoinsEarned() {
  _isClickedBuy = false;
  // Must come before the reads of RewardCoins below and in the animation, which expect the raised
  // amount.
  Ferrule::DoAction("level_pass_premium_reward", Param()->levelCoin, Param()->levelMultiple);
  GameCore::HostHome::Current().KeepLevelPassRewardCoin(RewardCoins());
  // With its button gone, the bonus cannot be asked for a second time.
  _multipleCoinRewardObject->SetActive(false);
  CoroutineUtil::StartCoroutine(AddCoinAnimation(this));
}

Engine::Routine LevelPassPopup::AddCoinAnimation(Engine::Ref<LevelPassPopup> popup) {
  constexpr float Delay = 0.5f;
  constexpr float SecondsOfStep = 0.07f;
  constexpr int MostSteps = 10;

  co_await Engine::Seconds(Delay);
  // The view may have gone during any wait, so the reference is tested after each one before it is
  // used.
  if (!popup) co_return;
  popup->_coinAnimator->SetTrigger("IsAdd");
  const int gain = RewardCoins() - popup->_basicCoin;
  const int steps = std::min(gain, MostSteps);
  for (int i = 1; i <= steps; ++i) {
    // A gain of 25 takes 10 steps of 2, from +2 to +18 over the old amount, and the last step
    // shows the exact total, so the remainder of the division is not lost. A gain of 3 takes 3
    // steps of 1. Without a gain the loop does not run, and nothing is divided by zero.
    popup->ShowCoins(i < steps ? popup->_basicCoin + i * (gain / steps) : RewardCoins());
    co_await Engine::Seconds(SecondsOfStep);
    if (!popup) co_return;
  }
  // Once the popup is hidden, WillDisappear has already switched the animator on for the next
  // level; switching it off here would undo that.
  if (!popup->Owner()->ActiveInTree()) co_return;
  popup->_coinAnimator->ResetTrigger("IsAdd");
  popup->_coinAnimator->SetEnabled(false);
}

void LevelPassPopup::ShowCoins(int coins) { _coinText->SetText("<sprite=0> +" + std::to_string(coins)); }

void LevelPassPopup::OnAwardRewardButtonPressed() {
  if (InterceptBtnClick()) return;
  IAdverts::Current().ShowReward(Placement, Bind(this, &LevelPassPopup::OnGiftEarned));
}

void LevelPassPopup::OnGiftEarned() {
  IAdverts::Current().HideBanner();
  _isClickedBuy = false;
  _awardRewardObject->SetActive(false);
  const Player::Reward2 gift = Player::Request::GetLevelPassAwardReward();
  const bool isSaved = Ferrule::DoAction("level_pass_award_reward", Player::RewardHelper::ConvertRewardToStr(gift));
  // The gift is shown flying home only when the action has accepted it.
  if (isSaved) App::IHomeFeatures::Current().ShowLevelPassReward(gift, *_homeObject);
}

void LevelPassPopup::HomeButtonPressed() {
  // Waits for a due rating request like the bonus buttons, but ignores their lock.
  if (RateAlertHelper::CanShow(WonLevel())) return;
  Param()->IsClickedContinue = false;
  Framework::PopupManager::Instance().Pop(this);
  IAdverts::Current().ShowInterstitial("interstitial_level_pass");
}

void LevelPassPopup::Describe(Engine::TypeBuilder<LevelPassPopup>& type) {
  using T = LevelPassPopup;
  type.Base<PopupBase>();
  type.Members<&T::_coinText, &T::_multipleText, &T::_buttonText, &T::_awardRewardText, &T::_coinObject,
               &T::_multipleCoinRewardObject, &T::_awardRewardObject, &T::_awardRewardLights, &T::_homeObject,
               &T::_coinAnimator, &T::_awardRewardAnimator, &T::_popupAppearAnimator, &T::_appearCallback,
               &T::_popupTransform, &T::_window, &T::MultipleCoinButtonPressed, &T::OnAwardRewardButtonPressed,
               &T::HomeButtonPressed>();
}

}  // namespace GameView
