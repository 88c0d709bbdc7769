namespace Mobbi.SpringToLife;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Sound.PlayIfIdle"/>: quick little fingers cannot pile them up.
/// </summary>
public static class Audio_SpringToLife
{
    public abstract class SFX : BrickSounds
    {
        public const string
            stl_rocknroll_loop = "mus_stl_rocknroll_loop", stl_springup_level_01_loop = "mus_stl_springup_level_01_loop",
            stl_springup_level_02_loop = "mus_stl_springup_level_02_loop", stl_springup_level_03_loop = "mus_stl_springup_level_03_loop",
            stl_springup_level_04_loop = "mus_stl_springup_level_04_loop", stl_springup_level_05_loop = "mus_stl_springup_level_05_loop",
            rem_dispenser_open = "sfx_rem_dispenser_open", rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click",
            stl_brick_click_ui = "sfx_stl_brick_click_ui", stl_ambience_springup_spring_loop = "sfx_stl_ambience_springup_spring_loop",
            stl_ambience_springup_winter_loop = "sfx_stl_ambience_springup_winter_loop",
            stl_ambience_rocknroll_loop = "sfx_stl_ambience_rocknroll_loop", stl_bee_flying_main_loop = "sfx_stl_bee_flying_main_loop",
            stl_bee_flying_hover_loop = "sfx_stl_bee_flying_hover_loop", stl_rocknroll_whirlwind_loop = "sfx_stl_rocknroll_whirlwind_loop",
            stl_rocknroll_wind_howling_loop = "sfx_stl_rocknroll_wind_howling_loop",
            stl_rocknrolll_egg_falling = "sfx_stl_rocknrolll_egg_falling",
            stl_rocknrolll_leaves_impact = "sfx_stl_rocknrolll_leaves_impact",
            stl_rocknrolll_leaves_rustle = "sfx_stl_rocknrolll_leaves_rustle",
            stl_rocknrolll_wood_creak_misc = "sfx_stl_rocknrolll_wood_creak_misc", stl_chick_chirping = "sfx_stl_chick_chirping",
            stl_brick_egg_crack = "sfx_stl_brick_egg_crack", stl_brick_egg_ontap = "sfx_stl_brick_egg_ontap",
            stl_brick_moon = "sfx_stl_brick_moon", stl_brick_sun = "sfx_stl_brick_sun", stl_cloud_transition = "sfx_stl_cloud_transition",
            stl_stag_whine = "sfx_stl_stag_whine", stl_stag_whinny = "sfx_stl_stag_whinny", stl_bumblebee_ontap = "sfx_stl_bumblebee_ontap",
            stl_water_splash_small = "sfx_stl_water_splash_small", stl_brick_sparkling = "sfx_stl_brick_sparkling",
            stl_ice_ontap = "sfx_stl_ice_ontap", stl_mushroom_spore = "sfx_stl_mushroom_spore",
            stl_springup_flower_01 = "sfx_stl_springup_flower_01", stl_springup_flower_02 = "sfx_stl_springup_flower_02",
            stl_springup_flower_03 = "sfx_stl_springup_flower_03", stl_springup_flower_04 = "sfx_stl_springup_flower_04",
            stl_sticker01 = "sfx_stl_sticker01", stl_sticker02 = "sfx_stl_sticker02", stl_sticker_bow_yellow = "sfx_stl_sticker_bow_yellow",
            stl_sticker_circle_dots = "sfx_stl_sticker_circle_dots", stl_sticker_colouredcircle = "sfx_stl_sticker_colouredcircle",
            stl_sticker_crazyeyes = "sfx_stl_sticker_crazyeyes", stl_sticker_heart = "sfx_stl_sticker_heart",
            stl_sticker_line = "sfx_stl_sticker_line", stl_sticker_shape = "sfx_stl_sticker_shape",
            stl_sticker_stars = "sfx_stl_sticker_stars";
    }

    public abstract class VO : CharacterVoices;
}
