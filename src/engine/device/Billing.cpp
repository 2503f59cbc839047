#include "engine/device/Billing.h"

#include "engine/base/MainThread.h"

namespace Engine {

void Billing::Start(const std::vector<std::string>&, IBillingListener* listener) {
  MainThread::Post([listener] { listener->OnStartFailed("PurchasingUnavailable"); });
}

}  // namespace Engine
