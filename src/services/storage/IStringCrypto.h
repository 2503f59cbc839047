#pragma once

#include <string>

namespace Services {

// Keeps what lies on the disk from being read. Both throw when they cannot.
class IStringCrypto {
 public:
  virtual ~IStringCrypto() = default;
  virtual std::string Encrypt(const std::string& rawString) const = 0;
  virtual std::string Decrypt(const std::string& encString) const = 0;
};

}  // namespace Services
