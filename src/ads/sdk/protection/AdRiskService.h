#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/web/WebCall.h"

namespace Ads {

// The service that knows players whose clicks harm the advertisers. It learns from the games who they are.
class AdRiskService {
 public:
  using Answered = Engine::Delegate<void(const Engine::WebAnswer&)>;

  explicit AdRiskService(std::string address) : _address(std::move(address)) {}  // empty: nobody is asked

  void AskState(Answered answered) const;  // told in a later frame, also of a failure
  void TellBan() const;

 private:
  void Get(const std::string& path, const std::string& moreQuery, double timeoutSeconds, Answered answered) const;

  std::string _address;
};

}  // namespace Ads
