#pragma once

#include <optional>

#include "ads/sdk/ads/QVBannerAd.h"
#include "engine/base/Routine.h"

namespace Ads {

// The network and the revenue of a banner's load, as reports want them.
struct QVAdInfoLoadRecord {
  std::string VendorName;
  std::string Revenue;  // empty when it pays nothing
};

// A banner that asks for its next advert once the present one has been seen long enough. Hidden time does not count.
class QVBannerManualRefreshAd : public QVBannerAd {
 public:
  explicit QVBannerManualRefreshAd(const std::string& adUnitID);
  ~QVBannerManualRefreshAd() override { _ticking.Stop(); }

  void Show() override;
  void Hide() override;
  void Destroy() override;

  void OnLoaded(const QVAdInfo& info);

  // Seconds that the present advert has been seen, or the one before while it has not been seen yet.
  int GetBannerShowTime() const { return _shownSeconds != 0 ? _shownSeconds : _previousShownSeconds; }
  const std::optional<QVAdInfoLoadRecord>& LatestLoadRecord() const { return _latestLoadRecord; }

 private:
  Engine::Routine Tick();
  void StartTicking();
  void BeginAnew();
  void Refresh();

  bool _isShowing = false;
  int _refreshSeconds = 0;  // of the present advert's network; 0: none has loaded yet
  int _shownSeconds = 0;
  int _previousShownSeconds = 0;
  bool _hasAskedForNext = false;
  Engine::RoutineHandle _ticking;
  std::optional<QVAdInfoLoadRecord> _latestLoadRecord;
};

}  // namespace Ads
