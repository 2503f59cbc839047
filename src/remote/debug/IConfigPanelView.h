#pragma once

#include <string>
#include <vector>

#include "engine/base/Color.h"

namespace Remote {

// What the configuration panel needs of its view.
class IConfigPanelView {
 public:
  enum class List { Config, Item, Value };  // tables, keys of the rows, columns
  enum class Input { Content, ItemInput };  // the cell's text, the filter of the keys

  virtual ~IConfigPanelView() = default;
  virtual void SetOptions(List list, const std::vector<std::string>& options) = 0;  // chooses the first
  virtual void Choose(List list, int index) = 0;    // and tells the panel, as a tap would
  virtual std::string Chosen(List list) const = 0;  // its caption; empty when there is none
  virtual void ClearCaption(List list) = 0;
  virtual void Open(List list) = 0;
  virtual void SetText(Input input, const std::string& text) = 0;  // without telling the panel
  virtual void SetTextColor(Input input, Engine::Color color) = 0;
  virtual std::string Text(Input input) const = 0;
  virtual void Hide() = 0;
};

}  // namespace Remote
