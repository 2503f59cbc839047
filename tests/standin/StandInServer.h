#pragma once

#include <functional>
#include <map>
#include <mutex>
#include <string>

#include "engine/base/Value.h"
#include "support/HttpServer.h"

namespace TestSupport {

// Plays the game's servers: the file host of tables, the experiments' service and the collection of events.
//   GET  /config/VERSION/FILE and /cms/FILE      files of the folder that make_tables wrote for a server
//   GET  /story/FILE                             a file of a scene of the story: those that ship with the game
//   GET  /survey/FILE                            a survey's document or picture, from the folder "survey" here
//   POST /game/login/checkin                     the device checks in with the game server
//   GET  /bellwort01/network_reach               "1": the internet can be reached
//   POST /ab/config                              the player's combinations: those asked about, or an assignment
//   POST /ab/action, /es                         taken and written down, decrypted
//   POST /event_info, /device_info               the adverts' events, taken and written down, decrypted
//   GET  /rc/state                               "state" 0: the player's clicks on adverts are sound
//   GET  /rc/banned                              taken
//   GET  /switch?path=/es&status=503&delay=2     makes a path answer otherwise; silent=1: not at all; nothing: as usual
class StandInServer {
 public:
  struct Settings {
    std::string Tables;  // folder with "config" and "cms"
    std::string AbSecret;
    std::string EsSecret;
    std::string Assignment;  // JSON list of features; empty: what the player has
    int Port = 0;            // 0: any free one
    std::string AdEventKey = {};
  };
  // Told about every request, as one JSON object.
  using Log = std::function<void(const Engine::Value&)>;

  StandInServer(Settings settings, Log log);

  std::string Address(const std::string& path = "") const { return _server.Address(path); }

 private:
  HttpAnswer Answer(const HttpRequest& request);
  HttpAnswer Serve(const HttpRequest& request, Engine::Value& content);
  HttpAnswer File(const std::string& path) const;
  HttpAnswer Combinations(const Engine::Value& asked) const;
  HttpAnswer SetSwitch(const std::string& query);
  Engine::Value ReadForm(const std::string& body) const;  // null when its signature is wrong

  Settings _settings;
  Log _log;
  std::mutex _lock;
  std::map<std::string, HttpAnswer> _switches;  // by path
  HttpServer _server;                           // last: its threads use the others
};

}  // namespace TestSupport
