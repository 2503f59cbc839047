#pragma once

namespace Player {

// A live event that the debug panel can give items.
class ISystemDebug {
 public:
  virtual ~ISystemDebug() = default;
  virtual void AddItemNumber(int number) = 0;
};

}  // namespace Player
