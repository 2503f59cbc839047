#pragma once

#include "services/core/Result.h"

namespace Services {

// Carries requests to the game server and brings back its replies as they are.
class IGsClient {
 public:
  virtual ~IGsClient() = default;
  // Answers whether it took the request.
  virtual bool Send(const std::string& path, const Value& data, const ResultCallback& result) = 0;
};

}  // namespace Services
