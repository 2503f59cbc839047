#pragma once

#include <map>
#include <vector>

#include "app/adverts/AdvertAnswer.h"
#include "engine/base/Tracked.h"
#include "engine/device/AdMediation.h"

namespace App {

class AdvertPage;
class AdvertStrip;

// The advert service of the desktop. For each ad unit a script lists the answers to its requests, taken in turn and
// begun anew at the end; the resource "Device/Adverts" has those of the game:
//   {"int_1": [{"Seconds": 1, "Network": "AdMob", "Revenue": 0.02, "Length": 4}, {"Seconds": 2, "Error": 204}]}
// A unit without a script has no adverts. Its adverts praise the game itself, and a tap on one opens nothing.
class SimulatedAdverts : public Engine::AdMediation, public Engine::Tracked {
 public:
  static constexpr int NoAdvert = 204;
  static constexpr int NoNetwork = -1009;
  static constexpr int DisplayFailed = -4205;

  // Makes pages and banners known to templates, and answers for the phone from now on.
  static void Register();

  SimulatedAdverts();
  ~SimulatedAdverts() override;
  void SetScripts(const Engine::Value& scripts);  // nothing is loaded then; banners stay

  void Start(const std::string& key, const std::string& userId, bool isVerbose) override;
  std::string CountryCode() override;
  // While a request runs, further ones for the unit wait for the same answer.
  void Load(Engine::AdFormat format, const std::string& unitId) override;
  bool IsReady(Engine::AdFormat format, const std::string& unitId) override;  // from the answer until it is shown
  void Show(Engine::AdFormat format, const std::string& unitId, const std::string& placement) override;

  void CreateBanner(const std::string& unitId) override;
  void SetBannerPlacement(const std::string& unitId, const std::string& placement) override;
  void StopBannerRefresh(const std::string& unitId) override;
  void ShowBanner(const std::string& unitId) override;
  void HideBanner(const std::string& unitId) override;
  void DestroyBanner(const std::string& unitId) override;

  void ShowDebugger() override;  // a list of the units and what they have

 private:
  struct Unit {
    std::vector<AdvertAnswer> Answers;
    size_t Next = 0;
    bool IsLoading = false;
    std::optional<AdvertAnswer> Ready;  // fills the screen
    Engine::AdFormat Format = Engine::AdFormat::Banner;
    Engine::Ref<AdvertStrip> Strip;
  };
  struct Work {
    double Time;    // real seconds
    int64_t Frame;  // in which it was asked for
    Engine::Action Do;
  };

  void Later(double seconds, Engine::Action work);  // in the next frame at the earliest
  void StepFrame();
  void Tell(const Engine::AdEvent& event);

  AdvertAnswer NextAnswer(Unit& unit) const;
  void Answer(Engine::AdFormat format, const std::string& unitId, const AdvertAnswer& answer);
  void OpenPage(const Engine::AdEvent& advert, double length);
  void TellOfReward(Engine::AdEvent advert);
  void ClosePage(const Engine::AdEvent& advert);
  void TellOfImpression(const std::string& unitId);
  void OnBannerTapped(const std::string& unitId);

  std::map<std::string, Unit> _units;
  std::vector<Work> _works;
  Engine::Ref<AdvertPage> _page;
};

}  // namespace App
