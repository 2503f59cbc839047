#pragma once

#include <cstdint>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/base/ValueTraits.h"
#include "remote/config/CsvProviders.h"
#include "remote/config/IGameConfigInterceptor.h"
#include "remote/config/IGroupGameConfigRawMata.h"
#include "remote/config/QVAuspex.h"

namespace Remote {

// A set of tables: rows by their class, and typed settings by key. How settings are read is compiled once, in
// ConfigBase.
class ConfigTables {
 public:
  using Integers = std::vector<int32_t>;
  using Floats = std::vector<float>;
  using Texts = std::vector<std::string>;

  static constexpr const char* CmsPrefix = "cms_";
  static constexpr const char* ConfigPrefix = "config_";

  ConfigTables(MultiCsvProvider multiCsvProvider, SingleCsvProvider singleCsvProvider);
  virtual ~ConfigTables() = default;

  // A setting by its key: the first interceptor that answers decides, then the player's group's cell of the
  // settings table, then the default.
  virtual bool GameBoolValue(std::string_view key, bool otherwise) const = 0;
  virtual int32_t GameIntValue(std::string_view key, int32_t otherwise) const = 0;
  virtual float GameFloatValue(std::string_view key, float otherwise) const = 0;
  virtual std::string GameStringValue(std::string_view key, const std::string& otherwise) const = 0;
  virtual Integers GameIntArrayValue(std::string_view key, const Integers& otherwise) const = 0;
  virtual Floats GameFloatArrayValue(std::string_view key, const Floats& otherwise) const = 0;
  virtual Texts GameStringArrayValue(std::string_view key, const Texts& otherwise) const = 0;

  // All registered tables whose name begins with the prefix; what the remote configuration is to load.
  TableMap GetConfigMapper() const { return GetCsvMapper(ConfigPrefix); }
  TableMap GetCmsMapper() const { return GetCsvMapper(CmsPrefix); }

  // Interceptors override settings; the one of the lowest priority number is asked first. They must outlive
  // their registration. Null and one that is already there are ignored.
  void RegisterGameConfigInterceptor(IGameConfigInterceptor* interceptor);
  void UnRegisterGameConfigInterceptor(IGameConfigInterceptor* interceptor);

  // The row of T's table with the key, or null.
  template <class T>
  const T* GetRawMeta(const Engine::Value& key) const {
    return dynamic_cast<const T*>(QVAuspex::Instance().GetRawMeta(ChooseTable(RowType::Of<T>()), key));
  }

  // All rows of T's table, in its order. The list is kept from the first call on, even when that came before the
  // tables were ready and found none.
  template <class T>
  const std::vector<const T*>& GetRawMetas() {
    const std::string table = ChooseTable(RowType::Of<T>());
    std::shared_ptr<void>& kept = _cachedRawMetas[table];
    if (!kept) {
      auto rows = std::make_shared<std::vector<const T*>>();
      for (const RowPointer& row : QVAuspex::Instance().GetRawMetas(table)) {
        rows->push_back(static_cast<const T*>(row.get()));
      }
      kept = std::move(rows);
    }
    return *static_cast<const std::vector<const T*>*>(kept.get());
  }

 protected:
  // The first interceptor's answer, if any has one.
  std::optional<Engine::Value> Intercept(std::string_view key) const;

 private:
  TableMap GetCsvMapper(std::string_view prefix) const;
  std::string ChooseTable(const RowType& type) const;

  MultiCsvProvider _multiCsvProvider;
  SingleCsvProvider _singleCsvProvider;
  std::vector<IGameConfigInterceptor*> _interceptors;
  std::unordered_map<std::string, std::shared_ptr<void>> _cachedRawMetas;
};

// The typed view of the configuration that a game derives its client's and its server's settings from.
// TGameConfigRawMeta is the row of the settings table, TConfigGroupEnum tells the groups of players apart.
template <class TGameConfigRawMeta, class TConfigGroupEnum>
class ConfigBase : public ConfigTables {
 public:
  using ConfigTables::ConfigTables;

  virtual TConfigGroupEnum GetCurGroupEnum() const = 0;

  bool GameBoolValue(std::string_view key, bool otherwise) const override { return GetGameConfigValue(key, otherwise); }
  int32_t GameIntValue(std::string_view key, int32_t otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }
  float GameFloatValue(std::string_view key, float otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }
  std::string GameStringValue(std::string_view key, const std::string& otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }
  Integers GameIntArrayValue(std::string_view key, const Integers& otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }
  Floats GameFloatArrayValue(std::string_view key, const Floats& otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }
  Texts GameStringArrayValue(std::string_view key, const Texts& otherwise) const override {
    return GetGameConfigValue(key, otherwise);
  }

 private:
  template <class T>
  T GetGameConfigValue(std::string_view key, const T& otherwise) const {
    if (const std::optional<Engine::Value> answer = Intercept(key)) {
      T value{};
      const bool mayBeNothing = !std::is_arithmetic_v<T>;
      if (answer->IsNull() && mayBeNothing) return value;
      if (!Engine::ValueTraits<T>::FromValue(*answer, value)) {
        throw std::invalid_argument("an interceptor answers " + std::string(key) + " with a value of another type");
      }
      return value;
    }
    const auto cell = [this](const TGameConfigRawMeta& row) -> const std::string& {
      return row.Predicate(static_cast<int>(GetCurGroupEnum()));
    };
    return QVAuspex::Instance().GroupConfigResult<TGameConfigRawMeta>(key, cell, otherwise);
  }
};

}  // namespace Remote
