# reflect(TARGET CODE FLAGS HEADERS...) makes a library of the headers' tables. It brings CODE along, the library that
# they describe. FLAGS are the generator's: --public, --replaceable.
function(reflect target code flags)
  set(out ${CMAKE_CURRENT_BINARY_DIR}/tables)
  set(generator ${CMAKE_SOURCE_DIR}/tools/reflect)
  list(JOIN ARGN "\n" text)
  file(CONFIGURE OUTPUT ${out}/${target}-headers.txt CONTENT "${text}" @ONLY)
  execute_process(COMMAND /usr/bin/python3 ${generator}/parts.py ${target} ${out}/${target}-headers.txt
                          ${CMAKE_SOURCE_DIR} ${GENERATED}
                  OUTPUT_VARIABLE names COMMAND_ERROR_IS_FATAL ANY)
  set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${generator}/parts.py)
  set(sources ${names})
  list(TRANSFORM sources REPLACE "(.+)" "${out}/\\1.cpp")

  add_custom_command(
    OUTPUT ${sources}
    COMMAND /usr/bin/python3 ${generator}/generate.py --name ${target} --out ${out} ${flags}
            --headers ${out}/${target}-headers.txt --root ${CMAKE_SOURCE_DIR} --root ${GENERATED}
    DEPENDS ${ARGN} ${generator}/generate.py ${generator}/headers.py ${generator}/cpptypes.py ${generator}/parts.py
            ${out}/${target}-headers.txt
    COMMENT "Reflecting ${target}" VERBATIM)

  # Linked to nothing while it is built, so that neither waits for the other.
  add_library(${target} STATIC ${sources})
  set_target_properties(${target} PROPERTIES UNITY_BUILD OFF)
  target_include_directories(${target} PRIVATE ${GENERATED})
  target_link_libraries(${target} PRIVATE flags INTERFACE ${code})
  # The tables reach private members too. They are glue, not worth the optimizer's time.
  target_compile_options(${target} PRIVATE -fno-access-control -w $<$<CONFIG:Release>:-O1>)

  list(JOIN names ", " declared)
  list(JOIN names ", &" listed)
  file(CONFIGURE OUTPUT ${out}/${target}-index.cpp @ONLY CONTENT
       "#include \"engine/reflect/Tables.hpp\"

namespace reflect {
extern const Chunk @declared@;
static const Registration @target@{&@listed@};
}  // namespace reflect
")
  target_sources(${target} INTERFACE ${out}/${target}-index.cpp)
endfunction()
