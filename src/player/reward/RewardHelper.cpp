/*
 * Translates rewards between text and structure. ParseReward guesses the kind from the separators
 * in the text, hands the text to the box parser or to the one for single and multiple rewards,
 * then checks the result against the guess. Both parsers share ParseAssetsByStr, which looks up
 * each asset by its id. No state is kept, and malformed text ends in an exception.
 */
#include "player/reward/RewardHelper.h"

#include <stdexcept>

#include "engine/base/Invariant.h"
#include "player/reward/AssetHelper.h"

namespace Player {

namespace Invariant = Engine::Invariant;

namespace {
// Turns an unreadable number into an exception, so no caller has to check for a missing one.
int ToNumber(std::string_view text) {
  const auto number = Invariant::ToInt(text);
  if (!number) throw std::invalid_argument("no number in a reward: " + std::string(text));
  return *number;
}
}  // namespace

Reward2 RewardHelper::ParseReward(std::string_view text) {
  if (text.empty()) throw std::invalid_argument("无法解析空字符串做为reward");
  const RewardType guess = GuessRewardTypeByStr(text);
  Reward2 reward = guess == RewardType::Box ? ParseBoxRewardByStr(text) : ParseSingleAndMultiRewardByStr(text);
  // Unknown text goes to the second parser too, but that yields only Single or Multi, so it cannot
  // pass here.
  if (reward.Type != guess) throw std::invalid_argument("解析Reward后类型不能匹配");
  return reward;
}

// The widest separator is tested first: 900|100_50;501_1 holds all three and must count as a box.
RewardType RewardHelper::GuessRewardTypeByStr(std::string_view text) {
  if (text.find('|') != text.npos) return RewardType::Box;
  if (text.find(';') != text.npos) return RewardType::Multi;
  if (text.find('_') != text.npos) return RewardType::Single;
  return RewardType::Unknown;
}

Reward2 RewardHelper::ParseBoxRewardByStr(std::string_view text) {
  const auto pieces = Invariant::Split(text, '|');
  // at() throws when the part after the bar is absent.
  return {RewardType::Box, AssetHelper::GetAssetById(ToNumber(pieces.at(0))), ParseAssetsByStr(pieces.at(1))};
}

Reward2 RewardHelper::ParseSingleAndMultiRewardByStr(std::string_view text) {
  Reward2 reward;
  reward.Content = ParseAssetsByStr(text);
  reward.Type = reward.Content.size() > 1 ? RewardType::Multi : RewardType::Single;
  return reward;
}

std::vector<Asset2> RewardHelper::ParseAssetsByStr(std::string_view text) {
  std::vector<Asset2> assets;
  for (const std::string& item : Invariant::Split(text, ';')) {
    const auto parts = Invariant::Split(item, '_');
    if (parts.size() < 2) throw std::invalid_argument("an asset without a value in a reward: " + std::string(text));
    Asset2 asset = AssetHelper::GetAssetById(ToNumber(parts[0]));
    asset.Value = ToNumber(parts[1]);
    assets.push_back(asset);
  }
  return assets;
}

// Type is not consulted: a Head alone decides whether the text begins with a box id.
std::string RewardHelper::ConvertRewardToStr(const Reward2& reward) {
  std::vector<std::string> items;
  for (const Asset2& asset : reward.Content) {
    items.push_back(std::to_string(asset.AssetId) + "_" + std::to_string(asset.Value));
  }
  const std::string head = reward.Head ? std::to_string(reward.Head->AssetId) + "|" : "";
  return head + Invariant::Join(items, ";");
}

// Repeated assets add up: 100_50;100_20 gives 70 for asset 100, and an absent one gives 0.
int RewardHelper::GetAssetNum(const Reward2& reward, int assetId) {
  int sum = 0;
  for (const Asset2& asset : reward.Content) {
    if (asset.AssetId == assetId) sum += asset.Value;
  }
  return sum;
}

}  // namespace Player
