/*
 * Picks the row of the bounds table that fits the player's country and reads from it the bounds
 * for a type of advert. The row is kept once found, so later questions only read a cell again. An
 * error on the way is logged and the caller still gets a list.
 */
#include "ads/game/host/CountryEcpmBounds.h"

#include <stdexcept>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/config/ClientConfig.h"

namespace Ads {

using Player::ConfigAdunitEcpmRawMeta;

namespace {

constexpr const char* AnyOtherCountry = "other";

std::vector<int> ReadBounds(const std::string& cell) {
  if (cell.empty()) throw std::invalid_argument("a cell without bounds");
  std::vector<int> bounds;
  for (const std::string& piece : Engine::Invariant::Split(cell, '|')) {
    // A piece that is no number becomes 1 and keeps its place: “10|x|30” gives 10, 1, 30.
    bounds.push_back(Engine::Invariant::ToInt(piece).value_or(1));
  }
  return bounds;
}

std::string ToText(const ConfigAdunitEcpmRawMeta& row) {
  std::vector<std::string> pairs;
  for (const auto& member : Engine::TypeOf<ConfigAdunitEcpmRawMeta>().Members) {
    pairs.push_back(member.Name + ": " + member.Get(&row).ToText());
  }
  return Engine::Invariant::Join(pairs, ", ");
}

}  // namespace

void CountryEcpmBounds::ChooseRow() {
  const std::string country = Foundation::QVFAppInfo::GetOriginalCountryCodeBySimThenSettings();
  for (const auto* row : Player::ClientConfig::GetRawMetas<ConfigAdunitEcpmRawMeta>()) {
    // The row for other countries is a fallback that a later exact match still replaces, so the
    // search goes on after it.
    if (row->Country == country || row->Country == AnyOtherCountry) _matchBoundEcpm = *row;
    if (row->Country == country) return;
  }
}

std::vector<int> CountryEcpmBounds::Get(AdType type) {
  const std::vector<int> unknown{10, 30};
  std::vector<int> bounds = unknown;
  const auto find = [&] {
    if (!_matchBoundEcpm) ChooseRow();
    if (!_matchBoundEcpm) {
      // Without even a fallback row the answer is the single bound 1, for banners too.
      bounds = {1};
    } else if (type != AdType::Banner) {
      bounds =
          ReadBounds(type == AdType::Interstitial ? _matchBoundEcpm->EcpmInterstitial : _matchBoundEcpm->EcpmReward);
    }
  };
  // An empty cell throws before bounds is assigned, so 10 and 30 remain.
  try {
    find();
  } catch (...) {
    Foundation::LogManager::LogFatal(
        "QVMoPubInitManager matchBoundEcpm: " + (_matchBoundEcpm ? ToText(*_matchBoundEcpm) : ""),
        std::current_exception(), "AD", Foundation::FatalLevel::P2);
  }
  return bounds;
}

}  // namespace Ads
