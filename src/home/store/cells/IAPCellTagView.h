#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace Home {

struct IAPCellMeta;

// The tag on the corner of a product. The fourth one bears the product's own text, as "50% OFF".
class IAPCellTagView : public Engine::Component {
 public:
  void UpdateUI(const IAPCellMeta& meta);
  static void Describe(Engine::TypeBuilder<IAPCellTagView>& type);

 private:
  std::vector<Engine::Ref<Engine::Node>> _tags;
  Engine::Ref<Engine::TextView> _tagText;
};

}  // namespace Home
