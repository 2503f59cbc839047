#include <gtest/gtest.h>
#include <stdlib.h>

int main(int count, char** words) {
  setenv("LC_ALL", "C.UTF-8", 1);  // the game speaks the language of the machine, its tests expect English
  testing::InitGoogleTest(&count, words);
  return RUN_ALL_TESTS();
}
