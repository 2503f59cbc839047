#pragma once

#include <string>

#include "engine/base/Delegate.h"

namespace Remote {

// Shows a message with one button and no other way out. Links in the message, <a href="...">, can be opened.
class IConsentDialog {
 public:
  virtual ~IConsentDialog() = default;
  virtual void Show(const std::string& title, const std::string& message, const std::string& button,
                    Engine::Action pressed) = 0;
};

}  // namespace Remote
