// The rows that hand out rewards read them from their reward texts.
#include <algorithm>

#include "engine/base/Invariant.h"
#include "player/config/ConfigServerActivityPveRewardRawMeta.h"
#include "player/config/ConfigServerActivityPvpRewardRawMeta.h"
#include "player/config/ConfigServerRewardAwardRawMeta.h"
#include "player/config/ConfigServerSurveyRawMeta.h"
#include "player/reward/RewardHelper.h"

namespace Player {

namespace {
// An empty text means that the row names no reward and does not reach the parser.
std::optional<Reward2> ParseUnlessEmpty(const std::string& text) {
  if (text.empty()) return std::nullopt;
  return RewardHelper::ParseReward(text);
}
}  // namespace

// Unlike the two PvE getters, hands even an empty text to the parser.
Reward2 ConfigServerActivityPvpRewardRawMeta::GetReward() const { return RewardHelper::ParseReward(AssetList); }

std::optional<Reward2> ConfigServerActivityPveRewardRawMeta::GetRewardFree() const {
  return ParseUnlessEmpty(AssetListFree);
}
std::optional<Reward2> ConfigServerActivityPveRewardRawMeta::GetRewardIAP() const {
  return ParseUnlessEmpty(AssetListIAP);
}

std::optional<Reward2> ConfigServerSurveyRawMeta::GetReward() const {
  // The id decides, not the text: this survey gives nothing even if its SurveyAssetList is filled.
  if (SurveyId == UnpaidSurveyId) return std::nullopt;
  return RewardHelper::ParseReward(SurveyAssetList);
}

int ConfigServerRewardAwardRawMeta::GetWeightByIndex(int index) const {
  // A negative index has to stop here: cast to size_t it would turn huge and select the last
  // weight.
  if (index < 0 || AssetWeightsList.empty()) return 0;
  const auto weights = Engine::Invariant::Split(AssetWeightsList, '|');
  // An index past the end takes the last weight: with "5|3|1", index 7 becomes min(7, 2) = 2 and
  // yields 1.
  const size_t at = std::min(static_cast<size_t>(index), weights.size() - 1);
  return Engine::Invariant::ToInt(weights[at]).value_or(0);
}

}  // namespace Player
