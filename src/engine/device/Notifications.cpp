/*
 * Plans messages in memory, mirrors them to a file and shows those that fall due while the game
 * runs. Start comes first: it replaces the list with the file's and sets the moment from which
 * ShowDue counts. Changes go through WriteSoon, which gathers them into one posted write.
 */
#include "engine/device/Notifications.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/MainThread.h"
#include "engine/device/AppEvents.h"
#include "engine/device/DesktopHelper.h"

namespace Engine {

namespace {

std::filesystem::path ScheduleFile() { return Folders::Persistent() / "notifications.json"; }

std::vector<LocalNotification> ReadSchedule() {
  std::vector<LocalNotification> read;
  const auto text = Files::ReadText(ScheduleFile());
  if (!text) return read;
  Guarded("the planned notifications", [&] {
    const Value list = Json::Parse(*text);
    for (const Value& each : list.AsList()) ReadInto(each, read.emplace_back());
  });
  return read;
}

}  // namespace

void Notifications::Start(const std::string&, const std::string&, const std::string&, Action ready) {
  _scheduled = ReadSchedule();
  // Without an opened id the optional is empty and equals no number, so nothing is found.
  const auto opened = std::ranges::find_if(_scheduled, [&](const auto& each) { return each.Id == _openedId; });
  if (opened != _scheduled.end()) _opened = *opened;
  _shownUntil = Clock::Current().UtcMilliseconds();
  // What fell due while the game was closed is past. A tapped one goes, so that it counts once.
  const auto isPast = [&](const auto& each) { return each.DeliveryTime <= _shownUntil || each.Id == _openedId; };
  if (std::erase_if(_scheduled, isPast) > 0) WriteSoon();
  if (ready) MainThread::Post(std::move(ready));
}

void Notifications::Schedule(const LocalNotification& notification) {
  // Keeps each id at most once in the list.
  Cancel(notification.Id);
  _scheduled.push_back(notification);
  WriteSoon();
}

void Notifications::Cancel(int id) {
  if (std::erase_if(_scheduled, [id](const auto& each) { return each.Id == id; }) > 0) WriteSoon();
}

void Notifications::CancelAll() {
  _scheduled.clear();
  WriteSoon();
}

void Notifications::ShowDue() {
  // Moves on even when nothing may be shown, so what fell due in front of the player is not made
  // up for later.
  const int64_t before = std::exchange(_shownUntil, Clock::Current().UtcMilliseconds());
  const AppEvents& app = AppEvents::Instance();
  if (app.IsVisible() && app.HasFocus()) return;  // whoever plays need not be called
  for (const LocalNotification& each : _scheduled) {
    // Each call covers the time after the last one up to now: with 1000 before and 1500 now, a
    // message for 1500 is shown and one for 1000 is not. So none comes twice, though shown ones
    // stay in the list.
    if (each.DeliveryTime <= before || each.DeliveryTime > _shownUntil) continue;
    // The "--" ends the options, so a title that begins with a dash is still taken as text.
    DesktopHelper::Run({"notify-send", "--app-name=Velmora", "--", each.Title, each.Body});
  }
}

void Notifications::WriteSoon() {
  if (std::exchange(_isWriting, true)) return;
  MainThread::Post([write = Bind(this, [this] {
                      // Lowered before the list is read, so that a later change posts a new write.
                      // The list is read only now and holds all changes made since the post.
                      _isWriting = false;
                      Value::List list;
                      for (const auto& each : _scheduled) list.push_back(Describe(each));
                      if (!Files::WriteSafely(ScheduleFile(), Json::Write(list, 2))) {
                        Log::Warn("The planned notifications cannot be kept");
                      }
                    })] { write(); });
}

}  // namespace Engine
