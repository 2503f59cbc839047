/*
 * Walks the written description beside the one made from the loaded model and notes the path of
 * each plain value that differs. Members that only the model has are not looked at.
 */
#include "app/check/ModelCheck.h"

using Engine::Value;

namespace App {

void ModelCheck::Compare(const Value& written, const Value& read, const std::string& name) {
  if (!written.IsObject() && !written.IsList()) {
    if (written != read) _unread.push_back(name);
    return;
  }
  for (size_t i = 0; i < written.AsList().size(); ++i) Compare(written[i], read[i], name);
  for (const auto& [key, part] : written.AsObject()) Compare(part, read[key], name.empty() ? key : name + "." + key);
}

}  // namespace App
