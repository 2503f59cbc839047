#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/device/AdMediation.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Ads {

// What becomes of one load: the seconds until the answer, and an error or what a thousand impressions pay.
struct LoadResult {
  float Seconds = 1;
  int ErrorCode = 0;
  double Ecpm = 0;
  std::string Network = "AdMob Network";
};

// An advert service that does what a test has written down. Each unit takes its results in turn and begins anew after
// the last; one without any is never answered.
class ScriptedMediation : public Engine::AdMediation, public Engine::Tracked {
 public:
  std::map<std::string, std::vector<LoadResult>> Units;
  std::function<void(const std::string& unitId)> OnLoad;
  std::string Shown;                 // the full-screen unit on the screen
  std::vector<std::string> Banners;  // "create ban_1", "show ban_1", …

  void Start(const std::string&, const std::string&, bool) override { Started(); }
  std::string CountryCode() override { return "DE"; }

  void Load(Engine::AdFormat format, const std::string& unitId) override {
    OnLoad(unitId);
    Answer(format, unitId);
  }
  bool IsReady(Engine::AdFormat, const std::string& unitId) override { return _loaded.contains(unitId); }
  void Show(Engine::AdFormat format, const std::string& unitId, const std::string& placement) override {
    Shown = unitId;
    _shown = EventOf(Engine::AdEvent::Kind::Shown, format, unitId, _loaded[unitId]);
    _shown.Placement = placement;
    _loaded.erase(unitId);
  }

  void CreateBanner(const std::string& unitId) override {
    Banners.push_back("create " + unitId);
    Answer(Engine::AdFormat::Banner, unitId);
  }
  void StopBannerRefresh(const std::string& unitId) override { Banners.push_back("stop refresh " + unitId); }
  void ShowBanner(const std::string& unitId) override { Banners.push_back("show " + unitId); }
  void HideBanner(const std::string& unitId) override { Banners.push_back("hide " + unitId); }
  void DestroyBanner(const std::string& unitId) override { Banners.push_back("destroy " + unitId); }

  // Notices about the full-screen advert that was shown last.
  void Tell(const std::vector<Engine::AdEvent::Kind>& kinds) {
    for (const auto kind : kinds) {
      _shown.Is = kind;
      Happened(_shown);
    }
  }

  // Begins all scripts anew, with nothing loaded.
  void Forget() {
    _loads.clear();
    _loaded.clear();
  }

 private:
  using Kind = Engine::AdEvent::Kind;

  void Answer(Engine::AdFormat format, const std::string& unitId) {
    const auto& results = Units[unitId];
    if (results.empty()) return;
    const LoadResult result = results[_loads[unitId]++ % results.size()];
    Foundation::CoroutineUtil::DispatchAfter(
        0, Bind(this, [=, this] { Happened(EventOf(Kind::RequestStarted, format, unitId, {})); }));
    Foundation::CoroutineUtil::DispatchAfter(
        result.Seconds, Bind(this, [=, this] {
          if (!result.ErrorCode) _loaded[unitId] = result;
          Happened(EventOf(result.ErrorCode ? Kind::LoadFailed : Kind::Loaded, format, unitId, result));
        }));
  }

  static Engine::AdEvent EventOf(Kind kind, Engine::AdFormat format, const std::string& unitId,
                                 const LoadResult& result) {
    Engine::AdEvent event;
    event.Is = kind;
    event.Format = format;
    event.UnitId = unitId;
    event.ErrorCode = result.ErrorCode;
    event.Network = result.Network;
    event.NetworkPlacement = "place";
    event.Revenue = result.Ecpm / 1000;
    return event;
  }

  std::map<std::string, size_t> _loads;
  std::map<std::string, LoadResult> _loaded;
  Engine::AdEvent _shown;
};

}  // namespace Ads
