#include "engine/web/WebClient.h"

#include "engine/web/WebTransfer.h"

namespace Engine {

WebAnswer WebClient::Send(const WebCall& call) {
  WebTransfer transfer(call);
  transfer.End(curl_easy_perform(transfer.Handle()));
  return transfer.Answer();
}

}  // namespace Engine
