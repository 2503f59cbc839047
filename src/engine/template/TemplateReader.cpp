/*
 * Turns the JSON text of a template into a tree of nodes with components, in two passes. Apply
 * walks the description, calling itself through styles and children; it makes or finds nodes and
 * components, but only notes the values of component fields. Set then writes those values, while
 * Find and FindAbove look up references from the node in _asking. A mistake in one entry goes
 * through Complain into a list, and the rest is still built.
 */
#include "engine/template/TemplateReader.h"

#include <algorithm>
#include <cctype>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"

namespace Engine {

Node* TemplateReader::Read(std::string_view text, const std::string& name, Node* parent) {
  _name = name;
  Value description;
  std::string damage;
  try {
    description = Json::Parse(text, Json::Repeated::IsError);
  } catch (const Json::Error& error) {
    damage = error.what();
  }
  // The node gets the last part of the file's name: "popups/Shop" gives "Shop", and without a
  // slash npos + 1 is 0, which keeps it whole. Damaged text still yields this node, made from an
  // empty description.
  _root = Make(name.substr(name.rfind('/') + 1), description, parent);
  if (!damage.empty()) {
    Complain(_root, damage);
    return _root;
  }
  Apply(_root, description);
  // The cast is needed: the base is private, so std::exchange itself could not convert the
  // pointer. The reader that was current before is put back after the loop.
  ReferenceReader* const before = std::exchange(Current, static_cast<ReferenceReader*>(this));
  for (const Setting& setting : _settings) Set(setting);
  Current = before;
  _settings.clear();
  return _root;
}

// Read again only when the package folder changes. The path is noted before reading, so a missing
// or damaged file leaves an empty value and is not tried again on each call.
const Value& TemplateReader::Styles() {
  static std::filesystem::path readFrom;
  static Value styles;
  const auto file = Folders::Package() / "templates/styles.json";
  if (file != readFrom) {
    readFrom = file;
    styles = Value();
    const auto text = Files::ReadText(file);
    if (text) Guarded(file.string(), [&] { styles = Json::Parse(*text, Json::Repeated::IsError); });
  }
  return styles;
}

void TemplateReader::Apply(Node* node, const Value& description) {
  if (!description.IsObject()) return Complain(node, "an object stands in braces");
  // Styles go first, wherever their key stands, so that the object's own keys overwrite theirs.
  if (description.Has("style")) ApplyStyle(node, description["style"]);
  Vec2 point;
  float degrees = 0;
  bool isActive = true;
  InputLayer layer{};
  for (const auto& [key, value] : description.AsObject()) {
    if (std::isupper(static_cast<unsigned char>(key[0]))) {
      ApplyComponent(node, key, value);
    } else if (key == "children") {
      ApplyChildren(node, value);
    } else if (key == "at") {
      if (Take(node, key, value, point)) node->SetLocalPosition(point);
    } else if (key == "scale") {
      if (Take(node, key, value, point)) node->SetLocalScale(point);
    } else if (key == "turn") {
      if (Take(node, key, value, degrees)) node->SetLocalRotation(degrees);
    } else if (key == "active") {
      if (Take(node, key, value, isActive)) node->SetActive(isActive);
    } else if (key == "input") {
      if (Take(node, key, value, layer)) node->SetInputLayer(layer);
    } else if (key != "use" && key != "style") {
      Complain(node, key + ": no such key");
    }
  }
}

void TemplateReader::ApplyStyle(Node* node, const Value& names) {
  constexpr int DeepestStyle = 20;
  // Ends styles that name themselves: if "a" leads to "a", the 21st nested call finds the depth at
  // 20 and complains instead of going deeper.
  if (_styleDepth >= DeepestStyle) return Complain(node, "style: " + names.ToText() + " leads back to itself");
  ++_styleDepth;
  const Value::List one{names};
  for (const Value& name : names.IsList() ? names.AsList() : one) {
    if (Styles().Has(name.AsText())) {
      Apply(node, Styles()[name.AsText()]);
    } else {
      Complain(node, "style: there is no \"" + name.ToText() + "\"");
    }
  }
  --_styleDepth;
}

Node* TemplateReader::Make(std::string name, const Value& description, Node* parent) {
  const std::string& used = description["use"].AsText();
  if (!used.empty() && _allowed) {
    Node* plain = Node::Create(std::move(name), parent);
    Complain(plain, "use: other templates are not allowed here");
    return plain;
  }
  const Node* source = used.empty() ? nullptr : Catalogue::Template(used);
  // An unknown template gives an empty node, so that the rest of the description can still be
  // applied.
  Node* node = source ? source->Copy(parent) : Node::Create(name, parent);
  node->SetName(std::move(name));
  if (!used.empty() && !source) Complain(node, "use: there is no template \"" + used + "\"");
  return node;
}

void TemplateReader::ApplyChildren(Node* node, const Value& children) {
  if (!children.IsObject()) return Complain(node, "children: they stand in braces, by name");
  for (const auto& [name, description] : children.AsObject()) {
    // An object that is there already, from a used template or a style, is changed and not made
    // anew. A `use` for it is a mistake, but its other keys still apply.
    Node* child = node->Find(name);
    if (child && description.Has("use")) {
      Complain(child, "use: the object is there already");
    } else if (!child && name.find('/') != std::string::npos) {
      // A path such as "Row/Icon" can reach an existing object but not create one.
      Complain(node, "children: there is no \"" + name + "\"");
      continue;
    }
    Apply(child ? child : Make(name, description, node), description);
  }
}

void TemplateReader::ApplyComponent(Node* node, const std::string& name, const Value& fields) {
  // "TextView:title" splits at 8 into the class TextView and the id "title"; without a colon the
  // id is empty.
  const size_t colon = name.find(':');
  const std::string id = colon == std::string::npos ? "" : name.substr(colon + 1);
  const ComponentClass* type = ComponentTypes::Find(std::string_view(name).substr(0, colon));
  if (!type) return Complain(node, name + ": no such component");
  if (_allowed && std::ranges::find(*_allowed, type->Name) == _allowed->end()) {
    return Complain(node, name + ": not allowed here");
  }

  // Class and id together tell a node's components apart, so a second mention, say after a style,
  // changes the same one.
  Component* component = nullptr;
  for (Component* each : node->Components()) {
    if (&each->Class() == type && each->Id() == id) component = each;
  }
  if (!component) {
    component = node->AddComponent(*type);
    component->SetId(id);
  }

  const auto add = [&](std::string_view key, const Value& value) {
    const MemberInfo* member = type->Description().FindMember(key);
    if (member) {
      // Kept in the order of reading, so of two values for one field Set writes the later one
      // last.
      _settings.push_back({component, member, value});
    } else {
      Complain(node, name + "." + std::string(key) + ": no such field");
    }
  };
  // Anything but an object, a list too, is the value of the main member.
  if (!fields.IsObject()) return add(type->MainMember, fields);
  for (const auto& [key, value] : fields.AsObject()) {
    if (key == "enabled") {
      component->SetEnabled(value.AsBool(true));
    } else {
      add(key, value);
    }
  }
}

// A member can refuse a value by returning false or by throwing; both end in one mistake, and an
// exception adds its text in brackets.
void TemplateReader::Set(const Setting& setting) {
  _asking = setting.Of->Owner();
  const ComponentClass& type = setting.Of->Class();
  std::string reason;
  try {
    if (setting.Member->Set(type.Self(setting.Of), setting.To)) return;
  } catch (const std::exception& error) {
    reason = std::string(" (") + error.what() + ")";
  }
  Complain(_asking, type.Name + "." + setting.Member->Name + ": cannot be " + Json::Write(setting.To) + reason);
}

template <class T>
bool TemplateReader::Take(Node* node, std::string_view key, const Value& value, T& out) {
  if (ValueTraits<T>::FromValue(value, out)) return true;
  Complain(node, std::string(key) + ": cannot be " + Json::Write(value));
  return false;
}

void TemplateReader::Complain(const Node* node, const std::string& what) {
  // The root itself has no path. For Icon in Row below the root of "shop", a bad scale reads
  // "shop.json: Row/Icon: scale: cannot be ...".
  std::string path = node == _root ? "" : node->Name();
  for (const Node* each = node->Parent(); each && node != _root && each != _root; each = each->Parent()) {
    path = each->Name() + "/" + path;
  }
  _mistakes.push_back(_name + ".json: " + (path.empty() ? "" : path + ": ") + what);
}

// --- References

Node* TemplateReader::At(std::string_view path) const {
  Node* node = _asking;
  if (path.starts_with('/')) {
    node = _root;
    path.remove_prefix(1);
  }
  while (node && !path.empty()) {
    const size_t slash = path.find('/');
    const std::string_view step = path.substr(0, slash);
    if (step == "..") {
      // A path that climbs above the root finds nothing, so references stay within the template.
      node = node == _root ? nullptr : node->Parent();
    } else if (step != ".") {
      node = node->Find(step);
    }
    path = slash == std::string_view::npos ? "" : path.substr(slash + 1);
  }
  return node;
}

// "Row/Icon:main" means a component with the id "main" on that node, ":main" one on the asking
// node itself. Without a colon the node is offered first, then its components whatever their id.
Tracked* TemplateReader::Find(std::string_view name, const Suits& suits) {
  const size_t colon = name.find(':');
  Node* node = At(name.substr(0, colon));
  if (!node) return nullptr;
  if (colon == std::string_view::npos && suits(node)) return node;
  for (Component* component : node->Components()) {
    if (colon != std::string_view::npos && component->Id() != name.substr(colon + 1)) continue;
    if (suits(component)) return component;
  }
  return nullptr;
}

// Goes from the asking node up to the root, both included, so the nearest fit wins.
Tracked* TemplateReader::FindAbove(const Suits& suits) {
  for (Node* node = _asking; node; node = node == _root ? nullptr : node->Parent()) {
    for (Component* component : node->Components()) {
      if (suits(component)) return component;
    }
  }
  return nullptr;
}

}  // namespace Engine
