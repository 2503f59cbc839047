#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

#include "engine/base/SharedHeap.h"
#include "engine/draw/DecodedTexture.h"
#include "engine/draw/Graphics.h"

using namespace Engine;

namespace {

std::string Background() {
  Pixels pixels = Pixels::Filled(1712, 2048, 0x4C79E0FF);
  for (int y = 0; y < pixels.Height; ++y) {
    for (int x = 0; x < pixels.Width; ++x) pixels.At(x, y)[1] = static_cast<uint8_t>((x ^ y) / 8);
  }
  return PictureFile::WritePng(pixels);
}

// Beside the main thread.
void DecodeBackground(benchmark::State& state) {
  const std::string png = Background();
  for (auto _ : state) benchmark::DoNotOptimize(DecodedTexture::FromBytes(png, "background"));
}
BENCHMARK(DecodeBackground)->Unit(benchmark::kMillisecond);

// On the main thread, a step in each frame. slowest: of them, in milliseconds; a driver without a graphics chip makes
// room for the whole picture in the first one.
void HandOverBackground(benchmark::State& state) {
  ShareHeap();  // as the game does
  Graphics::Instance().OpenOffScreen();
  const std::string png = Background();
  double slowest = 0;
  int steps = 0;
  for (auto _ : state) {
    state.PauseTiming();
    const auto texture = DecodedTexture::FromBytes(png, "background");
    state.ResumeTiming();
    size_t done = 1;
    for (steps = 0; done > 0; ++steps) {
      const auto begin = std::chrono::steady_clock::now();
      done = texture->HandOver(static_cast<size_t>(state.range(0)) << 20);
      const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - begin;
      slowest = std::max(slowest, taken.count());
    }
  }
  state.counters["slowest"] = slowest;
  state.counters["steps"] = steps;
}
BENCHMARK(HandOverBackground)
    ->ArgName("megabytes")
    ->Arg(1)
    ->Arg(2)
    ->Arg(4)
    ->Iterations(10)
    ->Unit(benchmark::kMillisecond);

}  // namespace
