#include "game/core/host/Host.h"

namespace GameCore {

namespace {

// A service that can be replaced, with the default behind it.
template <class Service>
struct Place {
  Service Default;
  Service* Current = &Default;
  void Set(Service* service) { Current = service ? service : &Default; }
};

template <class Service>
Place<Service>& PlaceOf() {
  static Place<Service> place;
  return place;
}

}  // namespace

HostConfig& Host::Config() { return *PlaceOf<HostConfig>().Current; }
HostPlayer& Host::Player() { return *PlaceOf<HostPlayer>().Current; }
HostReports& Host::Reports() { return *PlaceOf<HostReports>().Current; }

void Host::Set(HostConfig* config, HostPlayer* player, HostReports* reports) {
  PlaceOf<HostConfig>().Set(config);
  PlaceOf<HostPlayer>().Set(player);
  PlaceOf<HostReports>().Set(reports);
}

}  // namespace GameCore
