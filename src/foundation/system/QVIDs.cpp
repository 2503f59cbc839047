#include "foundation/system/QVIDs.h"

#include "foundation/system/IDs.h"

namespace Foundation {

void QVIDs::Init() { IDs::Instance().Init(); }
std::string QVIDs::GetCUID() { return IDs::Instance().GetCUID().first.first; }
std::string QVIDs::GetCUIDType() { return NameOf(IDs::Instance().GetCUID().first.second); }
std::string QVIDs::GetCUIDCode() { return NameOf(IDs::Instance().GetCUID().second); }
std::string QVIDs::GetGAID() { return IDs::Instance().GetGAID().first; }
std::string QVIDs::GetGAIDCode() { return NameOf(IDs::Instance().GetGAID().second); }

}  // namespace Foundation
