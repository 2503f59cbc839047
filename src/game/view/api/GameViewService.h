#pragma once

#include <any>
#include <memory>
#include <stdexcept>
#include <string>
#include <typeindex>
#include <typeinfo>
#include <unordered_map>

namespace GameView {

// The level on the screen, as its widgets, its replay and its helpers share it. It lives as long as the level's scene.
class GameViewService {
 public:
  GameViewService() { _running = this; }
  ~GameViewService() {
    if (_running == this) _running = nullptr;
  }
  GameViewService(const GameViewService&) = delete;
  GameViewService& operator=(const GameViewService&) = delete;

  // --- How widgets and replay find each other: by interface. The controller fills it when the level starts.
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

  // --- What a static helper remembers of the running level, in a struct of its own. It begins anew with each level;
  // between levels nothing is kept.
  template <class State>
  static State& OfLevel() {
    if (_running) return _running->Own<State>();
    static State none;
    none = State();
    return none;
  }

 private:
  template <class State>
  State& Own() {
    auto& state = _states[typeid(State)];
    if (!state) state = std::make_shared<State>();
    return *static_cast<State*>(state.get());
  }

  std::unordered_map<std::type_index, std::any> _objects;  // pointers
  std::unordered_map<std::type_index, std::shared_ptr<void>> _states;
  static inline GameViewService* _running = nullptr;
};

}  // namespace GameView
