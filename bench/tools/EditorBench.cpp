// The level editor rebuilds all views of a full board after each move of a tower.

#include <benchmark/benchmark.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "engine/template/ComponentTypes.h"
#include "tools/editor/EditorComponents.h"
#include "tools/editor/board/LevelEditorView.h"
#include "tools/editor/data/DataManager.h"

namespace {

using Tools::DataManager;

Tools::LevelEditorView& OpenFullBoard() {
  Engine::Folders::SetPackage(VELMORA_PACKAGE_FOLDER);
  Engine::RegisterEngineComponents();
  Tools::RegisterEditorComponents();
  Engine::SceneLoader::Register("Bench", [] {});
  Engine::SceneLoader::Load("Bench");
  DataManager::Instance().Init();
  const auto document = DataManager::Instance().CurrentEditorData();
  // The positions repeat after 8 * 9 = 72 tiles, with X from 0 to 14 and Y from 0 to 16. So 300
  // tiles go four times over all of them and a fifth time over the first 12. The ids run from 1001
  // to 1036.
  for (int i = 0; i < 300; ++i) document->AddTileIdToPosition({i % 8 * 2, i / 8 % 9 * 2}, 1001 + i % 36);
  auto* view = Engine::Catalogue::Create("Editor/Board")->Get<Tools::LevelEditorView>();
  view->Init();
  view->LoadEditorData(document);
  return *view;
}

void RebuildBoard(benchmark::State& state) {
  // Static, because the library may call this function several times while it looks for a number
  // of iterations, and the board is to be set up once.
  static Tools::LevelEditorView& view = OpenFullBoard();
  for (auto _ : state) {
    view.ReconstructTileViews();
    // The frame between two rebuilds runs, but is not timed.
    state.PauseTiming();
    Engine::FrameLoop::Instance().Step(1.0 / 60);
    state.ResumeTiming();
  }
}
BENCHMARK(RebuildBoard)->Unit(benchmark::kMillisecond);

}  // namespace
