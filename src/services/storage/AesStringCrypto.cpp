#include "services/storage/AesStringCrypto.h"

#include <stdexcept>

#include "foundation/data/Crypto.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"

namespace Services {

using Foundation::Crypto;

AesStringCrypto::AesStringCrypto(std::string key, std::string iv) : _encryptKey(std::move(key)), _iv(std::move(iv)) {
  if (_encryptKey.size() != 32 || _iv.size() != 16) throw std::invalid_argument("the store's key has a wrong length");
}

std::shared_ptr<const IStringCrypto> AesStringCrypto::Default() {
  const auto& settings = Framework::InfrastructureConfigMgr::Instance();
  return std::make_shared<AesStringCrypto>(settings.StoreKey(), settings.StoreIv());
}

std::string AesStringCrypto::Encrypt(const std::string& rawString) const {
  return Crypto::ToBase64(Crypto::AesCbcEncrypt(rawString, _encryptKey, _iv));
}

std::string AesStringCrypto::Decrypt(const std::string& encString) const {
  return Crypto::AesCbcDecrypt(Crypto::FromBase64(encString), _encryptKey, _iv);
}

}  // namespace Services
