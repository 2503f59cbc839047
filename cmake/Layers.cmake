# The standard library's headers are read once for all layers, those of the tests once for all tests.
function(velmora_read_once name)
  file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/read_once/${name}.cpp CONTENT "")  # touched only once
  add_library(${name} OBJECT ${CMAKE_BINARY_DIR}/read_once/${name}.cpp)
  target_precompile_headers(${name} PRIVATE ${ARGN})
endfunction()
set(standardHeaders <algorithm> <functional> <map> <memory> <optional> <string> <unordered_map> <variant> <vector>)
velmora_read_once(standard_headers ${standardHeaders})
velmora_read_once(test_headers ${standardHeaders} <gtest/gtest.h>)
target_link_libraries(test_headers PRIVATE GTest::gtest)

# velmora_layer(NAME USES layer... LIBRARIES target...)
# Makes the library of the folder that calls it, from all its sources. Its headers are reached as
# "folder/Header.h", and only by the layers above it: each layer has an include folder of its own that
# holds nothing but a link to its sources.
function(velmora_layer name)
  cmake_parse_arguments(LAYER "" "" "USES;LIBRARIES;WITHOUT" ${ARGN})
  file(RELATIVE_PATH folder ${CMAKE_SOURCE_DIR}/src ${CMAKE_CURRENT_SOURCE_DIR})
  file(GLOB_RECURSE sources CONFIGURE_DEPENDS RELATIVE ${CMAKE_CURRENT_SOURCE_DIR} *.cpp *.h)
  foreach(inner ${LAYER_WITHOUT})
    list(FILTER sources EXCLUDE REGEX "^${inner}/")
  endforeach()

  set(door ${CMAKE_BINARY_DIR}/include/${name})
  get_filename_component(parent ${door}/${folder} DIRECTORY)
  file(MAKE_DIRECTORY ${parent})
  file(CREATE_LINK ${CMAKE_CURRENT_SOURCE_DIR} ${door}/${folder} SYMBOLIC)

  add_library(${name} STATIC ${sources})
  set_target_properties(${name} PROPERTIES LINKER_LANGUAGE CXX)
  if(NOT VELMORA_CHECKED)
    # Eight sources are compiled together, in less than half the time. Tests compile each alone, so that missing includes are seen.
    set_target_properties(${name} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 8)
    # GCC takes such a file's own names for a header's.
    target_compile_options(${name} PRIVATE $<$<CXX_COMPILER_ID:GNU>:-Wno-subobject-linkage>)
  endif()
  target_precompile_headers(${name} REUSE_FROM standard_headers)
  target_include_directories(${name} PUBLIC ${door})
  target_link_libraries(${name} PUBLIC ${LAYER_USES} ${LAYER_LIBRARIES} Threads::Threads)
endfunction()

# velmora_test(NAME USES layer...)
# One test program from all sources of the folder that calls it; each of its cases is a test of its own.
function(velmora_test name)
  cmake_parse_arguments(TEST "" "" "USES" ${ARGN})
  file(GLOB sources CONFIGURE_DEPENDS *.cpp)
  add_executable(${name} ${sources})
  target_include_directories(${name} PRIVATE ${CMAKE_SOURCE_DIR}/tests)
  target_link_libraries(${name} PRIVATE ${TEST_USES} test_folders test_main GTest::gmock)
  target_precompile_headers(${name} REUSE_FROM test_headers)
  include(GoogleTest)
  # The last option: the search for leaks may misread what it keeps of a thread's storage, and crash.
  gtest_discover_tests(${name} DISCOVERY_MODE PRE_TEST PROPERTIES TIMEOUT 300 ENVIRONMENT
    "LSAN_OPTIONS=suppressions=\"${CMAKE_SOURCE_DIR}/cmake/leaks.txt\":print_suppressions=0:intercept_tls_get_addr=0")
endfunction()
