/*
 * Records a short game with known pauses and checks the single text that describes it. Time passes
 * through FrameLoop before a step, and the recorder is then handed the records of that step.
 * Reporting is tried with the switch off and then on, with the same recorder.
 */
#include "engine/base/FrameLoop.h"
#include "game/core/Fixture.h"
#include "game/core/report/UserActionRecorder.h"

namespace GameCore {
namespace {

class RecorderTest : public CoreTest {};

TEST_F(RecorderTest, WritesStepsWithTheirTilesAndWaits) {
  std::vector<Tile> tiles;
  for (int i = 0; i < 27; ++i) tiles.push_back({i % 8 * 2, i / 8 * 2, 0, 1001 + i % 7});
  tiles.push_back({0, 8, 0, Stone});
  Start(tiles);
  Player.Props = {{AssetEnum::undo, 1}, {AssetEnum::shuffle, 1}};
  UserActionRecorder recorder;
  const auto tap = [&](int tileNum, double seconds) {
    Engine::FrameLoop::Instance().Step(seconds);
    recorder.OnClickTileFinished(Game().OnClickTile(Num(tileNum)).Actions);
  };
  recorder.ReportUserRecord();
  tap(26, 5);
  tap(27, 18.5);
  Engine::FrameLoop::Instance().Step(3);
  recorder.OnUsePropFinished(AssetEnum::undo, Game().OnPropClick(AssetEnum::undo).Actions);
  tap(28, 150);
  // Shuffle is only announced here, with no records, and not played.
  recorder.OnUsePropFinished(AssetEnum::shuffle, {});
  recorder.ReportUserRecord();
  // Using undo may have sent a report of its own, so only the replay is ruled out.
  EXPECT_TRUE(Reports.Sent.empty() || Reports.Sent.back().first != "user_level_replay");

  Config.Set("user_level_replay_report_switch", true);
  recorder.ReportUserRecord();
  const auto& [name, fields] = Reports.Sent.back();
  EXPECT_EQ(name, "user_level_replay");
  // Waits and tile numbers are hexadecimal: 18.5 seconds become 12, tile 26 becomes 1A. The wait
  // of 150 seconds is held at 78, which is 120. The tap on the stone moved nothing and names no
  // tile. Reporting with the switch off did not discard the steps.
  EXPECT_EQ(fields.At("replay_info"), "5#11A|12#11B|3#21B|78#1|0#11");
  EXPECT_EQ(fields.At("level_template_id"), "t");
}

}  // namespace
}  // namespace GameCore
