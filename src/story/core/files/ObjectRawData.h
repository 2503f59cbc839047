#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"

namespace Story {

// Where a picture lies in its scene, in pixels from the left top corner. Layers are named by their kind and the number
// of the item: "b3" is the third item broken, "a3" repaired, "redlight3" its glow, "p3" a point on it.
struct ObjectRawData {
  std::string layer;
  int width = 0;
  int height = 0;
  int x = 0;
  int y = 0;

  int GetItemID() const;  // counted from 1; only the last digit counts. 0 without one
  int GetItemIndex() const { return GetItemID() - 1; }

  static void Describe(Engine::TypeBuilder<ObjectRawData>& type);
};

// The layout file of a scene.
struct ObjectRawDataList {
  std::vector<ObjectRawData> RawDataArray;

  // Throws when there is no such file or it makes no sense.
  static ObjectRawDataList Read(const std::string& path);

  static void Describe(Engine::TypeBuilder<ObjectRawDataList>& type);
};

}  // namespace Story
