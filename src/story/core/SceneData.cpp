/*
 * Builds a scene from its config row and its share of the items, and answers how far the repair is
 * and what the stars can pay for. Build collects and sorts the items, marks the finished ones from
 * the stored progress and derives the file requests; a failure in any of these steps yields null.
 * From then on the flags in components are the working state: FinishItem sets one and has
 * DataManager save, while the star questions weigh the flags against the current count.
 */
#include "story/core/SceneData.h"

#include <algorithm>
#include <numeric>
#include <stdexcept>

#include "engine/base/Files.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/SceneReward.h"
#include "story/core/StarDataControl.h"

namespace Story {

using App::MainStoryRepository;

SceneData::Ptr SceneData::Build(const Player::ConfigStorySceneRawMeta& row, const Actions& allActions) {
  const Ptr scene(new SceneData(row));
  const bool isSound = MainStoryLog::Guard("RG data invalid", [&] {
    // The items are copied, so that flags set on the scene do not reach allActions.
    std::ranges::copy_if(allActions, std::back_inserter(scene->components),
                         [&](const SceneActionData& action) { return action.SceneId == row.Id; });
    if (scene->components.empty()) throw std::runtime_error("scene " + std::to_string(row.Id) + " has no items");
    // Item indexes are positions in this sorted list. Items with the same Order keep the sequence
    // of the table.
    std::ranges::stable_sort(scene->components, {}, &SceneActionData::Order);
    for (SceneActionData& action : scene->components) {
      if (DataManager::Instance().FerruleData().CheckSceneItemFinished(action.ID)) action.FinishComponent();
    }
    scene->BuildRequests();
  });
  return isSound ? scene : nullptr;
}

void SceneData::BuildRequests() {
  std::string url = _row.SceneResourceUrl;
  MainStoryLog::Log("SceneUrl " + url + " ");
  if (url.empty()) throw std::runtime_error("scene " + std::to_string(_row.Id) + " has no address");
  if (!url.ends_with('/')) url += '/';
  const std::string id = std::to_string(_row.Id);
  const std::string folder = Engine::Folders::Persistent() / "PictureData/mgame" / id;
  const auto shipped = MainStoryRepository::GetStreamFiles();
  // folder ends with the id and serves as a prefix. For scene 101 and the address "x/y", the
  // suffix "_a" gives the address "x/y/101_a" and the path "PictureData/mgame/101_a" under the
  // persistent folder; "101_a" is also the key among the shipped files.
  const auto request = [&](const char* suffix) -> FileRequest {
    const auto copy = shipped.find(id + suffix);
    return {url + id + suffix, folder + suffix, copy == shipped.end() ? "" : copy->second};
  };
  Ab = request("_a");
  AbPrefab = request("_scene_a");
  SmallIcon = request("_entrance_a");
  Video = request("_opv.mp4");
  Json = request("_pdata.json");
  Before = request("_before.png");
  After = request("_after.png");
}

int SceneData::FinishedItemCount() const {
  return static_cast<int>(std::ranges::count_if(components, &SceneActionData::IsFinish));
}

bool SceneData::CheckIndexFinish(int index) const {
  return DataManager::Instance().FerruleData().CheckSceneItemFinished(GetItemId(index));
}

int SceneData::GetUnFinishIndex() const {
  const auto broken = std::ranges::find(components, false, &SceneActionData::IsFinish);
  return static_cast<int>(broken - components.begin());
}

bool SceneData::FinishItem(int itemIndex) {
  // Asked before the flag is set, so that repairing an item again in a finished scene saves no
  // second reward.
  const bool wasFinished = Finished();
  components.at(static_cast<size_t>(itemIndex)).FinishComponent();
  return DataManager::Instance().SaveProgress(Finished() && !wasFinished ? SceneReward::Of(*this) : "");
}

bool SceneData::CheckUnlockConditionIsCompleted() const {
  // Strictly less: a row with Level 5 is open from index 6 on.
  return _row.Level < DataManager::Instance().GetCurLeveIndex();
}

std::vector<int> SceneData::NextPrices() const {
  const auto count = static_cast<size_t>(MainStoryRepository::StoryActionShowNum());
  std::vector<int> prices;
  for (const SceneActionData& action : components) {
    // Finished items take up no place, so the list holds the first broken ones in repair order.
    if (!action.IsFinish() && prices.size() < count) prices.push_back(action.StarCount);
  }
  return prices;
}

bool SceneData::HasEnoughStars() const {
  const int stars = StarDataControl::GetStarCount();
  return std::ranges::any_of(NextPrices(), [stars](int price) { return price <= stars; });
}

int SceneData::GetCanFinishCount() const {
  std::vector<int> prices = NextPrices();
  // Cheapest first gives the highest count. With 4 stars and the prices 3, 1, 2 it pays 1 and 2,
  // has 1 left, stops at 3 and answers 2.
  std::ranges::sort(prices);
  int left = StarDataControl::GetStarCount();
  int count = 0;
  for (const int price : prices) {
    if (price > left) break;
    left -= price;
    ++count;
  }
  return count;
}

bool SceneData::HasEnoughStarsToFinish() const {
  if (Finished()) return false;
  int price = 0;
  // All broken items count here, also those beyond the limit of NextPrices.
  for (const SceneActionData& action : components) price += action.IsFinish() ? 0 : action.StarCount;
  return StarDataControl::GetStarCount() >= price;
}

}  // namespace Story
