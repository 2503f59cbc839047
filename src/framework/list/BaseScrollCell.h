#pragma once

#include <memory>

#include "engine/draw/SpriteView.h"
#include "engine/motion/TweenComponent.h"

namespace Framework {

// What a list shows in one cell. Features derive their own records from it.
class BaseScrollCellMeta {
 public:
  using Ptr = std::shared_ptr<BaseScrollCellMeta>;
  static constexpr int HeaderType = -1;

  explicit BaseScrollCellMeta(int cellType) : _cellType(cellType) {}
  virtual ~BaseScrollCellMeta() = default;
  int CellType() const { return _cellType; }

 private:
  int _cellType;
};

// Base of every cell of a list. Its template tells which type of record it is for.
class BaseScrollCell : public Engine::Component {
 public:
  Engine::Ref<Engine::SpriteView> bg;  // its drawn size is the cell's
  int cellType = 0;
  Engine::Ref<Engine::TweenComponent> appearing;  // its entrance, before which nobody sees it; may be missing

  virtual void InitUi(const BaseScrollCellMeta::Ptr& /*meta*/) {}  // fills the cell from its record
  virtual void PlayAnimation();                                    // its entrance
  virtual void Release();                                          // ends the cell
  virtual void OnCellShow() {}                                     // it has come fully into view
  virtual void OnCellHide() {}

  Engine::Vec2 GetSize() const { return bg ? bg->Size() : Engine::Vec2{}; }
  int GetCallType() const { return cellType; }
  void PlayAnimationDelay(float delay);  // seconds

  // Cells describe it first: type.Base<BaseScrollCell>().
  static void Describe(Engine::TypeBuilder<BaseScrollCell>& type);
};

}  // namespace Framework
