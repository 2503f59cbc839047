/*
 * Answers look-ups of configuration values from a map that the test fills. An object is registered
 * with ClientConfig from its construction to its destruction, and Set converts each value through
 * ValueTraits.
 */
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/base/ValueTraits.h"
#include "player/config/ClientConfig.h"

// The tuning values of a test, in place of the client's tables: Settings.Set("shuffle_cost_param", 3).
class TestSettings : public Remote::IGameConfigInterceptor {
 public:
  TestSettings() { Use(); }
  ~TestSettings() override { Player::ClientConfig::UnRegisterGameConfigInterceptor(this); }
  TestSettings(const TestSettings&) = delete;

  // Again, once the tables were forgotten.
  void Use() { Player::ClientConfig::RegisterGameConfigInterceptor(this); }

  template <class T>
  void Set(const std::string& key, const T& value) {
    _values[key] = Engine::ValueTraits<T>::ToValue(value);
  }
  // A literal would otherwise be deduced as an array of characters.
  void Set(const std::string& key, const char* value) { Set(key, std::string(value)); }
  // A braced list needs its own overload, as T cannot be deduced from it.
  void Set(const std::string& key, std::initializer_list<int> values) { Set(key, std::vector<int>(values)); }
  void Clear() { _values.clear(); }

  int32_t GetPriority() const override { return 0; }
  std::optional<Engine::Value> GetConfigValue(std::string_view key) override {
    const auto found = _values.find(key);
    // A key that was not set gives nullopt, not an empty value.
    return found == _values.end() ? std::nullopt : std::optional(found->second);
  }

 private:
  std::map<std::string, Engine::Value, std::less<>> _values;
};
