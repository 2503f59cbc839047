#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "ads/sdk/loading/RetryPolicy.h"
#include "ads/sdk/units/QVAdTypeFindStrategy.h"

namespace Ads {

// The ad units of one kind of player. It hears what happens to them and keeps them loaded.
class QVAdUnitIdFinderStrategy : public QVAdDefaultListener {
 public:
  std::string GetBannerId() const;
  std::vector<std::string> GetSessionStartLoadAdTypeUnitId(AdType type) const;
  virtual std::optional<std::string> GetReadyUnitID(AdType type) const;  // the one to show
  bool IsReady(AdType type) const;
  // Whether the finder that the unit belongs to has an advert.
  virtual bool IsAdTypeFinderStrategyReady(AdType type, const std::string& adUnitId) const;
  void OnAdRequestStart(AdType type, const std::string& adUnitId);

  void Enable();  // starts the watches over empty finders
  void Disable();

  void OnAdLoaded(const QVAdInfo& info) override;
  void OnAdLoadFailed(const std::string& message, const QVAdError& error) override;
  void OnAdHidden(const QVAdInfo& info) override { LoadNext(info, "ad_hidden"); }
  void OnDisplayFailed(const QVAdInfo& info, const QVAdError&) override { LoadNext(info, "ad_display_fail"); }

 protected:
  template <class Finder, class... Args>
  Finder& AddFinder(Args&&... args) {
    auto finder = std::make_unique<Finder>(std::forward<Args>(args)...);
    Finder& added = *finder;
    Add(std::move(finder));
    return added;
  }

 private:
  struct Line {
    std::unique_ptr<QVAdTypeFindStrategy> Finder;
    std::unique_ptr<RetryPolicy> Retry;  // null for banners that refresh themselves
  };

  void Add(std::unique_ptr<QVAdTypeFindStrategy> finder);
  const Line* LineOf(AdType type, const std::string& adUnitId) const;
  void LoadNext(const QVAdInfo& info, const std::string& source);

  std::vector<Line> _lines;
};

}  // namespace Ads
