#pragma once

namespace GameView {

// Takes the tap that hands the level to the automatic player.
class IAutoTestClick {
 public:
  virtual ~IAutoTestClick() = default;
  virtual void OnAutoTestClick() = 0;
};

}  // namespace GameView
