/*
 * Supplies, for each of seven enums, the table that links its enumerators to their names as text.
 * The overloads of NamesOf share one name and differ only in the type of their parameter, so
 * generic code can ask for the names of an enum without knowing which one it has. Each table is
 * built on the first call and then shared by all later ones.
 */
#include "player/config/AssetType.h"
#include "player/config/IapType.h"
#include "player/config/LevelKinds.h"
#include "player/config/ProductRecommendType.h"
#include "player/config/PushType.h"
#include "player/config/SurveyChance.h"

namespace Player {

// The parameter has no name because its value is never read; it only selects the overload, so any
// AssetType gives the same table.
const Engine::EnumNames<AssetType>& NamesOf(AssetType) {
  // A static local is initialised once, even when several threads call at the same time, and it
  // outlives the call, which is why a reference to it may be returned.
  static const Engine::EnumNames<AssetType> names{{"ByCount", AssetType::ByCount},
                                                  {"ByTime", AssetType::ByTime},
                                                  {"UnboxImmediately", AssetType::UnboxImmediately},
                                                  {"Unknown", AssetType::Unknown}};
  return names;
}

const Engine::EnumNames<IapType>& NamesOf(IapType) {
  static const Engine::EnumNames<IapType> names{{"Undefined", IapType::Undefined},
                                                {"GiveReward", IapType::GiveReward},
                                                {"UnlockFunction", IapType::UnlockFunction}};
  return names;
}

const Engine::EnumNames<LevelType>& NamesOf(LevelType) {
  static const Engine::EnumNames<LevelType> names{
      {"Normal", LevelType::Normal}, {"Hard", LevelType::Hard}, {"SuperHard", LevelType::SuperHard}};
  return names;
}

const Engine::EnumNames<DDAType>& NamesOf(DDAType) {
  // "Normal" also occurs among the names of LevelType and ProductRecommendType; with a table for
  // each enum the three do not collide.
  static const Engine::EnumNames<DDAType> names{
      {"Normal", DDAType::Normal}, {"DDA", DDAType::DDA}, {"Exam", DDAType::Exam}};
  return names;
}

const Engine::EnumNames<ProductRecommendType>& NamesOf(ProductRecommendType) {
  static const Engine::EnumNames<ProductRecommendType> names{{"Unknown", ProductRecommendType::Unknown},
                                                             {"Hot", ProductRecommendType::Hot},
                                                             {"Normal", ProductRecommendType::Normal},
                                                             {"Anchor", ProductRecommendType::Anchor}};
  return names;
}

const Engine::EnumNames<PushType>& NamesOf(PushType) {
  static const Engine::EnumNames<PushType> names{{"Common", PushType::Common}, {"Life", PushType::Life}};
  return names;
}

const Engine::EnumNames<SurveyChance>& NamesOf(SurveyChance) {
  // The text and the enumerator are written out separately, so renaming an enumerator leaves its
  // text unchanged, and a new one has no name until it is added here.
  static const Engine::EnumNames<SurveyChance> names{{"Unknown", SurveyChance::Unknown},
                                                     {"Basic", SurveyChance::Basic},
                                                     {"FixedEntrance", SurveyChance::FixedEntrance},
                                                     {"LevelFinish", SurveyChance::LevelFinish},
                                                     {"StoryFinish", SurveyChance::StoryFinish}};
  return names;
}

}  // namespace Player
