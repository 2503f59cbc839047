#pragma once

#include <memory>
#include <type_traits>

namespace Engine {

// Base of every object that a late callback may outlive. Its Refs turn empty when it is destroyed.
class Tracked {
 public:
  Tracked() : _life(std::make_shared<bool>(true)) {}
  Tracked(const Tracked&) : Tracked() {}
  Tracked& operator=(const Tracked&) { return *this; }
  virtual ~Tracked() { *_life = false; }

  const std::shared_ptr<bool>& Life() const { return _life; }

 protected:
  // Makes every Ref empty before the destructor runs, for objects that end earlier than their memory.
  void EndLife() { *_life = false; }

 private:
  std::shared_ptr<bool> _life;
};

// A reference that knows when its object is gone. Two Refs to one gone object stay equal.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : _object(object) {
    if (object) _life = object->Life();
  }
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : _object(other.Raw()), _life(other.Life()) {}

  T* Get() const { return _life && *_life ? _object : nullptr; }
  T* operator->() const { return Get(); }
  T& operator*() const { return *Get(); }
  explicit operator bool() const { return Get() != nullptr; }

  friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

  T* Raw() const { return _object; }
  const std::shared_ptr<bool>& Life() const { return _life; }

 private:
  T* _object = nullptr;
  std::shared_ptr<bool> _life;
};

}  // namespace Engine
