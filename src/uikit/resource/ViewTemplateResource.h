/*
 * Holds a template from the catalogue by its address and gives it back under that address.
 */
#pragma once

#include <string>
#include <utility>

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "uikit/resource/IResource.h"

namespace UiKit {

// A view template, to copy views from.
class ViewTemplateResource : public IResource {
 public:
  // ExtraResource is declared before _address and so is initialised first; the other way round it
  // would read an address already moved from.
  explicit ViewTemplateResource(std::string address)
      : ExtraResource(Engine::Catalogue::Template(address)), _address(std::move(address)) {}

  Engine::Ref<Engine::Node> ExtraResource;

  std::any GetResource() override { return ExtraResource; }
  bool Ready() const override { return ExtraResource.Get() != nullptr; }
  // Copies stay.
  void Release() override {
    if (Ready()) Engine::Catalogue::Release(_address);
  }

 private:
  std::string _address;
};

}  // namespace UiKit
