# Seeded play depends on every float step being rounded alone, in every build.
add_compile_options(-Wall -Wextra -ffp-contract=off)

if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU")
  # GCC 12 reports false positives for these in optimised standard-library code.
  add_compile_options(-Wno-maybe-uninitialized -Wno-restrict -Wno-dangling-pointer -Wno-stringop-overflow
    -Wno-array-bounds -Wno-stringop-overread -Wno-free-nonheap-object)
endif()

if(VELMORA_CHECKED)
  # The checks left out double the time of compiling, and the address sanitizer finds most of what they find.
  add_compile_options(-O1 -g1 -fno-omit-frame-pointer -fsanitize=address,undefined -fno-sanitize-recover=undefined
    -fno-sanitize=null,alignment,vptr,object-size)
  add_link_options(-fsanitize=address,undefined)
  add_compile_options(-Werror)  # here alone: a newer compiler's warning keeps nobody from playing
endif()

find_program(MOLD mold)
if(MOLD)
  add_link_options(-fuse-ld=mold)
endif()

find_program(CCACHE ccache)
if(CCACHE)
  set(ccacheSettings CCACHE_SLOPPINESS=pch_defines,time_macros)  # it keeps what is compiled with precompiled headers
  if(VELMORA_CHECKED)
    # Another checkout finds what was compiled. Sources that are compiled together must do without: their objects would
    # seem to depend on the first checkout's files, and changes would go unnoticed.
    list(APPEND ccacheSettings CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1)
  endif()
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env ${ccacheSettings} ${CCACHE})
endif()
