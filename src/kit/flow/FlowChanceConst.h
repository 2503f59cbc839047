/*
 * Gives code and table one spelling for the occasions and actions of the automatic flow. Features
 * register their actions under these names, and FlowChanceManager looks up the names that the
 * table's rows carry. The match is by exact text, so a constant and its rows must change together.
 * An action name without a live registration is skipped silently, while an unknown occasion is
 * logged as fatal.
 */
#pragma once

namespace App {

// The names of the table "config_client_flow_chance".
struct FlowChanceConst {
  // Occasions
  static constexpr const char* ShowHomePage = "home_page_show";

  // Actions of the home screen
  static constexpr const char* ShowLevelFinishCoinPrize = "ShowLevelFinishCoinPrize";
  // The order of the constants has no effect; the Priority of the table's rows decides what comes
  // first.
  static constexpr const char* ShowFlyStarAnimation = "ShowFlyStarAnimation";
  static constexpr const char* ShowProgressFullCoinPrize = "ShowProgressFullCoinPrize";
  static constexpr const char* ShowDiskFullPopup = "ShowDiskFullPopup";
  static constexpr const char* HomeChangeBackgroundImage = "HomeChangeBackgroundImage";
  static constexpr const char* ShowMainStoryReward = "ShowMainStoryReward";
  static constexpr const char* ShowMainStoryGuidePopup = "ShowMainStoryGuidePopup";
  static constexpr const char* ShowMainStoryNextLevelPopup = "ShowMainStoryNextLevelPopup";
  static constexpr const char* ShowUserSurveyPopup = "ShowUserSurveyPopup";

  // Actions of the live events
  static constexpr const char* ShowRemoveAdPopup = "ShowRemoveAdPopup";
  // A name here does not make anything run: it needs both a row in the table and a feature that
  // registers it.
  static constexpr const char* ShowGoldenCupIntro = "ShowGoldenCupIntro";
  static constexpr const char* ShowFlowerFestivalIntro = "ShowFlowerFestivalIntro";
  static constexpr const char* ShowActivityCollectAnimation = "ShowActivityCollectAnimation";
  static constexpr const char* ShowActivityTilePassPopup = "ShowActivityTilePassPopup";
  static constexpr const char* ShowNewbieSpecialOfferPopup = "ShowNewbieSpecialOfferPopup";
  static constexpr const char* ShowWeekendDeal = "ShowWeekendDeal";
  static constexpr const char* ShowGoldenCupResult = "ShowGoldenCupResult";
  static constexpr const char* ShowFlowerFestivalResult = "ShowFlowerFestivalResult";
  static constexpr const char* ShowWaterRaceJoin = "ShowWaterRaceJoin";
  static constexpr const char* ShowWaterRacePopup = "ShowWaterRacePopup";

  // Built in, and over at once
  static constexpr const char* ShowTestLifePopup = "ShowTestLifePopup";
  // FlowChanceManager registers this one and the one above itself, with an action that calls
  // finished straight away, so rows naming them do not hold up the flow.
  static constexpr const char* ShowTestNewUserWelfarePopup = "ShowTestNewUserWelfarePopup";
};

}  // namespace App
