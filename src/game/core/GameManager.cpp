/*
 * Runs a level part by part: it loads the boards, builds the services of the current part and
 * turns taps and prop uses into changed data plus a list of records. InitGame takes over the
 * boards and enters the first part; GotoNextPart replaces the services with new ones for the next
 * board. During a tap or prop use _curActiveActions points at the result's list, so what comes
 * back through OnTileRemovedFromCore joins the same records. Calls that need a part throw until
 * InitGame has started one.
 */
#include "game/core/GameManager.h"

#include <stdexcept>

#include "engine/base/ScopedValue.h"
#include "foundation/log/LogManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/booster/BoosterRewardHandler.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/prop/PropClickHandler.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/rule/TileAutoHandler.h"
#include "game/core/rule/TileClickHandler.h"
#include "game/core/service/BagService.h"
#include "game/core/service/BlockerService.h"
#include "game/core/service/ExpansionBagService.h"
#include "game/core/service/PartStatusManager.h"
#include "game/core/service/PropService.h"
#include "game/core/service/ReviveService.h"
#include "game/core/service/SkillService.h"
#include "game/core/service/StageService.h"
#include "game/core/service/StatisticService.h"
#include "game/core/service/TileService.h"
#include "game/core/tower/TowerRandomHandler.h"
#include "game/core/variant/LevelDupParameter.h"

namespace GameCore {

using Player::AssetEnum;

std::function<std::unique_ptr<PropClickHandler>()> GameManager::MakePropClickHandler;

namespace {

std::vector<LevelPlayData*> PointersTo(const std::vector<std::unique_ptr<LevelPlayData>>& boards) {
  std::vector<LevelPlayData*> pointers;
  for (const auto& board : boards) pointers.push_back(board.get());
  return pointers;
}

// The hook is asked once for each part, when its services are built, so a change to it takes
// effect with the next part.
std::unique_ptr<PropClickHandler> NewPropClickHandler() {
  return GameManager::MakePropClickHandler ? GameManager::MakePropClickHandler() : std::make_unique<PropClickHandler>();
}

}  // namespace

// Everything that lives for one part.
struct GameManager::Part {
  // Members are built in the order of their declaration below, not of this list. Services takes
  // the ones before it, and Status, Tower and Booster take Services, so moving a declaration can
  // hand out a member that is not built yet. The index must name one of the boards.
  Part(GameManager& game, const std::vector<LevelPlayData*>& boards, int index)
      : Tile(boards, index, game, game._customRandom),
        ExpansionBag(index),
        Bag(game, ExpansionBag),
        Prop(Tile, Bag, ExpansionBag),
        Revive(game),
        Services{game, Tile, ExpansionBag, Stage, Bag, Prop, Skill, Blocker, game._customRandom},
        Status(Services),
        PropClick(NewPropClickHandler()),
        Tower(*boards[index], Services),
        Booster(Services) {}

  ClickRecordInfo ClickRecord;
  TileService Tile;
  ExpansionBagService ExpansionBag;
  StageService Stage;
  BagService Bag;
  PropService Prop;
  SkillService Skill;
  BlockerService Blocker;
  ReviveService Revive;
  PartServices Services;
  PartStatusManager Status;
  std::unique_ptr<PropClickHandler> PropClick;
  TowerRandomHandler Tower;
  GameCore::BoosterRewardHandler Booster;
};

GameManager::GameManager() = default;
GameManager::~GameManager() = default;

GameManager& GameManager::Instance() {
  static GameManager instance;
  return instance;
}

bool GameManager::InitGame(const LevelInfo& level) { return InitGame(level, LoadLevelData(level)); }

bool GameManager::InitGame(const LevelInfo& level, std::vector<std::unique_ptr<LevelPlayData>> boards) {
  _part.reset();  // it refers to the boards of the last level
  _curLevelInfo = level;
  _levelPlayDatas = std::move(boards);
  _statistic = std::make_unique<StatisticService>(PointersTo(_levelPlayDatas));
  // -1 stands before the first board: with one board HasNextPart tests -1 < 0 and the part starts;
  // with none it tests -1 < -1, no part is made and the answer is false.
  _curPartIndex = -1;
  GotoNextPart();
  return !_levelPlayDatas.empty();
}

std::vector<std::unique_ptr<LevelPlayData>> GameManager::LoadLevelData(const LevelInfo& level) {
  std::vector<std::unique_ptr<LevelPlayData>> boards;
  for (const LevelPartInfo& part : level.PartInfos) {
    const Player::ConfigLevelRawMeta& row = part.PartRawMeta;
    const auto authored = DataPersistHelper::LoadOrDiscard(
        row.TemplateId, "LeveId:" + row.LevelId + " TemplateId:" + row.TemplateId + " 关卡不存在.", "VelmoraData",
        Foundation::FatalLevel::P0);
    // A part left out moves the later ones up: if the second of three fails, board 1 is the third
    // part of the level. _curPartIndex therefore counts loaded boards, not PartInfos.
    if (!authored) continue;
    const std::string& dupPara = row.GetDupPara(part.DupIndex);
    auto parameter = std::make_shared<LevelDupParameter>(part.DupIndex, row.LevelId, dupPara);
    auto board = _levelDupGenerator.GetRandomLevelPlayData(*authored, *parameter);
    board->DupParameter = std::move(parameter);
    board->ReportInfo.UpdateBasicInfo(row.LevelId, dupPara, part.DupIndex);
    board->ReportInfo.UpdateDDAInfo(static_cast<int>(level.DDAType), level.DDALevelId);
    boards.push_back(std::move(board));
  }
  return boards;
}

int GameManager::GetLevelsCount() const { return static_cast<int>(_levelPlayDatas.size()); }

bool GameManager::HasNextPart() const { return _curPartIndex < GetLevelsCount() - 1; }

void GameManager::GotoNextPart() {
  if (!HasNextPart()) return;
  ++_curPartIndex;
  InitCurrentPart();
}

void GameManager::InitCurrentPart() {
  _propUseCount = 0;
  const LevelPlayData& board = *_levelPlayDatas[_curPartIndex];
  const int seed = board.DupParameter ? board.DupParameter->RandomSeed : 0;
  // Seeded before the part is built, because its services receive this generator. The sum is
  // unsigned and wraps: a seed of -1 gives 1611232021.
  _customRandom.SetSeed(static_cast<uint32_t>(seed) + SeedOffset);

  // Live events collect in the whole level: its loss costs what has come from won parts, too.
  const auto eliminated = _part ? _part->Bag.GetEliminatedTilesCount() : Engine::OrderedMap<int, int>();
  // The old bag's counts have been copied above, so its part can go. InitGame has already dropped
  // the part, so a new level starts with an empty map.
  _part.reset();
  _part = std::make_unique<Part>(*this, PointersTo(_levelPlayDatas), _curPartIndex);
  _part->Bag.SetEliminatedTilesCount(eliminated);
  // These point into the new part and must be renewed with it; ViewService asks RunningPart first,
  // so they are not followed while there is none.
  _viewServices = {&_part->Tile, &_part->ExpansionBag, &_part->Stage,  &_part->Bag,
                   &_part->Prop, &_part->Skill,        &_part->Revive, _statistic.get()};

  // The presentation draws the starting board from the data: what happens here is not replayed.
  ActionList dropped;
  const Engine::ScopedValue recording(_curActiveActions, &dropped);
  RuleContext context(_part->Services, dropped);
  TileAutoHandler::DoHandle(context);
  TileAutoHandler::DoAutoHandleWhenTileRemovedFromCore(context, nullptr);
  // TryGetStateHistory gives the oldest state first, so one left from the set-up would come out in
  // place of the first count-down of play.
  for (DebuffData* debuff : board.DebuffDatas) debuff->ClearStateHistory();
}

ClickTileResult GameManager::OnClickTile(TileData& tile) {
  Part& part = RunningPart();
  part.ClickRecord.Reset();
  ClickTileResult result;
  {
    const Engine::ScopedValue recording(_curActiveActions, &result.Actions);
    RuleContext context(part.Services, result.Actions);
    TileClickHandler::OnTileClick(context, tile);
    TileAutoHandler::DoHandle(context);
    part.Tower.RandomizeTiles(result.Actions, tile);
  }
  // Worked out after the rules and the tower have finished, so the status answers for the board as
  // the tap leaves it.
  part.Status.UpdatePartStatus();
  part.Bag.UpdateBagHistory();
  part.Tile.UpdateHighlightNormalTiles();
  return result;
}

PropClickResult GameManager::OnPropClick(AssetEnum prop, bool isOfAd) {
  Part& part = RunningPart();
  PropClickResult result;
  {
    const Engine::ScopedValue recording(_curActiveActions, &result.Actions);
    RuleContext context(part.Services, result.Actions);
    part.PropClick->OnPropClick(context, prop, isOfAd);
    TileAutoHandler::DoHandle(context);
  }
  part.Status.UpdatePartStatus();
  part.ClickRecord.Reset();  // only now: the prop may have undone the last tap
  if (CanBeAddUp(prop)) ++_propUseCount;
  return result;
}

// Const for the read-only getters, yet it gives a changeable part, since a const unique_ptr does
// not make its target const.
GameManager::Part& GameManager::RunningPart() const {
  if (!_part) throw std::logic_error("no part of a level is running");
  return *_part;
}

PartStatus GameManager::GetPartStatus() const { return RunningPart().Status.GetPartStatus(); }
void GameManager::ForceSetGameStatusOngoing() { RunningPart().Status.ForceSetPartStatusOngoing(); }
ClickRecordInfo& GameManager::GetClickRecordInfo() { return RunningPart().ClickRecord; }
const PartServices& GameManager::GetDataServices() const { return RunningPart().Services; }
GameCore::BoosterRewardHandler& GameManager::BoosterRewardHandler() { return RunningPart().Booster; }

void GameManager::OnTileEliminated(TileData& tile) {
  tile.ResponseToPointerClick = false;
  RunningPart().Blocker.OnTileEliminated(tile);
}

void GameManager::OnTileTransformed(TileData& tile, int previousTileId) {
  RunningPart().Blocker.OnTileTransformed(tile, previousTileId);
}

void GameManager::OnTileRemovedFromCore(TileData& tile) {
  ActionList dropped;
  // In a tap or prop use the follow-ups join its list. Outside one the data still changes, but the
  // records end with this call.
  RuleContext context(RunningPart().Services, _curActiveActions ? *_curActiveActions : dropped);
  TileAutoHandler::DoAutoHandleWhenTileRemovedFromCore(context, &tile);
}

}  // namespace GameCore
