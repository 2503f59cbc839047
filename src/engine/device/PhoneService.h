#pragma once

namespace Engine {

// Base of what a phone offers and a desktop only stands in for: class Billing : public PhoneService<Billing>.
// The class itself is the stand-in; another one can take its place for the whole process.
template <class T>
class PhoneService {
 public:
  virtual ~PhoneService() = default;

  static T& Current() {
    if (_current) return *_current;
    static T* standIn = new T;
    return *standIn;
  }
  static void SetCurrent(T* service) { _current = service; }  // null: the stand-in again

 private:
  static inline T* _current = nullptr;
};

}  // namespace Engine
