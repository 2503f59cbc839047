#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/References.h"
#include "engine/base/Value.h"

namespace Engine {

class Component;
class Node;
struct MemberInfo;

// Builds the objects of one view template (README.md beside this file). What is sound is built even when there are
// mistakes; each of those is listed with file, object and field.
class TemplateReader : private ReferenceReader {
 public:
  TemplateReader() = default;
  // For texts that do not come with the game: other components than these are mistakes, and so is the use of other
  // templates.
  explicit TemplateReader(const std::vector<std::string>& allowed) : _allowed(&allowed) {}

  // name: of the file, for the messages. The new node lies below `parent`, which should be inactive.
  Node* Read(std::string_view text, const std::string& name, Node* parent);

  const std::vector<std::string>& Mistakes() const { return _mistakes; }

  // All of assets/templates/styles.json. Read once.
  static const Value& Styles();

 private:
  struct Setting {
    Component* Of;
    const MemberInfo* Member;
    Value To;
  };

  Node* Make(std::string name, const Value& description, Node* parent);
  void Apply(Node* node, const Value& description);
  void ApplyStyle(Node* node, const Value& names);
  void ApplyChildren(Node* node, const Value& children);
  void ApplyComponent(Node* node, const std::string& name, const Value& fields);
  void Set(const Setting& setting);
  template <class T>
  bool Take(Node* node, std::string_view key, const Value& value, T& out);
  Node* At(std::string_view path) const;
  void Complain(const Node* node, const std::string& what);

  Tracked* Find(std::string_view name, const Suits& suits) override;
  Tracked* FindAbove(const Suits& suits) override;

  const std::vector<std::string>* _allowed = nullptr;  // null: all
  std::string _name;
  Node* _root = nullptr;
  Node* _asking = nullptr;  // the node whose field is being set
  int _styleDepth = 0;
  std::vector<Setting> _settings;  // carried out when all objects are there
  std::vector<std::string> _mistakes;
};

}  // namespace Engine
