#pragma once

namespace Engine {

// An interface that somebody else fills: a higher layer at launch, a phone, a test.
//   class IAdverts : public Engine::Provided<IAdverts>
// Until then it answers as its own defaults do: an advert that is never ready, a store that sells nothing.
template <class Interface>
class Provided {
 public:
  virtual ~Provided() = default;

  static Interface& Current() { return _provider ? *_provider : Nobody(); }
  static void SetCurrent(Interface* provider) { _provider = provider; }  // null: nobody again

 private:
  static Interface& Nobody() {
    static auto* nobody = new Interface;  // stays for those who ask while the program ends
    return *nobody;
  }
  static inline Interface* _provider = nullptr;
};

}  // namespace Engine
