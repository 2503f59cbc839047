/*
 * Fills an event with the applied experiments, the install's origin and the fields of the
 * registered providers, in that order. Set replaces what is there, so the order decides which
 * value stays.
 */
#include "remote/analytics/EsAppCommonFields.h"

#include <typeindex>

#include "engine/base/OrderedMap.h"
#include "remote/analytics/AppsFlyerInfo.h"
#include "remote/config/QVAuspex.h"

namespace Remote {

using Engine::Value;

namespace {
// Made at first use, so a provider may register while other static objects are still being set up.
auto& Providers() {
  static Engine::OrderedMap<std::type_index, std::shared_ptr<IEsCommonFieldsProvider>> providers;
  return providers;
}
}  // namespace

void EsAppCommonFields::RegisterProvider(std::shared_ptr<IEsCommonFieldsProvider> provider) {
  // Read before the pointer is moved away. It is the object's actual class, not the interface, and
  // the provider must not be null.
  const std::type_index type = typeid(*provider);
  Providers().Add(type, std::move(provider));
}

Value::Object& EsAppCommonFields::GetParamAfterAddAppCommonFields(Value::Object& param) {
  const std::vector<std::string> combinations = QVAuspex::Instance().GetAbAppliedCombList();
  param.Set("ab_case_id_list", Value::List(combinations.begin(), combinations.end()));
  param.Set("ua_media", AppsFlyerInfo::media_source);
  param.Set("ua_campaign", AppsFlyerInfo::campaign);
  param.Set("ua_adset", AppsFlyerInfo::adset);
  for (const auto& [type, provider] : Providers()) {
    // Providers are asked anew for each event, so their fields may change between events.
    for (const auto& [name, value] : provider->EsCommonFields()) param.Set(name, value);
  }
  return param;
}

}  // namespace Remote
