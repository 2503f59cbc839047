# `cmake --build build/checked --target format` lays out every source as .clang-format says; a test finds the others.
find_program(CLANG_FORMAT clang-format-14)
if(CLANG_FORMAT)
  file(GLOB_RECURSE formatted CONFIGURE_DEPENDS
    src/*.cpp src/*.h tests/*.cpp tests/*.h makers/*.cpp makers/*.h bench/*.cpp bench/*.h)
  add_custom_target(format COMMAND ${CLANG_FORMAT} -i ${formatted} VERBATIM)
  add_test(NAME Format.EverySource COMMAND ${CLANG_FORMAT} --dry-run -Werror ${formatted})
endif()
