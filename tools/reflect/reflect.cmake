# reflect(TARGET CODE FLAGS HEADERS...) makes a library of the headers' tables. It brings CODE along, the library that
# they describe. FLAGS are the generator's: --public, --replaceable.
function(reflect target code flags)
  list(LENGTH ARGN count)
  math(EXPR parts "(${count} / 160 + 1) * 8")  # in steps, for another number deals all headers out anew
  set(out ${CMAKE_CURRENT_BINARY_DIR}/tables)
  set(generator ${CMAKE_SOURCE_DIR}/tools/reflect)
  set(sources)
  set(names)
  math(EXPR last "${parts} - 1")
  foreach(i RANGE ${last})
    list(APPEND sources ${out}/${target}${i}.cpp)
    list(APPEND names ${target}${i})
  endforeach()

  list(JOIN ARGN "\n" text)
  file(GENERATE OUTPUT ${out}/${target}-headers.txt CONTENT "${text}")
  add_custom_command(
    OUTPUT ${sources}
    COMMAND /usr/bin/python3 ${generator}/generate.py --name ${target} --out ${out} --parts ${parts} ${flags}
            --headers ${out}/${target}-headers.txt --root ${CMAKE_SOURCE_DIR} --root ${GENERATED}
    DEPENDS ${ARGN} ${generator}/generate.py ${generator}/headers.py ${generator}/cpptypes.py
            ${out}/${target}-headers.txt
    COMMENT "Reflecting ${target}" VERBATIM)

  # Linked to nothing while it is built, so that neither waits for the other.
  add_library(${target} STATIC ${sources})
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
