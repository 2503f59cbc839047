#pragma once

#include "ads/sdk/reports/IESKitReporter.h"
#include "remote/analytics/IEsCommonFieldsProvider.h"

namespace Ads {

// The way of the adverts' events to the collection server.
class ESKitReporter : public IESKitReporter {
 public:
  // Adds what the adverts want every event of the game to say.
  struct CommonFields : Remote::IEsCommonFieldsProvider {
    Engine::Value::Object EsCommonFields() override { return Fields; }
    static inline Engine::Value::Object Fields;
  };

  void ESReport(const std::string& eventName, const Engine::Value::Object& param) override;
  void SetESCommonParams(const std::string& key, const Engine::Value& value) override {
    CommonFields::Fields.Set(key, value);
  }
};

}  // namespace Ads
