# Classes that stand in for the game's in the tests of scripts.
file(GLOB sample CONFIGURE_DEPENDS script/sample/*.?pp)
target_sources(script_tests PRIVATE ${sample})
list(FILTER sample INCLUDE REGEX hpp$)
reflect(sampleTables engine "--replaceable;${BESIDE_ENGINE}" ${sample})
target_link_libraries(script_tests PRIVATE sampleTables)
