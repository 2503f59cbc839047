#pragma once

#include <functional>
#include <memory>
#include <tuple>
#include <vector>

#include "game/core/level/LevelInfo.h"
#include "game/core/record/ClickResults.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/PartServices.h"
#include "game/core/variant/CustomRandom.h"
#include "game/core/variant/LevelDupGenerator.h"

namespace GameCore {

class BoosterRewardHandler;
class IBagViewService;
class IExpansionBagViewService;
class IPropViewService;
class IReviveViewService;
class ISkillViewService;
class IStageViewService;
class IStatisticViewService;
class ITileViewService;
class LevelPlayData;
class PropClickHandler;
class StatisticService;

// The running level: its boards, played part after part. Every tap and prop use changes the data at once and answers
// the records that show it.
class GameManager : public IGameDataService {
 public:
  static constexpr uint32_t SeedOffset = 1611232022;  // between a variant's seed and that of its rules

  static GameManager& Instance();
  GameManager();
  ~GameManager() override;

  // Answers whether the level has started: at least one of its parts could be loaded.
  bool InitGame(const LevelInfo& level);
  // The boards of the level in their variants. Parts that cannot be loaded are logged and left out.
  std::vector<std::unique_ptr<LevelPlayData>> LoadLevelData(const LevelInfo& level);
  // A level from ready boards, for tests, makers and tools.
  bool InitGame(const LevelInfo& level, std::vector<std::unique_ptr<LevelPlayData>> boards);

  bool HasNextPart() const;
  void GotoNextPart();

  ClickTileResult OnClickTile(TileData& tile);
  // isOfAd: an extra space that an advert has just paid for, in place of one of the player's.
  PropClickResult OnPropClick(Player::AssetEnum prop, bool isOfAd = false);

  PartStatus GetPartStatus() const override;
  void ForceSetGameStatusOngoing();

  int CurPartIndex() const { return _curPartIndex; }
  int GetLevelsCount() const;  // loaded parts
  const LevelInfo& GetLevelInfo() const { return _curLevelInfo; }
  ClickRecordInfo& GetClickRecordInfo() override;
  int GetPropUseCount() const { return _propUseCount; }
  // Whether a prop counts as used: revives do not.
  static bool CanBeAddUp(Player::AssetEnum prop) { return !Player::IsRevive(prop); }
  int GetRandom(int max) { return _customRandom.GetRandom(max); }

  // The current part's service under one of the view interfaces. Throws before the first part.
  template <class Service>
  static Service& GetViewService() {
    return Instance().ViewService<Service>();
  }
  template <class Service>
  Service& ViewService() const {
    RunningPart();
    return *std::get<Service*>(_viewServices);
  }
  static bool HasPart() { return Instance()._part != nullptr; }
  const PartServices& GetDataServices() const;  // throws before the first part
  GameCore::BoosterRewardHandler& BoosterRewardHandler();

  void OnTileEliminated(TileData& tile) override;
  void OnTileTransformed(TileData& tile, int previousTileId) override;
  void OnTileRemovedFromCore(TileData& tile) override;

  // The level tools play with a prop handler of their own. Null: the usual one.
  static std::function<std::unique_ptr<PropClickHandler>()> MakePropClickHandler;

 private:
  struct Part;

  void InitCurrentPart();
  Part& RunningPart() const;

  LevelInfo _curLevelInfo;
  std::vector<std::unique_ptr<LevelPlayData>> _levelPlayDatas;
  int _curPartIndex = -1;
  int _propUseCount = 0;
  LevelDupGenerator _levelDupGenerator;
  CustomRandom _customRandom;
  ActionList* _curActiveActions = nullptr;       // of the tap or prop use in progress; without one records are dropped
  std::unique_ptr<StatisticService> _statistic;  // of all parts
  std::unique_ptr<Part> _part;
  std::tuple<ITileViewService*, IExpansionBagViewService*, IStageViewService*, IBagViewService*, IPropViewService*,
             ISkillViewService*, IReviveViewService*, IStatisticViewService*>
      _viewServices;
};

}  // namespace GameCore
