#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "player/UserGroupEnum.h"
#include "remote/config/ConfigBase.h"

namespace Player {

// The static front of one set of tables: typed settings by key, always with the caller's default, and rows by
// their class. Config is the Remote::ConfigBase behind it, made at first use.
template <class Config>
class ConfigFacade {
 public:
  using Integers = std::vector<int32_t>;
  using Floats = std::vector<float>;
  using Texts = std::vector<std::string>;

  static bool GameBoolValue(std::string_view key, bool otherwise) { return Tables().GameBoolValue(key, otherwise); }
  static int32_t GameIntValue(std::string_view key, int32_t otherwise) { return Tables().GameIntValue(key, otherwise); }
  static float GameFloatValue(std::string_view key, float otherwise) { return Tables().GameFloatValue(key, otherwise); }
  static std::string GameStringValue(std::string_view key, const std::string& otherwise) {
    return Tables().GameStringValue(key, otherwise);
  }
  static Integers GameIntArrayValue(std::string_view key, const Integers& otherwise = {}) {
    return Tables().GameIntArrayValue(key, otherwise);
  }
  static Floats GameFloatArrayValue(std::string_view key, const Floats& otherwise = {}) {
    return Tables().GameFloatArrayValue(key, otherwise);
  }
  static Texts GameStringArrayValue(std::string_view key, const Texts& otherwise = {}) {
    return Tables().GameStringArrayValue(key, otherwise);
  }

  // The row with the key, or null.
  template <class Row>
  static const Row* GetRawMeta(const Engine::Value& key) {
    return Tables().template GetRawMeta<Row>(key);
  }
  template <class Row>
  static const std::vector<const Row*>& GetRawMetas() {
    return Tables().template GetRawMetas<Row>();
  }

  static void RegisterGameConfigInterceptor(Remote::IGameConfigInterceptor* interceptor) {
    Tables().RegisterGameConfigInterceptor(interceptor);
  }
  static void UnRegisterGameConfigInterceptor(Remote::IGameConfigInterceptor* interceptor) {
    Tables().UnRegisterGameConfigInterceptor(interceptor);
  }

  static Remote::TableMap GetConfigMapper() { return Tables().GetConfigMapper(); }
  static Remote::TableMap GetCmsMapper() { return Tables().GetCmsMapper(); }

  // Forgets the rows that were kept, as a new run of the program would. For tests that play several runs.
  static void Reset() { Tables() = Config(); }

 private:
  static Config& Tables() {
    static Config tables;
    return tables;
  }
};

}  // namespace Player
