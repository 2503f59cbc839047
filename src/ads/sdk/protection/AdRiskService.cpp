/*
 * Sends requests to the risk service without blocking the game. Get builds the address and starts
 * Exchange as a routine, which waits until the request is done and then passes on the answer.
 */
#include "ads/sdk/protection/AdRiskService.h"

#include "ads/sdk/QVAdManager.h"
#include "engine/web/WebRequest.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

namespace {

// Both parameters are taken by value, since the routine outlives the call that started it and
// references could dangle.
Engine::Routine Exchange(Engine::WebCall call, AdRiskService::Answered answered) {
  Engine::WebRequest request(std::move(call));
  request.Send();
  const std::function<bool()> isDone = [&request] { return request.IsDone(); };
  co_await Engine::Until(isDone);
  // TellBan passes no callback, so its answer is dropped.
  if (answered) answered(request.Answer());
}

}  // namespace

void AdRiskService::AskState(Answered answered) const { Get("/rc/state", "", 30, std::move(answered)); }

void AdRiskService::TellBan() const {
  Get("/rc/banned", "&ts=" + std::to_string(Foundation::DateTimeUtils::GetCurrentTimestamp()), 20, nullptr);
}

void AdRiskService::Get(const std::string& path, const std::string& moreQuery, double timeoutSeconds,
                        Answered answered) const {
  // With no address the callback is never called, so a caller must not wait for it.
  if (_address.empty()) return;
  IBasicAdProvider& host = QVAdManager::BasicAdProvider();
  Engine::WebCall call;
  call.Url = _address + path + "?bundle=" + host.GetBundleId() + "&uuid=" + host.GetAFID() + moreQuery;
  call.TimeoutSeconds = timeoutSeconds;
  host.StartPacer(Exchange(std::move(call), std::move(answered)));
}

}  // namespace Ads
