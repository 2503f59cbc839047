#pragma once

#include <atomic>

namespace Engine {

// An interface that somebody else fills: a higher layer at launch, a phone, a test.
//   class IAdverts : public Engine::Provided<IAdverts>
// Until then it answers as its own defaults do: an advert that is never ready, a store that sells nothing. The same
// when the one that filled it has gone. Every thread may ask.
template <class Interface>
class Provided {
 public:
  virtual ~Provided() {
    const Provided* self = this;
    _provider.compare_exchange_strong(self, nullptr);
  }

  static Interface& Current() {
    const Provided* provider = _provider;
    return provider ? const_cast<Interface&>(static_cast<const Interface&>(*provider)) : Nobody();
  }
  static bool IsProvided() { return _provider != nullptr; }
  static void SetCurrent(Interface* provider) { _provider = provider; }  // null: nobody again

 private:
  static Interface& Nobody() {
    static auto* nobody = new Interface{};  // stays for those who ask while the program ends
    return *nobody;
  }
  static inline std::atomic<const Provided*> _provider = nullptr;
};

}  // namespace Engine
