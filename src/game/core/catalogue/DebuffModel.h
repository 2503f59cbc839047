#pragma once

#include "game/core/catalogue/TileModel.h"

namespace GameCore {

// One entry of the debuff catalogue.
struct DebuffModel {
  int Id = 0;
  std::string Des;
  std::string Icon;
  TileSize Size;
  GameCore::DispelType DispelType = GameCore::DispelType::Auto;
  int InitialState = 0;
  GameCore::MatchOutput MatchOutput;
  GameCore::LeaveEffect LeaveEffect;

  // Whether the tile below may be tapped.
  bool IsClickable() const {
    return DispelType == GameCore::DispelType::ToBag || DispelType == GameCore::DispelType::StateChange;
  }
  static void Describe(Engine::TypeBuilder<DebuffModel>& type);
};

}  // namespace GameCore
