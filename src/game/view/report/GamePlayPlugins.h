#pragma once

#include <memory>
#include <vector>

#include "game/view/api/IGamePlay.h"

namespace GameView {

// Hands the moments of a level's parts on to all who want to hear them, in the order in which they came. The first one
// reports them.
class GamePlayPlugins : public IGamePlay {
 public:
  GamePlayPlugins();
  void Add(std::unique_ptr<IGamePlay> plugin) { _plugins.push_back(std::move(plugin)); }

  void OnEnter() override { Tell(&IGamePlay::OnEnter); }
  void OnFirstClick() override { Tell(&IGamePlay::OnFirstClick); }
  void OnWillExit() override { Tell(&IGamePlay::OnWillExit); }
  void OnHighPressure(bool haveSolution) override { Tell(&IGamePlay::OnHighPressure, haveSolution); }
  void OnBagFull() override { Tell(&IGamePlay::OnBagFull); }
  void ToBackground() override { Tell(&IGamePlay::ToBackground); }
  void ToForeground() override { Tell(&IGamePlay::ToForeground); }

 private:
  template <class Moment, class... Details>
  void Tell(Moment moment, Details... details) {
    for (const auto& plugin : _plugins) (plugin.get()->*moment)(details...);
  }

  std::vector<std::unique_ptr<IGamePlay>> _plugins;
};

}  // namespace GameView
