# reflect(TARGET SET FLAGS HEADERS...) compiles the tables of the headers into the target, and makes them known to
# every program that links it. FLAGS are the generator's: --public, --replaceable.
function(reflect target set flags)
  list(LENGTH ARGN count)
  math(EXPR parts "(${count} / 160 + 1) * 8")  # in steps, for another number deals all headers out anew
  set(out ${CMAKE_CURRENT_BINARY_DIR}/tables)
  set(generator ${CMAKE_SOURCE_DIR}/tools/reflect)
  set(sources)
  set(names)
  math(EXPR last "${parts} - 1")
  foreach(i RANGE ${last})
    list(APPEND sources ${out}/${set}${i}.cpp)
    list(APPEND names ${set}${i})
  endforeach()

  list(JOIN ARGN "\n" text)
  file(GENERATE OUTPUT ${out}/${set}-headers.txt CONTENT "${text}")
  set(includes "$<TARGET_PROPERTY:${target},INTERFACE_INCLUDE_DIRECTORIES>")
  add_custom_command(
    OUTPUT ${sources}
    COMMAND /usr/bin/python3 ${generator}/generate.py --name ${set} --out ${out} --parts ${parts} ${flags}
            --headers ${out}/${set}-headers.txt --root ${CMAKE_SOURCE_DIR} --root ${GENERATED}
            -- "$<$<BOOL:${includes}>:-I$<JOIN:${includes},;-I>>"
    DEPENDS ${ARGN} ${generator}/generate.py ${generator}/headers.py ${generator}/cpptypes.py
            ${out}/${set}-headers.txt
    COMMENT "Reflecting ${set}" COMMAND_EXPAND_LISTS VERBATIM)
  # The tables reach private members too. They are glue, not worth the optimizer's time.
  set_source_files_properties(${sources} PROPERTIES COMPILE_OPTIONS
                              "-fno-access-control;-w;$<$<CONFIG:Release>:-O1>")
  target_sources(${target} PRIVATE ${sources})

  list(JOIN names ", " declared)
  list(JOIN names ", &" listed)
  file(CONFIGURE OUTPUT ${out}/${set}-index.cpp @ONLY CONTENT
       "#include \"engine/reflect/Tables.hpp\"

namespace reflect {
extern const Chunk @declared@;
static const Registration @set@{&@listed@};
}  // namespace reflect
")
  get_target_property(kind ${target} TYPE)
  if(kind STREQUAL EXECUTABLE)
    target_sources(${target} PRIVATE ${out}/${set}-index.cpp)
  else()
    target_sources(${target} INTERFACE ${out}/${set}-index.cpp)
  endif()
endfunction()
