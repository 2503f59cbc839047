/*
 * Gives each editor test a fresh data manager and a known catalogue: twelve pictures, one skill, a
 * key with its box, and one debuff. Tests reach the board through Board and the rest through Data.
 */
#pragma once

#include <gtest/gtest.h>

#include "game/core/catalogue/DebuffConfigManager.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "tools/editor/actions/ActionModels.h"
#include "tools/editor/data/DataManager.h"

namespace Tools {

// An editor without a window, with a small catalogue of its own.
class EditorTest : public testing::Test {
 protected:
  static constexpr int A = 1001, B = 1002, Big = 1003;  // pictures; the last one is two tiles wide and high
  static constexpr int Skill = 10, Key = 10031, Box = 10032;
  static constexpr int Ice = 20001;

  EditorTest() {
    using GameCore::TileModel;
    const auto tile = [](int id) {
      TileModel model;
      model.TileId = id;
      model.Des = "tile " + std::to_string(id);
      return model;
    };
    TileModel big = tile(Big);
    big.Size = {2, 2};
    TileModel key = tile(Key), box = tile(Box);
    key.MatchCondition.MatchType = GameCore::MatchType::Auto;
    // A box is cleared by one key.
    box.MatchCondition = {GameCore::MatchType::Conditional, {{Key, 1}}};
    std::vector<TileModel> pictures{tile(A), tile(B), big};
    for (int id = 1004; id <= 1012; ++id) pictures.push_back(tile(id));
    GameCore::TileConfigManager::Instance().SetModels(pictures, {tile(Skill)}, {key, box});
    GameCore::DebuffModel ice;
    ice.Id = Ice;
    GameCore::DebuffConfigManager::Instance().SetModels({ice});
    // The catalogues and the data manager are single instances that outlive a test. The manager is
    // therefore reset here and set up only after the catalogues are filled.
    DataManager::Reset();
    Data().Init();
  }
  ~EditorTest() override { DataManager::Reset(); }

  static DataManager& Data() { return DataManager::Instance(); }
  static LevelEditorData& Board() { return *Data().CurrentEditorData(); }
};

}  // namespace Tools
