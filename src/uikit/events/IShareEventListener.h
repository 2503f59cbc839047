#pragma once

namespace UiKit {

// Hears a ShareEvent of the same kind. One that is a Tracked as well, such as a component, may go without leaving.
template <class... Data>
class IShareEventListener {
 public:
  virtual ~IShareEventListener() = default;
  virtual void OnEventRaise(Data... data) = 0;
};

}  // namespace UiKit
