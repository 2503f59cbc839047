/*
 * Tells the items of a reward where to fly and keeps the coin number in step with their landing.
 * OnShow freezes the number at the player's coins, the action from GetAssetFlyEndAction raises it
 * for each coin item that lands, and OnHide gives up the text source again. OnShow and OnHide
 * belong together, since _coinNum has a value only between them.
 */
#include "home/reward/CommonRewardProxy.h"

#include <algorithm>

#include "framework/audio/AudioManager.h"
#include "player/Ferrule.h"

namespace Home {

using Framework::ChangeSource;
using Player::ClientAssetType;

namespace {

int CoinsOfPlayer() { return Player::Ferrule::RootAttr().currency.current_coin; }

}  // namespace

std::shared_ptr<CommonRewardProxy> CommonRewardProxy::At(Engine::Node* place) {
  auto proxy = std::make_shared<CommonRewardProxy>();
  // CoinNumText stays null here, so coins land without an action and the counting steps do
  // nothing.
  proxy->RewardCoinCollectGo = proxy->RewardPropCollectGo = proxy->RewardLifeCollectGo = place;
  return proxy;
}

void CommonRewardProxy::OnShow() {
  InitHomeCoinTextShow();
  ResetCoverSampleAni();
  if (CoverSample) CoverSample->Show();
}

void CommonRewardProxy::OnHide() {
  HideHomeCoinTextShow();
  if (CoverSample) CoverSample->Hide();
}

void CommonRewardProxy::ResetCoverSampleAni() {
  if (!CoverSample) return;
  // A fade that is still running would go on changing the alpha that is set below, so it ends
  // first.
  Engine::Tween::KillAll(*CoverSample->Sprite());
  CoverSample->Sprite()->SetAlpha(Framework::FullScreenCoverBase::CoverAlpha);
}

void CommonRewardProxy::PlayCoverSampleHideAni(float seconds) {
  if (CoverSample) Engine::Tween::Fade(*CoverSample->Sprite(), 0, seconds);
}

Engine::Vec2 CommonRewardProxy::GetCollectPosition(const Player::CommonRewardItemData& item) const {
  const bool isLife = item.Type == ClientAssetType::Live || item.Type == ClientAssetType::LiveTime;
  const auto& place = item.Type == ClientAssetType::Coin ? RewardCoinCollectGo
                      : isLife                           ? RewardLifeCollectGo
                                                         : RewardPropCollectGo;
  return place ? place->WorldPosition() : Engine::Vec2();
}

Engine::Action CommonRewardProxy::GetAssetFlyEndAction(const Player::CommonRewardItemData& item) {
  if (item.Type != ClientAssetType::Coin || !CoinNumText) return nullptr;
  // The amount is copied into the action, because item is only a reference and the landing comes
  // later.
  return Bind(this, [this, coins = item.Num] {
    UpdateHomeCoinTextShow(coins);
    Framework::AudioManager::Instance().PlayWithKey("coin_add");
  });
}

void CommonRewardProxy::InitHomeCoinTextShow() {
  if (!CoinNumText) return;
  _coinNum = CoinsOfPlayer();
  CoinNumText->AddChangeSource(ChangeSource::CommonReward);
  // Adding nothing writes the starting count at once under this source.
  UpdateHomeCoinTextShow(0);
}

// Who was given the coins before they were shown has them already.
void CommonRewardProxy::UpdateHomeCoinTextShow(int addNum) {
  // A coin that lands after OnHide finds _coinNum empty and changes nothing.
  if (!CoinNumText || !_coinNum) return;
  // With 100 coins at OnShow and 50 granted later, landings of 20 and 30 show 120 and 150. Had the
  // 50 been granted before OnShow, it would start at 150 and the limit would hold it there.
  _coinNum = std::min(*_coinNum + addNum, CoinsOfPlayer());
  CoinNumText->UpdateFromSource(std::to_string(*_coinNum), ChangeSource::CommonReward);
}

void CommonRewardProxy::HideHomeCoinTextShow() {
  _coinNum.reset();
  if (CoinNumText) CoinNumText->DeleteChangeSource(ChangeSource::CommonReward);
}

}  // namespace Home
