#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/input/TextField.h"
#include "engine/text/TextView.h"
#include "tools/editor/actions/ActionModels.h"

namespace Tools {

// The button of an action. One for a tile also shows how many of it the board has, and its weight.
class BaseActionOption : public Engine::Component {
 public:
  virtual void ClickedAction() = 0;
  Tools::ActionModel* ActionModel() const { return _actionModel; }
  static void Describe(Engine::TypeBuilder<BaseActionOption>& type);

 protected:
  void InitView(Tools::ActionModel& model);
  Engine::SpriteView& Image() { return *_image; }

 private:
  void CountUpdated(int tileId, int count);
  void WeightUpdated(AddTileActionModel& model);
  void OnWeightWritten();

  Tools::ActionModel* _actionModel = nullptr;
  AddTileActionModel* _tileModel = nullptr;  // the same, when it is one
  Engine::Ref<Engine::TextView> _count;
  Engine::Ref<Engine::TextView> _shortCut;
  Engine::Ref<Engine::TextField> _weight;
  Engine::Ref<Engine::SpriteView> _image;
};

}  // namespace Tools
