/*
 * Takes the report that a skill tile was tapped.
 */
#pragma once

namespace GameCore {

class ISkillDataService {
 public:
  virtual ~ISkillDataService() = default;
  virtual void OnSkillClicked() = 0;
};

}  // namespace GameCore
