/*
 * Runs one WebTransfer to its end on the calling thread. Two atomic flags, set from any thread,
 * steer it: HasServers is asked when a transfer is made, IsClosed while it runs.
 */
#include "engine/web/WebClient.h"

#include <atomic>

#include "engine/web/WebTransfer.h"

namespace Engine {

namespace {
std::atomic<bool> IsClosed = false;
std::atomic<bool> HasServers = true;

// Anything but 0 makes curl break off.
int EndWhenClosed(void*, curl_off_t, curl_off_t, curl_off_t, curl_off_t) { return IsClosed; }
}  // namespace

WebAnswer WebClient::Send(const WebCall& call) {
  WebTransfer transfer(call);
  curl_easy_setopt(transfer.Handle(), CURLOPT_XFERINFOFUNCTION, &EndWhenClosed);
  curl_easy_setopt(transfer.Handle(), CURLOPT_NOPROGRESS, 0L);
  transfer.End(curl_easy_perform(transfer.Handle()));
  return transfer.Answer();
}

void WebClient::SetOnline(bool isOnline) { HasServers = isOnline; }
bool WebClient::IsOnline() { return HasServers; }

void WebClient::Close() { IsClosed = true; }

}  // namespace Engine
