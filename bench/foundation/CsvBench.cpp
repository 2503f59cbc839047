/*
 * Times the parsing of CSV text into typed rows. The table is built in memory before the loop, so
 * no disk access is counted, and Row's Describe binds each column name to the member it fills.
 */
#include <benchmark/benchmark.h>

#include "engine/base/Describe.h"
#include "foundation/data/CSVUtils.h"

namespace Foundation {
namespace {

struct Row {
  int Id = 0, Level = 0, Count = 0, Price = 0;
  std::string Name, Picture, Note;
  float Chance = 0, Scale = 0;
  bool IsOpen = false;

  static void Describe(Engine::TypeBuilder<Row>& type) {
    // The key column holds 0 to 9999, so no key repeats.
    type.Member("id", &Row::Id).Key();
    type.Member("level", &Row::Level);
    type.Member("count", &Row::Count);
    type.Member("price", &Row::Price);
    type.Member("name", &Row::Name);
    type.Member("picture", &Row::Picture);
    type.Member("note", &Row::Note);
    type.Member("chance", &Row::Chance);
    type.Member("scale", &Row::Scale);
    type.Member("is_open", &Row::IsOpen);
  }
};

void ParseTenThousandRows(benchmark::State& state) {
  std::string table = "id,level,count,price,name,picture,note,chance,scale,is_open\n";
  for (int i = 0; i < 10'000; ++i) {
    const std::string number = std::to_string(i);
    // The values must keep the order of the header. Row 7 begins 7,12,3,7,tile_7, and no text
    // holds a comma, so none needs quotes.
    table += number + ",12,3," + number + ",tile_" + number + ",atlas/pictures/tile_" + number +
             ",a longer note about this tile,0.25,1.5,true\n";
  }
  for (auto _ : state) benchmark::DoNotOptimize(CSVUtils::ModelListWithContent<Row>(table, 1));
}
BENCHMARK(ParseTenThousandRows)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Foundation
