#pragma once

#include <string>

#include "engine/text/TextView.h"
#include "uikit/list/RecycleAdapter.h"

namespace UiKit {

class GalleryCard : public ViewHolder {
 public:
  float GetSize(const Engine::Value& meta) override;
  void Show(const std::string& text);
  static void Describe(Engine::TypeBuilder<GalleryCard>& type);

 private:
  Engine::Ref<Engine::TextView> _label;
  bool _isHorizontal = false;
};

// Numbered cards, made from the templates in turn. A tap on one says so on it.
class GalleryCards : public RecycleAdapter {
 public:
  int Count = 0;
  int Round = 0;  // the names repeat after so many; 0: never

  int GetItemCount() override { return Count; }
  int GetItemViewType(int position) override { return position % static_cast<int>(_templates.size()); }
  ViewHolder* OnCreateView(Engine::Node* parent, int viewType) override;
  void OnBindView(ViewHolder* view, int position) override;
  static void Describe(Engine::TypeBuilder<GalleryCards>& type);

 private:
  std::string NameOf(int position) const { return std::to_string((Round > 0 ? position % Round : position) + 1); }

  std::vector<std::string> _templates;
};

}  // namespace UiKit
