/*
 * Holds a reward as ten flat pairs of asset and value, and describes each of the fields to the
 * type builder by name. The pairs are separate integers and not an array, so code that walks
 * through them has to name every field.
 */
#pragma once

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_server_reward": an old form of a reward.
struct ConfigServerRewardRawMeta : KeyedRow<ConfigServerRewardRawMeta> {
  int RewardId = 0;
  // A pair is held together by its number alone: Asset01 goes with Value01, and so on up to
  // Asset10 with Value10. A pair that is never filled in stays at 0 and 0.
  int Asset01 = 0;
  int Value01 = 0;
  int Asset02 = 0;
  int Value02 = 0;
  int Asset03 = 0;
  int Value03 = 0;
  int Asset04 = 0;
  int Value04 = 0;
  int Asset05 = 0;
  int Value05 = 0;
  int Asset06 = 0;
  int Value06 = 0;
  int Asset07 = 0;
  int Value07 = 0;
  int Asset08 = 0;
  int Value08 = 0;
  int Asset09 = 0;
  int Value09 = 0;
  int Asset10 = 0;
  int Value10 = 0;

  static void Describe(Engine::TypeBuilder<ConfigServerRewardRawMeta>& row) {
    row.Member("RewardId", &ConfigServerRewardRawMeta::RewardId).Key();
    // All these fields have the same type, so the compiler would accept a name tied to the wrong
    // one, such as "Asset02" with Value02; name and pointer have to be kept in step by hand.
    row.Member("Asset01", &ConfigServerRewardRawMeta::Asset01);
    row.Member("Value01", &ConfigServerRewardRawMeta::Value01);
    row.Member("Asset02", &ConfigServerRewardRawMeta::Asset02);
    row.Member("Value02", &ConfigServerRewardRawMeta::Value02);
    row.Member("Asset03", &ConfigServerRewardRawMeta::Asset03);
    row.Member("Value03", &ConfigServerRewardRawMeta::Value03);
    row.Member("Asset04", &ConfigServerRewardRawMeta::Asset04);
    row.Member("Value04", &ConfigServerRewardRawMeta::Value04);
    row.Member("Asset05", &ConfigServerRewardRawMeta::Asset05);
    row.Member("Value05", &ConfigServerRewardRawMeta::Value05);
    row.Member("Asset06", &ConfigServerRewardRawMeta::Asset06);
    row.Member("Value06", &ConfigServerRewardRawMeta::Value06);
    row.Member("Asset07", &ConfigServerRewardRawMeta::Asset07);
    row.Member("Value07", &ConfigServerRewardRawMeta::Value07);
    row.Member("Asset08", &ConfigServerRewardRawMeta::Asset08);
    row.Member("Value08", &ConfigServerRewardRawMeta::Value08);
    row.Member("Asset09", &ConfigServerRewardRawMeta::Asset09);
    row.Member("Value09", &ConfigServerRewardRawMeta::Value09);
    // The number always has two digits, so a name put together from a counter needs the leading
    // zero up to 09 but not here.
    row.Member("Asset10", &ConfigServerRewardRawMeta::Asset10);
    row.Member("Value10", &ConfigServerRewardRawMeta::Value10);
  }
};

}  // namespace Player
