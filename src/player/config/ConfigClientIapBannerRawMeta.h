/*
 * Describes one offer: which product group it sells, when it may appear and how it looks. Describe
 * registers each member under its own name, with Id as the key, so a product group or an occasion
 * can occur in several rows.
 */
#pragma once

#include <string>

#include "engine/base/Describe.h"
#include "player/config/KeyedRow.h"

namespace Player {

// A row of "config_client_iap_banner": an offer shown on an occasion.
struct ConfigClientIapBannerRawMeta : KeyedRow<ConfigClientIapBannerRawMeta> {
  std::string Id;
  std::string GroupId;  // the product group offered
  std::string Chance;   // the occasion
  // Held as one text; splitting it at the & is left to whoever reads it.
  std::string Rule;     // conditions joined by "&", as coin>300
  int BannerId = 0;
  // This id and the two below are texts, whereas ConfigClientShopRawMeta holds its title's id as a
  // number.
  std::string TitleId;
  std::string ButtonId;
  std::string DescriptionId;
  int TagType = 0;
  int UiType = 0;
  int Priority = 0;
  int CountdownType = 0;
  int Interval = 0;
  int StartLevel = 0;
  int Switch = 0;
  std::string TagId;

  static void Describe(Engine::TypeBuilder<ConfigClientIapBannerRawMeta>& row) {
    // The quoted names are separate from the members', so renaming a member leaves the column's
    // name alone.
    row.Member("Id", &ConfigClientIapBannerRawMeta::Id).Key();
    row.Member("GroupId", &ConfigClientIapBannerRawMeta::GroupId);
    row.Member("Chance", &ConfigClientIapBannerRawMeta::Chance);
    row.Member("Rule", &ConfigClientIapBannerRawMeta::Rule);
    row.Member("BannerId", &ConfigClientIapBannerRawMeta::BannerId);
    row.Member("TitleId", &ConfigClientIapBannerRawMeta::TitleId);
    row.Member("ButtonId", &ConfigClientIapBannerRawMeta::ButtonId);
    row.Member("DescriptionId", &ConfigClientIapBannerRawMeta::DescriptionId);
    row.Member("TagType", &ConfigClientIapBannerRawMeta::TagType);
    row.Member("UiType", &ConfigClientIapBannerRawMeta::UiType);
    row.Member("Priority", &ConfigClientIapBannerRawMeta::Priority);
    row.Member("CountdownType", &ConfigClientIapBannerRawMeta::CountdownType);
    row.Member("Interval", &ConfigClientIapBannerRawMeta::Interval);
    row.Member("StartLevel", &ConfigClientIapBannerRawMeta::StartLevel);
    row.Member("Switch", &ConfigClientIapBannerRawMeta::Switch);
    row.Member("TagId", &ConfigClientIapBannerRawMeta::TagId);
  }
};

}  // namespace Player
