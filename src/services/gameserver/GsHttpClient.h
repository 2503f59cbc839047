#pragma once

#include "services/core/IRouter.h"
#include "services/gameserver/IGsClient.h"

namespace Services {

// Posts requests as JSON to an address, through the bus.
class GsHttpClient : public IGsClient {
 public:
  GsHttpClient(std::string baseURL, IRouter& router) : BaseURL(std::move(baseURL)), _router(router) {}

  bool Send(const std::string& path, const Value& data, const ResultCallback& result) override;

  const std::string BaseURL;

 private:
  IRouter& _router;
};

}  // namespace Services
