#pragma once

#include <memory>
#include <typeindex>

namespace Framework {

// For popups that take no parameter.
struct PopupNoneParam {};

// The parameter object of a push, shared with whoever pushes: the popup may write the player's choice into it.
class PopupParam {
 public:
  PopupParam() = default;
  PopupParam(std::nullptr_t) {}
  template <class T>
  PopupParam(std::shared_ptr<T> object) : _object(std::move(object)), _type(typeid(T)) {}

  bool IsAbsent() const { return !_object; }
  template <class T>
  bool Is() const {
    return _type == typeid(T);
  }
  template <class T>
  std::shared_ptr<T> As() const {
    return std::static_pointer_cast<T>(_object);
  }

 private:
  std::shared_ptr<void> _object;
  std::type_index _type = typeid(void);
};

}  // namespace Framework
