/*
 * Plays the part of an advert service from scripted answers, with requests, pages, banners and
 * their notices. Work is mostly queued with Later and done by StepFrame, so the game hears of a
 * call's outcome in a later frame, not inside the call. A load puts its answer into the unit's
 * Ready, or for a banner into its strip. Show consumes Ready and puts up the page, of which there
 * is one at a time. Tell hands each notice to Happened from another thread while the game waits.
 */
#include "app/adverts/SimulatedAdverts.h"

#include <latch>

#include "app/adverts/AdvertPage.h"
#include "app/adverts/AdvertStrip.h"
#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Json.h"
#include "engine/base/ThreadPool.h"
#include "engine/device/AppEvents.h"
#include "engine/device/DeviceProfile.h"
#include "engine/device/NativeDialogs.h"
#include "engine/scene/Node.h"
#include "engine/sound/SoundDevice.h"
#include "engine/template/ComponentTypes.h"

using namespace Engine;

namespace App {

namespace {

using Kind = AdEvent::Kind;

AdEvent EventOf(AdFormat format, const std::string& unitId, const AdvertAnswer& advert) {
  AdEvent event;
  event.Format = format;
  event.UnitId = unitId;
  event.Network = advert.Network;
  // The unit "int_1" gets "int_1_place".
  event.NetworkPlacement = unitId + "_place";
  event.Creative = "velmora";
  event.Revenue = advert.Revenue;
  event.RevenuePrecision = "exact";
  return event;
}

AdEvent As(Kind kind, AdEvent event) {
  event.Is = kind;
  return event;
}

AdEvent Failure(Kind kind, AdEvent event, int code) {
  event.Is = kind;
  event.ErrorCode = code;
  // A scripted error with any other code, not just NoAdvert, gets the last text.
  event.ErrorText = code == SimulatedAdverts::NoNetwork       ? "There is no network"
                    : code == SimulatedAdverts::DisplayFailed ? "The advert cannot be displayed"
                                                              : "There is no advert";
  return event;
}

template <class View>
View* Create(const char* address) {
  Node* node = Catalogue::Create(address);
  if (!node) return nullptr;
  node->Keep();
  return node->Get<View>();
}

}  // namespace

void SimulatedAdverts::Register() {
  ComponentTypes::Register<AdvertPage, AdvertStrip>();
  // Built on the first call and alive until the program ends, as SetCurrent is given a pointer to
  // it.
  static SimulatedAdverts adverts;
  SetCurrent(&adverts);
}

SimulatedAdverts::SimulatedAdverts() {
  FrameLoop::Instance().At(FramePhase::Update).Add(Bind(this, &SimulatedAdverts::StepFrame));
}

SimulatedAdverts::~SimulatedAdverts() = default;

void SimulatedAdverts::SetScripts(const Value& scripts) {
  for (auto& [unitId, unit] : _units) {
    // IsLoading is left alone: a request under way has its answer queued already, and Answer
    // clears the flag.
    unit.Answers.clear();
    unit.Next = 0;
    unit.Ready.reset();
  }
  for (const auto& [unitId, answers] : scripts.AsObject()) {
    for (const Value& answer : answers.AsList()) ReadInto(answer, _units[unitId].Answers.emplace_back());
  }
}

void SimulatedAdverts::Start(const std::string&, const std::string&, bool) {
  // Scripts that were set beforehand have filled _units, and the resource is then not read.
  if (_units.empty()) SetScripts(Json::Parse(Resources::Text("Device/Adverts").value_or("{}")));
  Later(0, [this] { Started(); });
}

std::string SimulatedAdverts::CountryCode() { return DeviceProfile::Current().Region; }

// --- Time and notices

void SimulatedAdverts::Later(double seconds, Action work) {
  // The time is real, so work goes on while a page holds the game's time at 0. The frame is noted
  // so that StepFrame can put the work off to the next one.
  _works.push_back({GameTime::RealNow() + seconds, GameTime::Frame(), std::move(work)});
}

void SimulatedAdverts::StepFrame() {
  for (size_t i = 0; i < _works.size();) {
    // Work asked for in this frame is passed over, so work that asks for more cannot keep this
    // loop going. Due work runs in the order in which it was asked for.
    if (_works[i].Frame == GameTime::Frame() || _works[i].Time > GameTime::RealNow()) {
      ++i;
      continue;
    }
    // Moved out and erased before it runs, because it may call Later, which can reallocate _works.
    // The next entry has then slipped to index i, so i is not raised.
    const Action work = std::move(_works[i].Do);
    _works.erase(_works.begin() + static_cast<ptrdiff_t>(i));
    work();
  }
}

// On a phone notices come from a thread of the service, and so they do here. The game waits for it, so that every run
// is the same.
void SimulatedAdverts::Tell(const AdEvent& event) {
  std::latch told(1);
  // The captures by reference hold because told.wait() keeps this call alive until the notice is
  // done. A listener must not wait for the game's thread, which stands still here.
  ThreadPool::Run([&] {
    Happened.CallGuarded("a notice of the advert service", event);
    told.count_down();
  });
  told.wait();
}

// --- Loading

AdvertAnswer SimulatedAdverts::NextAnswer(Unit& unit) const {
  // Checked first, so a request without a network does not use up a scripted answer.
  if (DeviceProfile::Current().Reachability() == NetworkKind::None) return {.Seconds = 0, .Error = NoNetwork};
  if (unit.Answers.empty()) return {.Seconds = 0, .Error = NoAdvert};
  // With three answers, requests take the indices 0, 1, 2 and then 0 again.
  return unit.Answers[unit.Next++ % unit.Answers.size()];
}

void SimulatedAdverts::Load(AdFormat format, const std::string& unitId) {
  Unit& unit = _units[unitId];
  if (std::exchange(unit.IsLoading, true)) return;
  // The answer is settled now and copied into the work below. What counts is the network at the
  // time of the request, not at the time of the answer.
  const AdvertAnswer answer = NextAnswer(unit);
  // Queued before the answer, so that even with 0 seconds the start of the request is told first.
  Later(0, [this, format, unitId] { Tell(As(Kind::RequestStarted, EventOf(format, unitId, {}))); });
  Later(answer.Seconds, [this, format, unitId, answer] { Answer(format, unitId, answer); });
}

void SimulatedAdverts::Answer(AdFormat format, const std::string& unitId, const AdvertAnswer& answer) {
  Unit& unit = _units[unitId];
  // Cleared before any notice, so that a listener can ask for the next advert at once.
  unit.IsLoading = false;
  AdEvent event = EventOf(format, unitId, answer);
  if (answer.Error != 0) return Tell(Failure(Kind::LoadFailed, event, answer.Error));
  unit.Format = format;
  if (format != AdFormat::Banner) {
    unit.Ready = answer;
  } else if (unit.Strip) {
    unit.Strip->SetAdvert(answer);
    event.Placement = unit.Strip->Placement;
  } else {
    return;  // destroyed meanwhile
  }
  Tell(As(Kind::Loaded, event));
  // Pays for a banner that is on the screen already. A unit without a strip is passed over.
  TellOfImpression(unitId);
}

bool SimulatedAdverts::IsReady(AdFormat format, const std::string& unitId) {
  const auto unit = _units.find(unitId);
  // Looks with find, so a question about an unknown unit adds no entry. The format must match the
  // one it was loaded with.
  return unit != _units.end() && unit->second.Ready && unit->second.Format == format;
}

// --- Pages

void SimulatedAdverts::Show(AdFormat format, const std::string& unitId, const std::string& placement) {
  AdEvent event = EventOf(format, unitId, {});
  event.Placement = placement;
  // While another page is open the call fails, but Ready is kept and can be shown later.
  const bool isReady = IsReady(format, unitId) && !_page;
  if (!isReady) return Later(0, [this, event] { Tell(Failure(Kind::ShowFailed, event, DisplayFailed)); });

  // Used up from here on, even if the advert then fails or vanishes; the unit needs a new Load.
  const AdvertAnswer advert = *std::exchange(_units[unitId].Ready, std::nullopt);
  event = EventOf(format, unitId, advert);
  event.Placement = placement;
  // No notice follows, neither of success nor of failure.
  if (advert.Fate == AdvertFate::Vanishes) return;
  if (advert.Fate == AdvertFate::Fails) {
    return Later(0, [this, event] { Tell(Failure(Kind::ShowFailed, event, DisplayFailed)); });
  }
  // Set at once although it opens a frame later, so a second Show in between is refused.
  _page = Create<AdvertPage>("Adverts/Page");
  GameTime::SetScale(0);
  SoundDevice::Instance().SetPaused(true);
  Later(0, [this, event, advert] { OpenPage(event, advert.Length); });
}

void SimulatedAdverts::OpenPage(const AdEvent& advert, double length) {
  _page->Tapped = [this, advert] { Later(0, [this, advert] { Tell(As(Kind::Clicked, advert)); }); };
  _page->Closed = [this, advert] { ClosePage(advert); };
  // Not only when it is closed: a game that is killed now has the reward.
  if (advert.Format == AdFormat::Rewarded) {
    // Queued when the countdown ends and therefore ahead of the work from ClosePage, so Rewarded
    // is told before Closed even if the page closes in the same frame.
    _page->Ended = [this, advert] { Later(0, [this, advert] { TellOfReward(advert); }); };
  }
  // The callbacks are in place before the page starts to count.
  _page->Open(length, advert.Format == AdFormat::Rewarded);
  AppEvents::Instance().SetFocus(false);
  Tell(As(Kind::Shown, advert));
  Tell(As(Kind::Paid, advert));
}

void SimulatedAdverts::TellOfReward(AdEvent advert) {
  advert.RewardLabel = "reward";
  advert.RewardAmount = 1;
  Tell(As(Kind::Rewarded, advert));
}

void SimulatedAdverts::ClosePage(const AdEvent& advert) {
  // Takes back what Show and OpenPage did. _page is empty before Closed is told, so a listener can
  // show the next advert from that notice.
  _page = nullptr;
  GameTime::SetScale(1);
  SoundDevice::Instance().SetPaused(false);
  AppEvents::Instance().SetFocus(true);
  Later(0, [this, advert] { Tell(As(Kind::Closed, advert)); });
}

// --- Banners

void SimulatedAdverts::CreateBanner(const std::string& unitId) {
  Unit& unit = _units[unitId];
  if (unit.Strip) return;
  unit.Strip = Create<AdvertStrip>("Adverts/Banner");
  // Starts hidden but loads all the same. Its impression is paid for only once ShowBanner has put
  // it on the screen.
  unit.Strip->SetShown(false);
  unit.Strip->Tapped = [this, unitId] { OnBannerTapped(unitId); };
  // Goes through Load, so a refresh that falls into a running request adds no second one.
  unit.Strip->RefreshDue = [this, unitId] { Load(AdFormat::Banner, unitId); };
  Load(AdFormat::Banner, unitId);
}

void SimulatedAdverts::SetBannerPlacement(const std::string& unitId, const std::string& placement) {
  // The strip alone keeps the placement, so a call before CreateBanner has no effect.
  if (auto* strip = _units[unitId].Strip.Get()) strip->Placement = placement;
}

void SimulatedAdverts::StopBannerRefresh(const std::string& unitId) {
  // Holds for this strip; one created after DestroyBanner refreshes itself again.
  if (auto* strip = _units[unitId].Strip.Get()) strip->RefreshesItself = false;
}

void SimulatedAdverts::ShowBanner(const std::string& unitId) {
  auto* strip = _units[unitId].Strip.Get();
  if (!strip) return;
  strip->SetShown(true);
  // Pays for an advert that was loaded while the banner was hidden. If it is hidden again before
  // the next frame, the impression stays open.
  Later(0, [this, unitId] { TellOfImpression(unitId); });
}

void SimulatedAdverts::HideBanner(const std::string& unitId) {
  if (auto* strip = _units[unitId].Strip.Get()) strip->SetShown(false);
}

void SimulatedAdverts::DestroyBanner(const std::string& unitId) {
  // Emptied first, so an answer still under way finds no strip and ends without a notice.
  const auto strip = std::exchange(_units[unitId].Strip, nullptr);
  if (!strip) return;
  // Gives the banner's room back to the layout, which SetShown does through FitScreen.
  strip->SetShown(false);
  strip->Owner()->Destroy();
}

void SimulatedAdverts::TellOfImpression(const std::string& unitId) {
  auto* strip = _units[unitId].Strip.Get();
  // TakeImpression is true once for each advert, and only while it is visible. Loading and showing
  // can therefore both call this, in either order, and it is paid for once.
  if (!strip || !strip->TakeImpression()) return;
  AdEvent event = EventOf(AdFormat::Banner, unitId, *strip->Advert());
  event.Placement = strip->Placement;
  Tell(As(Kind::Paid, event));
}

void SimulatedAdverts::OnBannerTapped(const std::string& unitId) {
  auto* strip = _units[unitId].Strip.Get();
  AdEvent event = EventOf(AdFormat::Banner, unitId, *strip->Advert());
  event.Placement = strip->Placement;
  AppEvents::Instance().SetFocus(false);
  Later(0, [this, event] { Tell(As(Kind::Clicked, event)); });
  Later(1, [this] {
    // A page that was opened within this second has the focus taken away; ClosePage gives it back.
    if (!_page) AppEvents::Instance().SetFocus(true);
  });
}

// --- For developers

void SimulatedAdverts::ShowDebugger() {
  std::string list;
  for (const auto& [unitId, unit] : _units) {
    // A ready full-screen advert comes first, then that of the banner. A unit with neither is
    // listed with "..." while it loads and with "-" otherwise.
    const AdvertAnswer* advert = unit.Ready ? &*unit.Ready : unit.Strip ? unit.Strip->Advert() : nullptr;
    list += unitId + ": " + (advert ? advert->Network : unit.IsLoading ? "..." : "-") + "\n";
  }
  NativeDialogs::Current().Show({"Adverts", list, "CLOSE"}, {});
}

}  // namespace App
