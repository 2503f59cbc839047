#pragma once

#include <string_view>
#include <vector>

#include "foundation/pattern/Singleton.h"
#include "home/boosters/PreGamePropMeta.h"
#include "kit/features/IHomeFeatures.h"

namespace Home {

// The boosters chosen for the coming level, and from where it is entered. The choice stays until the next one begins.
class PreGamePopupManager : public Foundation::Singleton<PreGamePopupManager> {
 public:
  PreGamePopupManager();

  std::vector<PreGamePropMeta>& GetPreGamePropMetas() { return _preGamePropMetas; }
  // By the form that counts now: the normal id finds nothing while the booster is unlimited.
  PreGamePropMeta* GetPreGamePropMetaById(Player::AssetEnum id);
  bool CanUsePreGamePropById(Player::AssetEnum id);
  int GetUsePreGamePropCount() const;

  void InitSelectedPreGameTypes();  // begins a choice, with the last one where that is wanted
  // A booster that the player does not have cannot be chosen.
  void SetSelectedPreGameType(Player::AssetEnum id);
  void RemoveSelectedPreGameType(Player::AssetEnum id);
  void UseBoosters();  // records the choice with the player's data

  void SetEnterGamePlayerSource(App::PreGamePopupSource source) { _source = source; }
  std::string_view GetEnterGamePlayerSource() const;  // its name

 private:
  std::vector<PreGamePropMeta> _preGamePropMetas;
  App::PreGamePopupSource _source = App::PreGamePopupSource::none;
};

}  // namespace Home
