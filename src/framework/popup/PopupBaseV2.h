#pragma once

#include <stdexcept>

#include "framework/popup/PopupBase.h"

namespace Framework {

// Base of every popup that the popup stack shows: class QuitPopup : public PopupBaseV2<QuitPopupParam>.
// T is the class of its parameter, PopupNoneParam when it takes none.
template <class T>
class PopupBaseV2 : public PopupBase {
 public:
  // Null when it was pushed without one.
  T* Param() const { return _param.get(); }

 protected:
  void TakeParam(const PopupParam& param) final {
    if (!param.IsAbsent() && !param.Is<T>()) {
      throw std::invalid_argument(Class().Name + " was pushed with a parameter of another class");
    }
    _param = param.As<T>();
  }

 private:
  std::shared_ptr<T> _param;
};

}  // namespace Framework
