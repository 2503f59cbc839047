/*
 * Holds the details of an ad event and the envelope that carries them. Chance, request and live
 * details extend a common base, and the reward details extend the live ones. The envelope keeps
 * its details as a general value, so one type can carry whichever of them fits the event.
 */
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Describe.h"

namespace Ads {

// What an ad event says beyond its common fields.
struct Event_Meta {
  // Unset is distinct from an empty text, here and for Id.
  std::optional<std::string> Vendor;
  std::optional<std::string> Id;
  float Ecpm = 0;

  static void Describe(Engine::TypeBuilder<Event_Meta>& type);
};

struct AdChanceEventMeta : Event_Meta {
  std::string AdChanceName;
  std::string AdFormat;
  int64_t StartTime = 0;

  static void Describe(Engine::TypeBuilder<AdChanceEventMeta>& type);
};

struct AdRequestItem {
  std::string Vendor;
  std::string AdFormat;
  std::string Id;
  // One item holds one load: its outcome as text, and the times at which it began and ended.
  std::string LoadResult;
  int64_t StartTime = 0;
  int64_t EndTime = 0;

  static void Describe(Engine::TypeBuilder<AdRequestItem>& type);
};

struct AdRequestEventMeta : Event_Meta {
  std::vector<AdRequestItem> RequestList;

  static void Describe(Engine::TypeBuilder<AdRequestEventMeta>& type);
};

// Of an advert on the screen.
struct AdLiveEventMeta : Event_Meta {
  std::string AdChanceName;
  std::string AdFormat;
  int64_t Duration = 0;

  static void Describe(Engine::TypeBuilder<AdLiveEventMeta>& type);
};

struct AdRewardEventMeta : AdLiveEventMeta {
  bool AdFinish = false;

  static void Describe(Engine::TypeBuilder<AdRewardEventMeta>& type);
};

// One ad event on its way out.
struct GEReportData {
  int64_t EventTime = 0;
  std::string EventName;
  int64_t EventType = 0;
  std::string RequestId = {};
  std::string PlacementName;
  std::optional<std::string> PlacementTagId = {};
  // A general value, since the structs above share no virtual base through which they could be
  // held.
  Engine::Value EventMeta;
};

}  // namespace Ads
