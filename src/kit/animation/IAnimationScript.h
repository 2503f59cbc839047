#pragma once

namespace App {

// A step that may hold until it is told to go on.
class IAnimationScriptWait {
 public:
  virtual ~IAnimationScriptWait() = default;
  virtual bool CanWait() = 0;  // it holds
  virtual void Continue() = 0;
};

// A step that may be finished before its time.
class IAnimationScriptSkip {
 public:
  virtual ~IAnimationScriptSkip() = default;
  virtual bool CanSkip() = 0;
  virtual void Skip() = 0;
};

}  // namespace App
