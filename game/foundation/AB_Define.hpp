/*
 * Gives every bundle a fixed name and holds two static values that loaders share. The names are
 * plain strings that callers hand to AssetBundleMgr, which uses them as keys for its loaders and
 * for lookups in the manifest. The shared values are inline, so all sources that include this
 * header see the same flag and the same map.
 */
#pragma once
#include <map>
#include <memory>
#include <string>

namespace Engine {
// Declaring the class is enough for a map of shared pointers, and spares the many users of the
// names the bundle's own header.
class Bundle;
}

namespace AssetBundleFW {

/// The bundles' names, and what all bundle loaders share.
class AB_Define {
 public:
  /// True while a bundle is being fetched. Forms that need its assets wait, frame by frame.
  inline static bool AssetBundleIsLoading = false;
  /// Every bundle fetched so far, by the address it came from; none where the fetch failed.
  inline static std::map<std::string, std::shared_ptr<Engine::Bundle>> dicAssetBundle;

  static constexpr const char* AB_RESOURCES_FOLDER = "AB_Resources";
  // The name of an asset, not of a bundle: ABManifestLoader asks the loaded manifest bundle for
  // it.
  static constexpr const char* ASSET_BUNDLE_MANIFEST = "AssetBundleManifest";

  // From here on each value is a folder and a file, such as "configurejson" and
  // "configurejson.ab". AssetBundleMgr compares its keys letter by letter, so a second spelling of
  // the same bundle would get a loader of its own.
  static constexpr const char* AB_CONFIG_JSON = "configurejson/configurejson.ab";
  static constexpr const char* AB_LUA_FILES = "luafiles/luafiles.ab";
  static constexpr const char* AB_PROTOBUF_FILES = "protobufs/protobufs.ab";
  static constexpr const char* AB_FONT = "fonts/fonts.ab";
  // AudioManager takes its clips from here, and asks GetLoadError for this name first to learn
  // whether the sounds are in.
  static constexpr const char* AB_AUDIOS = "audios/audios.ab";
  static constexpr const char* AB_TEXTURES_BACKGROUND = "textures/background.ab";
  static constexpr const char* AB_TEXTURES_COMMON = "textures/common.ab";
  static constexpr const char* AB_TEXTURES_ICON = "textures/icon.ab";
  static constexpr const char* AB_TEXTURES_FURNITURE = "textures/furniture.ab";
  // Names and values don't follow one pattern: here the underscore is dropped in "cardori", while
  // the next one keeps it in "q_role". Copy the value from the bundle, don't derive it from the
  // constant.
  static constexpr const char* AB_TEXTURES_CARD_ORI = "textures/cardori.ab";
  static constexpr const char* AB_TEXTURES_Q_ROLE = "textures/q_role.ab";
  static constexpr const char* AB_TEXTURES_COMBAT = "textures/combat.ab";
  static constexpr const char* AB_TEXTURES_UI = "textures/ui.ab";
  static constexpr const char* AB_TEXTURES_ART_WORD = "textures/artword.ab";
  static constexpr const char* AB_PREFABS_COMMON = "prefabs/common.ab";
  static constexpr const char* AB_PREFABS_CUSTOMER = "prefabs/customer.ab";
  static constexpr const char* AB_PREFABS_FOOD = "prefabs/food.ab";
  static constexpr const char* AB_PREFABS_WORKTOP = "prefabs/worktop.ab";
  // AB_PRE_ and AB_PREFABS_ both point into the "prefabs" folder; the two prefixes make no
  // difference to loading.
  static constexpr const char* AB_PRE_Q_ROLE_ANI = "prefabs/q_roleani.ab";
  static constexpr const char* AB_PRE_EXPLORE = "prefabs/explore.ab";
  static constexpr const char* AB_PREFABS_RANK = "prefabs/rank.ab";
  static constexpr const char* AB_PREFABS_MAIL = "prefabs/mail.ab";
  static constexpr const char* AB_PREFABS_ITEM = "prefabs/item.ab";
  static constexpr const char* AB_PREFABS_CHILD = "prefabs/child.ab";
  static constexpr const char* AB_PRE_ADVENTURE = "prefabs/adventure.ab";
  static constexpr const char* AB_PRE_PARTICLE_EFFECT = "prefabs/particleeffect.ab";
  static constexpr const char* AB_PRE_EXHIBITION = "prefabs/exhibition.ab";
  static constexpr const char* AB_PREFABS_STORY = "prefabs/story.ab";
  static constexpr const char* AB_PREFABS_ARENA = "prefabs/arena.ab";
  static constexpr const char* AB_PRE_TALENT_TREE = "prefabs/talenttree.ab";
  static constexpr const char* AB_PREFABS_DUNGEON = "prefabs/dungeon.ab";
  static constexpr const char* AB_PREFABS_SKILL = "prefabs/skill.ab";
  static constexpr const char* AB_PRE_WORLD_CHAT = "prefabs/worldchat.ab";
  static constexpr const char* AB_PRE_SYSTEM = "prefabs/system.ab";
  static constexpr const char* AB_PRE_SIGN = "prefabs/sign.ab";
  static constexpr const char* AB_PRE_MAP_PROP = "prefabs/map_prop.ab";
  static constexpr const char* AB_PREFABS_TASK = "prefabs/task.ab";
  static constexpr const char* AB_PREFABS_EQUIP = "prefabs/equip.ab";
  static constexpr const char* AB_PRE_BACKPACK_SYSTEM = "prefabs/backpacksystem.ab";
  static constexpr const char* AB_PRE_SHOP = "prefabs/shop.ab";
  static constexpr const char* AB_PRE_LOTTERY_SYSTEM = "prefabs/lotterysystem.ab";
  static constexpr const char* AB_PRE_RECHARGE = "prefabs/recharge.ab";
  static constexpr const char* AB_PRE_MAIN = "prefabs/main.ab";
  // Lies among the prefabs too, though its name has no prefix that says so.
  static constexpr const char* AB_PAY_ACTIVITY = "prefabs/payactivity.ab";
  static constexpr const char* AB_PRE_FUND = "prefabs/fund.ab";
  static constexpr const char* AB_PRE_MANAGE = "prefabs/manage.ab";
  static constexpr const char* AB_PRE_PARTNER = "prefabs/partner.ab";
  static constexpr const char* AB_PRE_SEVEN_DAY_LOGIN = "prefabs/sevendaylogin.ab";
  // The value has no part for the UIFORM in the name.
  static constexpr const char* AB_PRE_FIRST_CHARGE_UIFORM = "prefabs/firstcharge.ab";
  static constexpr const char* AB_PRE_FURNITURE = "prefabs/furniture.ab";
  static constexpr const char* AB_PRE_GUIDE = "prefabs/guide.ab";
  static constexpr const char* AB_PRE_CHAPTER = "prefabs/chapter.ab";
  static constexpr const char* AB_PRE_BUILDING = "prefabs/building.ab";
};

}  // namespace AssetBundleFW
