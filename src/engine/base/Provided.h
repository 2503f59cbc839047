#pragma once

namespace Engine {

// An interface that a higher layer fills at launch: class IAdverts : public Engine::Provided<IAdverts>. Until then,
// and for tests, it answers as its own defaults do.
template <class Interface>
class Provided {
 public:
  static Interface& Current() { return _provider ? *_provider : Nobody(); }
  static void SetCurrent(Interface* provider) { _provider = provider; }  // null: nobody again

 private:
  static Interface& Nobody() {
    static Interface nobody;
    return nobody;
  }
  static inline Interface* _provider = nullptr;
};

}  // namespace Engine
