namespace Mobbi.SpringToLife;

/// <summary>Names of all sounds in the spring play set.</summary>
public static class Audio_SpringToLife
{
    public abstract class SFX : BrickSounds
    {
        public const string stl_rocknroll_loop = "mus_stl_rocknroll_loop";
        public const string stl_springup_level_01_loop = "mus_stl_springup_level_01_loop";
        public const string stl_springup_level_02_loop = "mus_stl_springup_level_02_loop";
        public const string stl_springup_level_03_loop = "mus_stl_springup_level_03_loop";
        public const string stl_springup_level_04_loop = "mus_stl_springup_level_04_loop";
        public const string stl_springup_level_05_loop = "mus_stl_springup_level_05_loop";
        public const string rem_dispenser_open = "sfx_rem_dispenser_open";
        public const string rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click";
        public const string stl_brick_click_ui = "sfx_stl_brick_click_ui";
        public const string stl_ambience_springup_spring_loop = "sfx_stl_ambience_springup_spring_loop";
        public const string stl_ambience_springup_winter_loop = "sfx_stl_ambience_springup_winter_loop";
        public const string stl_ambience_rocknroll_loop = "sfx_stl_ambience_rocknroll_loop";
        public const string stl_bee_flying_main_loop = "sfx_stl_bee_flying_main_loop";
        public const string stl_bee_flying_hover_loop = "sfx_stl_bee_flying_hover_loop";
        public const string stl_rocknroll_whirlwind_loop = "sfx_stl_rocknroll_whirlwind_loop";
        public const string stl_rocknroll_wind_howling_loop = "sfx_stl_rocknroll_wind_howling_loop";
        public const string stl_rocknrolll_egg_falling = "sfx_stl_rocknrolll_egg_falling";
        public const string stl_rocknrolll_leaves_impact = "sfx_stl_rocknrolll_leaves_impact";
        public const string stl_rocknrolll_leaves_rustle = "sfx_stl_rocknrolll_leaves_rustle";
        public const string stl_rocknrolll_wood_creak_misc = "sfx_stl_rocknrolll_wood_creak_misc";
        public const string stl_chick_chirping = "sfx_stl_chick_chirping";
        public const string stl_brick_egg_crack = "sfx_stl_brick_egg_crack";
        public const string stl_brick_egg_ontap = "sfx_stl_brick_egg_ontap";
        public const string stl_brick_moon = "sfx_stl_brick_moon";
        public const string stl_brick_sun = "sfx_stl_brick_sun";
        public const string stl_cloud_transition = "sfx_stl_cloud_transition";
        public const string stl_stag_whine = "sfx_stl_stag_whine";
        public const string stl_stag_whinny = "sfx_stl_stag_whinny";
        public const string stl_bumblebee_ontap = "sfx_stl_bumblebee_ontap";
        public const string stl_water_splash_small = "sfx_stl_water_splash_small";
        public const string stl_brick_sparkling = "sfx_stl_brick_sparkling";
        public const string stl_ice_ontap = "sfx_stl_ice_ontap";
        public const string stl_mushroom_spore = "sfx_stl_mushroom_spore";
        public const string stl_springup_flower_01 = "sfx_stl_springup_flower_01";
        public const string stl_springup_flower_02 = "sfx_stl_springup_flower_02";
        public const string stl_springup_flower_03 = "sfx_stl_springup_flower_03";
        public const string stl_springup_flower_04 = "sfx_stl_springup_flower_04";
        public const string stl_sticker01 = "sfx_stl_sticker01";
        public const string stl_sticker02 = "sfx_stl_sticker02";
        public const string stl_sticker_bow_yellow = "sfx_stl_sticker_bow_yellow";
        public const string stl_sticker_circle_dots = "sfx_stl_sticker_circle_dots";
        public const string stl_sticker_colouredcircle = "sfx_stl_sticker_colouredcircle";
        public const string stl_sticker_crazyeyes = "sfx_stl_sticker_crazyeyes";
        public const string stl_sticker_heart = "sfx_stl_sticker_heart";
        public const string stl_sticker_line = "sfx_stl_sticker_line";
        public const string stl_sticker_shape = "sfx_stl_sticker_shape";
        public const string stl_sticker_stars = "sfx_stl_sticker_stars";
    }

    public abstract class VO : CharacterVoices;
}
