#pragma once

#include <any>
#include <stdexcept>
#include <string>
#include <typeindex>
#include <typeinfo>
#include <unordered_map>

namespace GameView {

// How the widgets of a level and the replay find each other: by interface. The controller fills it when the level
// starts; it lives as long as the level's scene.
class GameViewService {
 public:
  template <class Interface>
  void RegisterObj(Interface* object) {
    _objects[typeid(Interface)] = object;
  }

  // Null when null was registered; throws when nothing ever was.
  template <class Interface>
  Interface* GetObj() const {
    const auto found = _objects.find(typeid(Interface));
    if (found == _objects.end()) throw std::out_of_range(std::string("not in the level: ") + typeid(Interface).name());
    return std::any_cast<Interface*>(found->second);
  }

 private:
  std::unordered_map<std::type_index, std::any> _objects;  // pointers
};

}  // namespace GameView
