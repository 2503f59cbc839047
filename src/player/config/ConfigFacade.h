#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "remote/config/ConfigBase.h"

namespace Player {

// The static front of one set of tables: typed settings by key, always with the caller's default, and rows by
// their class. Owner derives from it and says in `static std::unique_ptr<Remote::ConfigTables> MakeTables()` what is
// read.
template <class Owner>
class ConfigFacade {
 public:
  using Integers = Remote::ConfigTables::Integers;
  using Floats = Remote::ConfigTables::Floats;
  using Texts = Remote::ConfigTables::Texts;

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
    return Tables().GetRawMeta<Row>(key);
  }
  template <class Row>
  static const std::vector<const Row*>& GetRawMetas() {
    return Tables().GetRawMetas<Row>();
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
  static void Reset() { Kept() = Owner::MakeTables(); }

 private:
  static Remote::ConfigTables& Tables() { return *Kept(); }
  static std::unique_ptr<Remote::ConfigTables>& Kept() {
    static std::unique_ptr<Remote::ConfigTables> tables = Owner::MakeTables();
    return tables;
  }
};

}  // namespace Player
