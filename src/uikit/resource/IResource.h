#pragma once

#include <any>

namespace UiKit {

// Something loaded that a feature holds until it lets go.
class IResource {
 public:
  virtual ~IResource() = default;
  virtual std::any GetResource() = 0;
  virtual bool Ready() const = 0;
  virtual void Release() = 0;
};

}  // namespace UiKit
