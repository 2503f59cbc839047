#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/scene/Node.h"

namespace Story {

// An object of a scene's template that belongs to an item, as its name says: "b-3-spine-l-2" is the character that
// stands there while the third item is broken, and is drawn below the pictures of the second one.
class ItemViewMeta {
 public:
  static constexpr std::string_view IDPrefixBefore = "b";
  static constexpr std::string_view IDPrefixAfter = "a";
  static constexpr std::string_view IDPrefixPerson = "p";  // a character, which is always there
  static constexpr std::string_view IDSuffixTexture = "tex";
  static constexpr std::string_view IDSuffixHighlight = "bh";
  static constexpr std::string_view IDSuffixParticle = "particle";
  static constexpr std::string_view IDSuffixSpine = "spine";
  static constexpr std::string_view IDSuffixAudio = "audio";
  static constexpr std::string_view IDFlagReplace = "r";    // it stands in for the picture of the broken item
  static constexpr std::string_view IDFlagOrderLow = "l";   // drawn below the item's pictures
  static constexpr std::string_view IDFlagOrderHigh = "h";  // above them, as all others
  static constexpr int UnMappingItemId = 999;               // of what belongs to the whole scene

  // Throws when the name has fewer than three parts or a number in it is none.
  ItemViewMeta(const std::string& name, Engine::Node* node);

  static bool IsValidIdName(std::string_view name);

  Engine::Node* TargetObject() const { return _targetObject.Get(); }
  // Its component. Throws when it has none, which a scene from a server may bring about.
  template <class View>
  View* Need() const {
    if (View* view = _targetObject->Get<View>()) return view;
    throw std::runtime_error(_targetObject->Name() + " is not what its name says");
  }
  int ItemId() const { return _itemId; }                     // the item's number, from 1
  int OrderBindId() const { return _orderBindId; }           // of the item with whose pictures it is drawn; 0: none
  const std::string& SimpleId() const { return _simpleId; }  // "b3", as the item's picture is named

  bool IsBefore() const { return _prefix.starts_with(IDPrefixBefore); }
  bool IsAfter() const { return _prefix.starts_with(IDPrefixAfter); }
  bool IsRole() const { return _prefix.starts_with(IDPrefixPerson); }
  bool IsSpine() const { return _suffix == IDSuffixSpine; }
  bool IsParticle() const { return _suffix == IDSuffixParticle; }
  bool IsHighlightBackground() const { return _suffix == IDSuffixHighlight; }
  bool IsReplaceItem() const { return _flag == IDFlagReplace; }
  bool IsBottomItem() const { return _flag == IDFlagOrderLow; }
  bool IsHighItem() const { return _flag == IDFlagOrderHigh; }
  bool UnMappingEffects() const { return _itemId == UnMappingItemId; }

 private:
  std::string _prefix;
  std::string _suffix;
  std::string _flag;
  std::string _simpleId;
  int _itemId = 0;
  int _orderBindId = 0;
  Engine::Ref<Engine::Node> _targetObject;
};

}  // namespace Story
