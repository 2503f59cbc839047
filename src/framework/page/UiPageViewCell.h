#pragma once

#include <memory>
#include <string>

#include "engine/scene/Component.h"

namespace Framework {

// What one page shows. Features derive their own records from it.
struct UiPageViewMeta {
  using Ptr = std::shared_ptr<UiPageViewMeta>;

  explicit UiPageViewMeta(std::string templatePath) : TemplatePath(std::move(templatePath)) {}
  virtual ~UiPageViewMeta() = default;

  const std::string TemplatePath;  // of the page's view
};

// Base of every page.
class UiPageViewCell : public Engine::Component {
 public:
  virtual void UpdateUi(const UiPageViewMeta::Ptr& /*meta*/) {}  // fills the page from its record
  virtual void Release();                                        // ends the page
  virtual void OnCellShow() {}
  virtual void OnCellHide() {}
};

}  // namespace Framework
