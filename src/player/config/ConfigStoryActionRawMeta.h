/*
 * Ties a repair to its scene, its place in the order, its count of stars and its text, with a
 * second name for each field.
 */
#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_story_action": one repair of a story scene.
struct ConfigStoryActionRawMeta : KeyedRow<ConfigStoryActionRawMeta> {
  int Id = 0;
  int Scene = 0;
  int Order = 0;
  int StarCount = 0;
  int TextId = 0;

  static void Describe(Engine::TypeBuilder<ConfigStoryActionRawMeta>& row) {
    row.Member("Id", &ConfigStoryActionRawMeta::Id).Alias("id").Key();
    // The aliases are in lower case with underscores between words, as star_count for StarCount,
    // and have to match the table's spelling exactly.
    row.Member("Scene", &ConfigStoryActionRawMeta::Scene).Alias("scene");
    row.Member("Order", &ConfigStoryActionRawMeta::Order).Alias("order");
    row.Member("StarCount", &ConfigStoryActionRawMeta::StarCount).Alias("star_count");
    row.Member("TextId", &ConfigStoryActionRawMeta::TextId).Alias("text_id");
  }
};

}  // namespace Player
