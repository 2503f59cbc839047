#pragma once

#include <string>

#include "engine/base/Provided.h"

namespace App {

// Where the story keeps its small settings.
class IPrefsApi : public Engine::Provided<IPrefsApi> {
 public:
  virtual void SetString(const std::string& /*key*/, const std::string& /*value*/) {}
  virtual std::string GetString(const std::string& /*key*/, const std::string& otherwise) { return otherwise; }
  virtual void SetInt(const std::string& /*key*/, int /*value*/) {}
  virtual int GetInt(const std::string& /*key*/, int otherwise) { return otherwise; }
};

}  // namespace App
