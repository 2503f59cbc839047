/*
 * Gives the core tests a small catalogue, boards made from lists of tiles, and a text form of what
 * the game did. The constructor installs the catalogue and the test's own player, reports and
 * random source; Start turns a list into a level file, clones a board from it and hands that to
 * the game. Tests then tap and compare the records through ToText, where #n is tile n. Catalogue
 * and hooks belong to the whole process, so they are set again for each test.
 */
#include "game/core/Fixture.h"

#include <algorithm>

#include "foundation/settings/QVPreferences.h"
#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/core/variant/LevelDupParameter.h"

namespace GameCore {

namespace {

TileModel Model(int id, MatchCondition condition = {}, MatchOutput output = {}) {
  TileModel model;
  model.TileId = id;
  model.Icon = "icon_" + std::to_string(id);
  model.MatchCondition = std::move(condition);
  model.MatchOutput = std::move(output);
  return model;
}

// Replaces the contents of both catalogue managers. The expected texts in the tests rest on these
// ids, counts and states, so a change here changes them too.
void SetCatalogue() {
  using Ids = TestIds;
  std::vector<TileModel> normal;
  for (int id = 1001; id <= 1012; ++id) normal.push_back(Model(id));

  const auto skill = [](int id, SkillType type, int targetTileCount = 0) {
    TileModel model = Model(id);
    model.SkillType = type;
    model.TargetTileCount = targetTileCount;
    return model;
  };

  // Each hit on the egg adds one Magic tile to the board and pays 1 of asset 100. With three
  // statuses it takes three hits.
  TileModel egg = Model(Ids::Egg, {MatchType::Auto, {}}, {{{Ids::Magic, 1, AreaEnum::CoreArea}}, {{100, 1}}});
  egg.StatusList = {{1, "", "egg_1"}, {2, "", "egg_2"}, {3, "", "egg_3"}};
  TileModel frog = Model(Ids::Frog);
  frog.MoveType = MoveType::Click;
  // The three groups are normal tiles, skill tiles and blockers. Stone needs three Hammers and
  // Waiting three A tiles; Endless puts out another of its own kind, so its chain has no natural
  // end.
  TileConfigManager::Instance().SetModels(
      normal,
      {skill(Ids::Magic, SkillType::MagicTile), skill(Ids::Magnet, SkillType::SuperMagnetoTile),
       skill(Ids::Bomb, SkillType::Bomb, 7), skill(Ids::Propeller, SkillType::Propeller, 2),
       skill(Ids::Spring, SkillType::Spring, 2), skill(Ids::BagBomb, SkillType::BagBomb, 3)},
      {Model(Ids::Coin, {MatchType::Auto, {}}, {{}, {{100, 5}}}), Model(Ids::Hammer),
       Model(Ids::Stone, {MatchType::Conditional, {{Ids::Hammer, 3}}}),
       Model(Ids::Waiting, {MatchType::Conditional, {{Ids::A, 3}}}), egg, frog,
       Model(Ids::Endless, {MatchType::Auto, {}}, {{{Ids::Endless, 1, AreaEnum::CoreArea}}, {}})});

  const auto debuff = [](int id, DispelType type, int state, MatchOutput output = {}) {
    DebuffModel model;
    model.Id = id;
    model.DispelType = type;
    model.InitialState = state;
    model.MatchOutput = std::move(output);
    return model;
  };
  // The initial state matters for two of them: Golden counts down from 4 to 0, and the 3 of Ribbon
  // picks the entry of the prize table. Ribbon has two prizes, which are paid last one first.
  DebuffConfigManager::Instance().SetModels({debuff(Ids::Sand, DispelType::Auto, 9),
                                             debuff(Ids::Ice, DispelType::Explode, 9),
                                             debuff(Ids::Ribbon, DispelType::ToBag, 3, {{}, {{100, 1}, {501, 1}}}),
                                             debuff(Ids::Golden, DispelType::StateChange, 4, {{}, {{100, 1}}})});
}

const char* Name(AreaEnum area) {
  switch (area) {
    case AreaEnum::CoreArea: return "Core";
    case AreaEnum::StageArea: return "Stage";
    case AreaEnum::BagArea: return "Bag";
    case AreaEnum::TopArea: return "Top";
    default: return "?";
  }
}

std::string Number(const TileData* tile) { return tile ? "#" + std::to_string(tile->TileNum) : "none"; }

// Puts a space before each number, the first one included, so that lists can follow one another in
// a text. Callers that cut the space off with substr(1) need at least one tile, because substr
// throws on an empty text.
std::string List(const char* mark, const TileList& tiles) {
  std::string text;
  for (const TileData* tile : tiles) text += std::string(" ") + mark + Number(tile);
  return text;
}

std::string Debuffs(const DebuffList& debuffs) {
  std::string text;
  for (const DebuffData* debuff : debuffs) text += (text.empty() ? "" : " ") + std::to_string(debuff->GetDebuffId());
  return text;
}

// Writes one record in the form the tests compare: ^ marks updated tiles, - tiles that
// disappeared, > targets. static_cast checks nothing, so GetActionType must match the real class
// of the record. A type without a case ends at the question mark below the switch.
std::string Text(const ITileActionModel& action) {
  switch (action.GetActionType()) {
    case TileActionType::Move: {
      const auto& move = static_cast<const MoveActionModel&>(action);
      return std::string("Move(") + Name(move.From) + ">" + Name(move.To) + " " + Number(move.Tile) +
             List("^", move.UpdatedTiles) + ")";
    }
    case TileActionType::BagMatch:
      return "BagMatch(" + List("", static_cast<const BagMatchActionModel&>(action).Match3Tiles).substr(1) + ")";
    case TileActionType::AddTile: {
      const auto& add = static_cast<const AddTileActionModel&>(action);
      return std::string("AddTile(") + Name(add.AddToArea) + List("", add.AddedTiles) + List("^", add.UpdatedTiles) +
             ")";
    }
    case TileActionType::UpdateTile:
      return "UpdateTile(" + List("", static_cast<const UpdateTileActionModel&>(action).UpdatedTiles).substr(1) + ")";
    case TileActionType::Transform: {
      // The space of the first entry is kept, so a single tile reads Transform( #1), and the
      // expected texts contain that space.
      const auto& transform = static_cast<const TransformActionModel&>(action);
      return "Transform(" + List("-", transform.DisappearedTiles) + List("", transform.TransformTiles) +
             List("^", transform.UpdatedTiles) + ")";
    }
    case TileActionType::Skill: {
      const auto& skill = static_cast<const SkillActionModel&>(action);
      return "Skill(" + std::to_string(static_cast<int>(skill.SkillType)) + List("", skill.SkillTiles) +
             List(">", skill.TargetTiles) + List("^", skill.UpdatedTiles) + ")";
    }
    case TileActionType::Prop:
      return "Prop(" + std::to_string(static_cast<int>(static_cast<const PropActionModel&>(action).PropType)) + ")";
    case TileActionType::AcquireAsset: {
      const auto& asset = static_cast<const AcquireAssetActionModel&>(action);
      return "Asset(" + std::to_string(asset.AssetId) + "x" + std::to_string(asset.AssetCount) + " " +
             Number(asset.Tile) + ")";
    }
    case TileActionType::BlockerMatch: {
      // A target is written only if there is one: BlockerMatch(Bag #3 >#4) for a strike,
      // BlockerMatch(Core #4) for a plain removal.
      const auto& match = static_cast<const BlockerMatchActionModel&>(action);
      return std::string("BlockerMatch(") + Name(match.MatchTileSource) + " " + Number(match.MatchTile) +
             (match.AttackTarget ? " >" + Number(match.AttackTarget) : "") + List("^", match.UpdatedTiles) + ")";
    }
    case TileActionType::BlockerShowTips:
      return "Tips(" + Number(static_cast<const ShowTipsActionModel&>(action).Tile) + ")";
    case TileActionType::DebuffRemove:
      return "DebuffRemove(" + Debuffs(static_cast<const DebuffRemoveActionModel&>(action).RemoveDebuffDatas) + ")";
    case TileActionType::DebuffStateChange:
      return "DebuffState(" +
             Debuffs(static_cast<const DebuffStateChangeActionModel&>(action).StateChangedDebuffDatas) + ")";
  }
  return "?";
}

}  // namespace

// Preferences keep their values between tests, so they are emptied here. The hooks receive the
// addresses of this fixture's own objects, which tests then change to steer the game.
CoreTest::CoreTest() {
  SetCatalogue();
  Foundation::QVPreferences::Reset();
  HostPlayer::SetCurrent(&Player);
  HostReports::SetCurrent(&Reports);
  Engine::RandomSource::SetCurrent(&Random);
}

// Starting the game with an empty list of boards replaces the boards of this test. The random
// source is taken away only after that, so it is still set during InitGame.
CoreTest::~CoreTest() {
  Game().InitGame({}, {});
  Engine::RandomSource::SetCurrent(nullptr);
}

// Builds a level file from short tile entries. Debuffs have a list of their own, and a tile refers
// to it by index, with -1 for none: an A with Ice, a plain B and a C with Sand get 0, -1 and 1.
LevelSaveData CoreTest::File(const std::vector<Tile>& tiles, const std::vector<GridPosition>& towers) {
  LevelSaveData file;
  file.TemplateId = "t";
  file.LevelWidth = 17;
  file.LevelHeight = 19;
  for (const Tile& tile : tiles) {
    // Taken before the debuff is appended, so the size is the index of the entry added next; in
    // the other order it would point one too far.
    const int debuff = tile.DebuffId ? static_cast<int>(file.DebuffDatas.size()) : -1;
    if (tile.DebuffId) file.DebuffDatas.push_back({tile.DebuffId});
    file.LevelData.push_back({tile.X, tile.Y, tile.Z, tile.Id, debuff});
  }
  for (const GridPosition& tower : towers) file.StackData.push_back({tower.X, tower.Y, 0});
  return file;
}

void CoreTest::Start(const std::vector<Tile>& tiles, const std::vector<GridPosition>& towers, int seed) {
  StartParts({File(tiles, towers)}, seed);
}

void CoreTest::StartParts(const std::vector<LevelSaveData>& files, int seed) {
  std::vector<std::unique_ptr<LevelPlayData>> boards;
  for (const LevelSaveData& file : files) {
    // The board read from the file is temporary; only its clone goes to the game.
    boards.push_back(LevelPlayData(file).Clone());
    // The seed is the second of four fields: seed 7 gives 0|7|100|0. All parts get the same one.
    boards.back()->DupParameter =
        std::make_shared<LevelDupParameter>(0, "level", "0|" + std::to_string(seed) + "|100|0");
  }
  // Filled before the boards are moved into the game. Moving the list leaves the boards themselves
  // where they are, so the pointers stay good. Only tiles of the first part are entered.
  _tiles.clear();
  for (TileData* tile : boards.front()->TileDatas) _tiles[tile->TileNum] = tile;
  Game().InitGame({}, std::move(boards));
}

// Finds a seed whose first draws come out as wanted. Each pair is an argument for GetRandom and
// the number it must return: {3, 0} and {2, 1} ask for 0 from GetRandom(3), then 1 from
// GetRandom(2). The loop ends only on success, so the draws must be ones the generator can give.
int CoreTest::SeedFor(const std::vector<std::pair<int, int>>& draws) {
  for (int seed = 0;; ++seed) {
    CustomRandom random;
    // GetRandom moves the generator on, so each seed gets a new one. The offset is added only
    // here; the seed is returned without it.
    random.SetSeed(static_cast<uint32_t>(seed) + GameManager::SeedOffset);
    if (std::all_of(draws.begin(), draws.end(),
                    [&](const auto& draw) { return random.GetRandom(draw.first) == draw.second; })) {
      return seed;
    }
  }
}

// Searches the tiles that are on the board now, by exact place and layer, and throws if there is
// none, so a test stops at a wrong place.
TileData& CoreTest::At(int x, int y, int z) {
  for (TileData* tile : Board().TileDatas) {
    if (tile->X == x && tile->Y == y && tile->Z == z) return *tile;
  }
  throw std::runtime_error("no tile there");
}

// Also finds tiles that have left the board for the bar or the stage, unlike At. Tiles added
// during play are not in the map, and their numbers make at() throw.
TileData& CoreTest::Num(int tileNum) { return *_tiles.at(tileNum); }

// Works out cover from the positions alone and compares it with the flags that the board keeps up
// change by change.
void CoreTest::ExpectSoundBoard(const LevelPlayData& board) {
  size_t cellEntries = 0;
  // The ends are included because a tile reaches one cell past its own x and y: on a board of
  // width 8, a tile at x 7 also takes cell 8.
  for (int x = 0; x <= board.LevelWidth; ++x) {
    for (int y = 0; y <= board.LevelHeight; ++y) cellEntries += board.GridInfo.At(x, y).AssociatedTiles.size();
  }
  // A tile is entered in 2 by 2 cells, so 10 tiles make 40 entries. Another number means that an
  // entry was lost or left behind.
  ASSERT_EQ(cellEntries, board.TileDatas.size() * 4);
  for (const TileData* tile : board.TileDatas) {
    // The tile meets itself in the loop, so top ends at its own layer or higher. With tiles at (0,
    // 0) on layer 0 and (1, 1) on layer 2, top is 2 for both: the first must be covered, the
    // second not.
    int top = -1;
    for (const TileData* other : board.TileDatas) {
      if (std::abs(other->X - tile->X) < 2 && std::abs(other->Y - tile->Y) < 2) top = std::max(top, other->Z);
    }
    ASSERT_EQ(tile->HasCover, tile->Z < top) << "tile " << tile->TileNum;
  }
}

void CoreTest::ExpectSoundBoard() {
  // A failed ASSERT in the called function returns only from there; this macro makes the present
  // one stop as well.
  ASSERT_NO_FATAL_FAILURE(ExpectSoundBoard(Board()));
  TileList uncovered = Board().TileDatas;
  std::erase_if(uncovered, [](const TileData* tile) { return tile->HasCover; });
  TileList highlighted = Services().Tile.GetHighlightTiles();
  // Both lists are sorted by address, because only their members have to agree, not their order.
  std::sort(uncovered.begin(), uncovered.end());
  std::sort(highlighted.begin(), highlighted.end());
  ASSERT_EQ(highlighted, uncovered);
}

// Joins the records with spaces. No records give an empty text, which is how tests express that a
// tap did nothing.
std::string CoreTest::ToText(const ActionList& actions) {
  std::string text;
  for (const auto& action : actions) text += (text.empty() ? "" : " ") + Text(*action);
  return text;
}

std::string CoreTest::ToText(const TileList& tiles) { return tiles.empty() ? "" : List("", tiles).substr(1); }

// A bar follows each column, empty ones and the last one too, so seven columns with only #1 read
// #1|||||||.
std::string CoreTest::StageText() {
  std::string text;
  for (const TileList& column : Services().Stage.GetStagingTiles()) text += ToText(column) + "|";
  return text;
}

}  // namespace GameCore
