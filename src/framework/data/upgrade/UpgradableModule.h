#pragma once

#include <functional>
#include <map>
#include <string>

namespace Framework {

// A part of the saved data with a version of its own. Derive it and register a step for each version that needs one:
//   Steps[2] = [this] { MoveCompetitors(); };   // from version 1 to 2
class UpgradableModule {
 public:
  // name: of its version in the settings. version: of the data as this program writes it.
  UpgradableModule(std::string name, int version) : _moduleName(std::move(name)), _versionX(version) {}
  virtual ~UpgradableModule() = default;

  const std::string& ModuleName() const { return _moduleName; }
  int VersionX() const { return _versionX; }

  // Runs the step to that version, if there is one.
  void UpgradeTo(int version) const {
    if (auto step = Steps.find(version); step != Steps.end()) step->second();
  }

 protected:
  std::map<int, std::function<void()>> Steps;

 private:
  std::string _moduleName;
  int _versionX;
};

}  // namespace Framework
