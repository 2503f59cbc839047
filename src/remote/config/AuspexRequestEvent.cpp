/*
 * Reports how long a request took, with the kind of start and the request's type, as one event for
 * the collection server.
 */
#include "remote/config/AuspexRequestEvent.h"

#include <algorithm>

#include "remote/records/QVEventLogUtil.h"

namespace Remote {

void AuspexRequestEvent::Send(int64_t milliseconds) const {
  // A first install wins over an upgrade if both are set.
  Engine::Value::Object param{{"auspex_start_type", IsFirstInstall  ? "first"
                                                    : IsUpgradeUser ? "update"
                                                                    : "not_first"},
                              {"auspex_request_time", RoundTime(milliseconds)},
                              {"auspex_request_type", Type}};
  if (Files) param.Set("auspex_request_files", *Files);
  QVEventLogUtil::LogAppAction("auspex_request", QVEventLogUtil::PLATFORM_ES, param);
}

// Rounds to the nearest 500 and caps at 20000: 1249 gives 1000, 1250 gives 1500.
int64_t AuspexRequestEvent::RoundTime(int64_t milliseconds) {
  return std::min<int64_t>((milliseconds + 250) / 500 * 500, 20000);
}

}  // namespace Remote
