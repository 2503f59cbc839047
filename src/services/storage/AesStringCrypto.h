#pragma once

#include <memory>

#include "services/storage/IStringCrypto.h"

namespace Services {

// AES-256 in CBC mode, written as Base64. Only the same key and initial vector read a text again.
class AesStringCrypto : public IStringCrypto {
 public:
  AesStringCrypto(std::string key, std::string iv);       // 32 and 16 bytes; others throw
  static std::shared_ptr<const IStringCrypto> Default();  // with the key of this build's settings

  std::string Encrypt(const std::string& rawString) const override;
  std::string Decrypt(const std::string& encString) const override;

 private:
  std::string _encryptKey;
  std::string _iv;
};

}  // namespace Services
