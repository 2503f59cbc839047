#pragma once

#include <vector>

#include "engine/base/Describe.h"

namespace Story {

// How far an item and a scene are, as they are stored.
struct PointProgressData {
  int Id = 0;
  int Index = 0;  // the item's order
  bool Finished = false;

  static void Describe(Engine::TypeBuilder<PointProgressData>& type) {
    type.Member("Id", &PointProgressData::Id);
    type.Member("Index", &PointProgressData::Index);
    type.Member("Finished", &PointProgressData::Finished);
  }
};

struct StoryProgressData {
  static constexpr int Waiting = -1;

  int Id = 0;
  int Index = 0;  // the scene's order; Waiting while the tables lack it, or too many of its items
  std::vector<PointProgressData> Points;
  bool Finished = false;

  bool IsWaiting() const { return Index == Waiting; }

  static void Describe(Engine::TypeBuilder<StoryProgressData>& type) {
    type.Member("Id", &StoryProgressData::Id);
    type.Member("Index", &StoryProgressData::Index);
    type.Member("Points", &StoryProgressData::Points);
    type.Member("Finished", &StoryProgressData::Finished);
  }
};

using StoryProgressList = std::vector<StoryProgressData>;

}  // namespace Story
