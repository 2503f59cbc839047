#include "engine/asset/Catalogue.h"

#include "engine/scene/Node.h"

namespace Engine {

Node* Catalogue::Template(std::string_view) { return nullptr; }

void Catalogue::TemplateLater(std::string address, std::function<void(Node*)> done) { done(Template(address)); }

Node* Catalogue::Create(std::string_view address, Node* parent) {
  const Node* source = Template(address);
  return source ? source->Copy(parent) : nullptr;
}

void Catalogue::ReleaseUnused() {}

}  // namespace Engine
