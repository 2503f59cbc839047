#pragma once

namespace GameCore {

class ISkillViewService {
 public:
  virtual ~ISkillViewService() = default;
  virtual int GetClickCount() const = 0;  // skill tiles tapped in this part
};

}  // namespace GameCore
