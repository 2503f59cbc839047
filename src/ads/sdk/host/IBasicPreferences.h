#pragma once

#include <cstdint>
#include <memory>
#include <string>

namespace Ads {

// Where the SDK keeps what outlives a run.
class IBasicPreferences {
 public:
  virtual ~IBasicPreferences() = default;
  virtual void SetString(const std::string& key, const std::string& value) = 0;
  virtual std::string GetString(const std::string& key, const std::string& otherwise) = 0;
  virtual void SetInt(const std::string& key, int32_t value) = 0;
  virtual int32_t GetInt(const std::string& key, int32_t otherwise) = 0;
  virtual void SetFloat(const std::string& key, float value) = 0;
  virtual float GetFloat(const std::string& key, float otherwise) = 0;
  virtual bool HasKey(const std::string& key) = 0;
  virtual void DeleteKey(const std::string& key) = 0;
  // While the answer is held, what is set waits, and then goes to the disk in one write.
  virtual std::shared_ptr<void> Gather() = 0;
};

}  // namespace Ads
