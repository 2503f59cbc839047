/*
 * Holds the list of boosters on offer and which of them are selected. A choice begins with
 * InitSelectedPreGameTypes, changes through the set and remove methods, and is written to the
 * player's data by UseBoosters. With auto select on, the next choice starts from the boosters
 * stored there. Lookups go by the asset id that a booster answers to at the moment.
 */
#include "home/boosters/PreGamePopupManager.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "home/boosters/PreGameConfig.h"
#include "player/Ferrule.h"

namespace Invariant = Engine::Invariant;
using Player::AssetEnum;
using Player::Ferrule;

namespace Home {

// Each booster pairs its normal id with its unlimited one.
PreGamePopupManager::PreGamePopupManager()
    : _preGamePropMetas{{AssetEnum::magic_hat, AssetEnum::unlimited_magic_hat},
                        {AssetEnum::super_magneto, AssetEnum::unlimited_super_magneto}} {}

// Points into the list itself, so changes reach the stored booster; null when no booster answers
// to the id.
PreGamePropMeta* PreGamePopupManager::GetPreGamePropMetaById(AssetEnum id) {
  const auto found = std::ranges::find(_preGamePropMetas, id, &PreGamePropMeta::GetAssetEnum);
  return found == _preGamePropMetas.end() ? nullptr : &*found;
}

bool PreGamePopupManager::CanUsePreGamePropById(AssetEnum id) {
  const PreGamePropMeta* booster = GetPreGamePropMetaById(id);
  return booster && booster->IsSelected();
}

int PreGamePopupManager::GetUsePreGamePropCount() const {
  return static_cast<int>(std::ranges::count_if(_preGamePropMetas, &PreGamePropMeta::IsSelected));
}

void PreGamePopupManager::InitSelectedPreGameTypes() {
  // Clears first, so without auto select the popup opens with nothing chosen.
  for (PreGamePropMeta& booster : _preGamePropMetas) booster.SetIsSelected(false);
  if (!PreGameConfig::AutoSelect()) return;
  // Entries are parted by commas and start with the id: "12_1,15_1" gives 12 and 15. An entry
  // without a number in front is skipped.
  for (const std::string& entry : Invariant::Split(Ferrule::RootAttr().asset.boosters.Get(), ',')) {
    const auto id = Invariant::ToInt(Invariant::Split(entry, '_').front());
    if (id) SetSelectedPreGameType(static_cast<AssetEnum>(*id));
  }
}

void PreGamePopupManager::SetSelectedPreGameType(AssetEnum id) {
  PreGamePropMeta* booster = GetPreGamePropMetaById(id);
  // An unknown id or a booster that cannot be used is ignored, so a stored choice the player has
  // run out of is not taken over.
  if (booster && booster->CanBeUsed()) booster->SetIsSelected(true);
}

void PreGamePopupManager::RemoveSelectedPreGameType(AssetEnum id) {
  // Needs no check for use, so a booster can be dropped even after its last piece is gone.
  if (PreGamePropMeta* booster = GetPreGamePropMetaById(id)) booster->SetIsSelected(false);
}

void PreGamePopupManager::UseBoosters() {
  std::string record;
  for (const PreGamePropMeta& booster : _preGamePropMetas) {
    if (!booster.IsSelected()) continue;
    // Writes the form read above: ids 12 and 15 become "12_1,15_1", with the comma only between
    // entries.
    record += (record.empty() ? "" : ",") + std::to_string(static_cast<int>(booster.Chosen())) + "_1";
  }
  // Sent even when nothing is chosen, with an empty record.
  Ferrule::DoAction("record_boosters", record);
}

std::string_view PreGamePopupManager::GetEnterGamePlayerSource() const {
  constexpr std::string_view names[] = {"none",
                                        "home",
                                        "Level_failed",
                                        "story",
                                        "activity_golden_cup",
                                        "activity_flower_festival",
                                        "activity_bounty_treasure"};
  // The names must follow the order of the PreGamePopupSource values, and a new source needs its
  // name here, or the index runs past the end.
  return names[static_cast<size_t>(_source)];
}

}  // namespace Home
