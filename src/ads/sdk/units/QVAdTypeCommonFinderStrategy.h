/*
 * Answers from one fixed id: it is always the one to load, and the one to show while its advert is
 * loaded. As banners never count as loaded, a banner finder has none ready.
 */
#pragma once

#include "ads/sdk/units/QVAdTypeFindStrategy.h"

namespace Ads {

// Knows a single unit.
class QVAdTypeCommonFinderStrategy : public QVAdTypeFindStrategy {
 public:
  QVAdTypeCommonFinderStrategy(AdType type, std::string adUnitID)
      : QVAdTypeFindStrategy(type), _adUnitID(std::move(adUnitID)) {}

  std::string GetUnitId() override { return _adUnitID; }
  std::optional<std::string> GetReadyUnitID() const override {
    return IsLoaded(_adUnitID) ? std::optional(_adUnitID) : std::nullopt;
  }
  bool Owns(const std::string& adUnitId) const override { return adUnitId == _adUnitID; }

 private:
  std::string _adUnitID;
};

}  // namespace Ads
