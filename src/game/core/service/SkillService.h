/*
 * Counts skill clicks for as long as the object lives; the count starts at 0 and only goes up.
 */
#pragma once

#include "game/core/service/ISkillDataService.h"
#include "game/core/service/ISkillViewService.h"

namespace GameCore {

class SkillService : public ISkillDataService, public ISkillViewService {
 public:
  void OnSkillClicked() override { ++_clickCount; }
  int GetClickCount() const override { return _clickCount; }

 private:
  int _clickCount = 0;
};

}  // namespace GameCore
