#pragma once

#include <unordered_map>

#include "uikit/list/ViewHolder.h"

namespace UiKit {

class RecycleView;

// What a recycled list shows. The feature derives its own: it makes views and fills them with items.
class RecycleAdapter : public Engine::Component {
 public:
  static constexpr int DEFAULT_VIEW_TYPE = -1;

  virtual ViewHolder* OnCreateView(Engine::Node* parent, int viewType) = 0;
  virtual void OnBindView(ViewHolder* view, int position) = 0;
  virtual int GetItemCount() = 0;
  virtual Engine::Value GetViewMeta(int /*position*/) { return {}; }  // what ViewHolder::GetSize measures with
  virtual int GetItemViewType(int /*position*/) { return DEFAULT_VIEW_TYPE; }

  // Objects to copy views from, by their type.
  void SetTempView(int viewType, Engine::Node* original) { _copyTempViews[viewType] = original; }
  Engine::Node* GetViewTemp(int viewType) const { return _copyTempViews.at(viewType).Get(); }

  RecycleView* GetRecycleView() const { return _recycleView; }
  void SetRecycleView(RecycleView* view) { _recycleView = view; }

 private:
  RecycleView* _recycleView = nullptr;
  std::unordered_map<int, Engine::Ref<Engine::Node>> _copyTempViews;
};

}  // namespace UiKit
