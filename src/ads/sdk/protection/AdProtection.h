#pragma once

#include <memory>

#include "ads/sdk/protection/IAdProtection.h"

namespace Ads {

// All judges that are switched on, behind one. The player's own clicks outweigh what the risk service says.
class AdProtection : public IAdProtection {
 public:
  explicit AdProtection(const std::string& riskServiceAddress);

  QVAdUserStatus GetUserAdStatus() const override { return _outermost->GetUserAdStatus(); }
  void SetUserAdStatusChangeListener(StatusListener listener) override {
    _outermost->SetUserAdStatusChangeListener(std::move(listener));
  }

 private:
  std::shared_ptr<IAdProtection> _outermost;
};

}  // namespace Ads
