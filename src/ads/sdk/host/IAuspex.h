/*
 * Lets the SDK read typed settings through an interface that the game implements, so that it need
 * not know where they come from. Callers pass the fallback with each read.
 */
#pragma once

#include <string>
#include <vector>

namespace Ads {

// The game's remote configuration. A key without a value reads as `otherwise`.
class IAuspex {
 public:
  virtual ~IAuspex() = default;
  virtual bool GetGameBoolValue(const std::string& key, bool otherwise) = 0;
  virtual int GetGameIntValue(const std::string& key, int otherwise) = 0;
  // Lists and strings are returned by value, so the result does not depend on the lifetime of the
  // fallback passed in.
  virtual std::vector<int> GetGameIntArrayValue(const std::string& key, const std::vector<int>& otherwise) = 0;
  virtual float GetGameFloatValue(const std::string& key, float otherwise) = 0;
  virtual std::vector<float> GetGameFloatArrayValue(const std::string& key, const std::vector<float>& otherwise) = 0;
  virtual std::string GetGameStringValue(const std::string& key, const std::string& otherwise) = 0;
  virtual std::vector<std::string> GetGameStringArrayValue(const std::string& key,
                                                           const std::vector<std::string>& otherwise) = 0;
};

}  // namespace Ads
