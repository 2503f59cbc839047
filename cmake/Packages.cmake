find_package(PkgConfig REQUIRED)
find_package(Threads REQUIRED)
find_package(GTest REQUIRED)

# Makes PkgConfig::NAME without the macros that packages ask for. C++ has them anyway, and precompiled headers would not fit
# files that define them.
function(velmora_package name)
  pkg_check_modules(${name} REQUIRED IMPORTED_TARGET ${ARGN})
  set_target_properties(PkgConfig::${name} PROPERTIES INTERFACE_COMPILE_OPTIONS "")
endfunction()

velmora_package(SDL2 sdl2 SDL2_mixer)
velmora_package(MP3 libmpg123)
velmora_package(GLES glesv2 egl)
velmora_package(FONTS freetype2 harfbuzz)
velmora_package(PNG libpng)
velmora_package(JPEG libturbojpeg)
velmora_package(BREAKS libunibreak libthai)
velmora_package(RSVG librsvg-2.0)
velmora_package(CURL libcurl)
velmora_package(CRYPTO libcrypto)
velmora_package(SQLITE sqlite3)
velmora_package(ZIP libzip)
velmora_package(PROTOBUF protobuf-lite)
