#pragma once

#include <string>

namespace Framework {

// Something that the player can switch on and off.
class IApplicationSwitch {
 public:
  virtual ~IApplicationSwitch() = default;
  virtual bool IsSwitchOn() const = 0;
  virtual void SetSwitch(bool on) = 0;
};

// Keeps its state among the game's settings.
class ApplicationSwitch : public IApplicationSwitch {
 public:
  // defaultValue: its state while nothing is stored.
  ApplicationSwitch(std::string key, bool defaultValue) : _key(std::move(key)), _defaultValue(defaultValue) {}

  bool IsSwitchOn() const override;
  void SetSwitch(bool on) override;

 private:
  std::string _key;
  bool _defaultValue;
};

}  // namespace Framework
