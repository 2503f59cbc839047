/*
 * Shows an action's picture and shortcut and, for one that adds a tile, the tile's count and
 * weight. InitView must run first, since the handlers use the model it stores, and it may run
 * again for another action. The two subscriptions last only while a tile action is shown.
 */
#include "tools/editor/palette/BaseActionOption.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "engine/scene/Node.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "tools/editor/data/DataManager.h"

using Engine::Color;
using GameCore::TileTypeValues::IsNormalType;

namespace Tools {

void BaseActionOption::InitView(Tools::ActionModel& model) {
  _weight->End();  // it is for the action that was here
  _actionModel = &model;
  _tileModel = dynamic_cast<AddTileActionModel*>(&model);
  _image->SetSprite("Common/" + model.GetImagePath());
  _shortCut->SetText(model.CustomShortcut);
  _count->Owner()->SetActive(_tileModel != nullptr);
  _weight->Owner()->SetActive(_tileModel && IsNormalType(_tileModel->TileId));

  DataManager& data = DataManager::Instance();
  auto& counted = data.Counter().OnTileCountUpdated;
  auto& weighed = data.ActionModelController().OnUserCustomActionModelWeightUpdated;
  // Removed ahead of the early return: a button that changes from a tile to another action must
  // not get counts any more, as CountUpdated reads _tileModel unchecked.
  counted.Remove(Bind(this, &BaseActionOption::CountUpdated));
  weighed.Remove(Bind(this, &BaseActionOption::WeightUpdated));
  if (!_tileModel) return;
  counted.Add(Bind(this, &BaseActionOption::CountUpdated));
  weighed.Add(Bind(this, &BaseActionOption::WeightUpdated));
  // The events tell only of later changes, so the present values are filled in directly.
  CountUpdated(_tileModel->TileId, data.Counter().GetCount(_tileModel->TileId));
  WeightUpdated(*_tileModel);
}

// Pictures go in threes: the brackets tell how many are missing.
void BaseActionOption::CountUpdated(int tileId, int count) {
  if (tileId != _tileModel->TileId) return;
  if (!IsNormalType(tileId)) {
    _count->SetText(std::to_string(count));
    _count->SetOutline(0, 0);  // it is for the bright colours
    return _count->SetColor(Color{0, 0, 0, 1});
  }
  // 7 pictures leave 1 over, so 3 - 1 = 2 are missing; with 6 the inner result is 3, which the
  // last remainder turns into 0.
  const int missing = (3 - count % 3) % 3;
  _count->SetText(std::to_string(count) + " (" + std::to_string(missing) + ")");
  _count->SetColor(missing == 0 ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1});
}

void BaseActionOption::WeightUpdated(AddTileActionModel& model) {
  if (&model == _tileModel) _weight->SetText(std::to_string(model.Weight));
}

void BaseActionOption::OnWeightWritten() {
  const auto weight = Engine::Invariant::ToInt(_weight->Text());
  // Text that is no number shows 0 and leaves the model's weight alone; a negative number is
  // stored as 0.
  if (!weight) return _weight->SetText("0");
  DataManager::Instance().ActionModelController().UpdateWeight(*_tileModel, std::max(*weight, 0));
}

void BaseActionOption::Describe(Engine::TypeBuilder<BaseActionOption>& type) {
  using T = BaseActionOption;
  type.Members<&T::_count, &T::_shortCut, &T::_weight, &T::_image, &T::ClickedAction, &T::OnWeightWritten>();
}

}  // namespace Tools
