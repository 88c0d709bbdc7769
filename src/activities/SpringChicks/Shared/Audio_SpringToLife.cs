namespace Mobbi.SpringToLife;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Sound.PlayOnce"/>: quick little fingers cannot pile them up.
/// </summary>
public static class Audio_SpringToLife
{
    public static class SFX
    {
        public const string
            stl_rocknroll_loop = "mus_stl_rocknroll_loop", stl_springup_level_01_loop = "mus_stl_springup_level_01_loop",
            stl_springup_level_02_loop = "mus_stl_springup_level_02_loop", stl_springup_level_03_loop = "mus_stl_springup_level_03_loop",
            stl_springup_level_04_loop = "mus_stl_springup_level_04_loop", stl_springup_level_05_loop = "mus_stl_springup_level_05_loop",
            rem_brick_click = "sfx_rem_brick_click", rem_brick_drop = "sfx_rem_brick_drop", rem_brick_movement = "sfx_rem_brick_movement",
            rem_brick_un_click = "sfx_rem_brick_un_click", rem_mobbi_sub_item_connect = "sfx_rem_mobbi_sub_item_connect",
            rem_mobbi_door_close = "sfx_rem_mobbi_door_close", rem_mobbi_door_open = "sfx_rem_mobbi_door_open",
            rem_mobbi_item_appear = "sfx_rem_mobbi_item_appear", rem_dispenser_open = "sfx_rem_dispenser_open",
            rem_hoover_oneshot = "sfx_rem_hoover_oneshot", rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click",
            stl_brick_click_ui = "sfx_stl_brick_click_ui", rem_mobbi_drop_character = "sfx_rem_mobbi_drop_character",
            rem_mobbi_footstep = "sfx_rem_mobbi_footstep", rem_mobbi_item_transition = "sfx_rem_mobbi_item_transition",
            rem_jump = "sfx_rem_jump", rem_brick_starlight = "sfx_rem_brick_starlight",
            stl_ambience_springup_spring_loop = "sfx_stl_ambience_springup_spring_loop",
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
            stl_stag_whine = "sfx_stl_stag_whine", stl_stag_whinny = "sfx_stl_stag_whinny",
            stl_bumblebee_ontap = "sfx_stl_bumblebee_ontap", stl_water_splash_small = "sfx_stl_water_splash_small",
            stl_brick_sparkling = "sfx_stl_brick_sparkling", stl_ice_ontap = "sfx_stl_ice_ontap",
            stl_mushroom_spore = "sfx_stl_mushroom_spore", rem_mobbi_nt_general_success_01 = "sfx_rem_mobbi_nt_general_success_01",
            rem_mobbi_nt_general_success_02 = "sfx_rem_mobbi_nt_general_success_02",
            rem_mobbi_global_fireworks_1 = "sfx_rem_mobbi_global_fireworks_1",
            rem_mobbi_global_fireworks_2 = "sfx_rem_mobbi_global_fireworks_2",
            rem_mobbi_harp_gliss_short_01 = "sfx_rem_mobbi_harp_gliss_short_01", rem_mobbi_prompt_01 = "sfx_rem_mobbi_prompt_01",
            rem_mobbi_rainbow_01 = "sfx_rem_mobbi_rainbow_01", rem_mobbi_rainbow_02 = "sfx_rem_mobbi_rainbow_02",
            rem_mobbi_rainbow_03 = "sfx_rem_mobbi_rainbow_03", rem_mobbi_rainbow_04 = "sfx_rem_mobbi_rainbow_04",
            rem_fireworks_mixed = "sfx_rem_fireworks_mixed", rem_kids_cheer = "sfx_rem_kids_cheer",
            stl_springup_flower_01 = "sfx_stl_springup_flower_01", stl_springup_flower_02 = "sfx_stl_springup_flower_02",
            stl_springup_flower_03 = "sfx_stl_springup_flower_03", stl_springup_flower_04 = "sfx_stl_springup_flower_04",
            stl_sticker01 = "sfx_stl_sticker01", stl_sticker02 = "sfx_stl_sticker02",
            stl_sticker_bow_yellow = "sfx_stl_sticker_bow_yellow", stl_sticker_circle_dots = "sfx_stl_sticker_circle_dots",
            stl_sticker_colouredcircle = "sfx_stl_sticker_colouredcircle", stl_sticker_crazyeyes = "sfx_stl_sticker_crazyeyes",
            stl_sticker_heart = "sfx_stl_sticker_heart", stl_sticker_line = "sfx_stl_sticker_line",
            stl_sticker_shape = "sfx_stl_sticker_shape", stl_sticker_stars = "sfx_stl_sticker_stars";
    }

    public static class VO
    {
        public const string
            character_burp = "vo_character_burp", character_celebrate = "vo_character_celebrate",
            character_crowd_yeah_short = "vo_character_crowd_yeah_short", character_effort_common = "vo_character_effort_common",
            character_farts = "vo_character_farts", character_freak_out = "vo_character_freak_out", character_gasp = "vo_character_gasp",
            character_impact = "vo_character_impact", character_laugh = "vo_character_laugh",
            character_laugh_long = "vo_character_laugh_long", character_munch_short = "vo_character_munch_short",
            character_munch_long = "vo_character_munch_long", character_snore = "vo_character_snore",
            character_startled = "vo_character_startled", character_snore_animals = "vo_character_snore_animals",
            character_triumph_short = "vo_character_triumph_short", character_triumph_long = "vo_character_triumph_long",
            character_uh_oh = "vo_character_uh_oh", character_vomit = "vo_character_vomit", character_wave = "vo_character_wave",
            character_weee = "vo_character_weee", character_wooo = "vo_character_wooo", character_yawn = "vo_character_yawn",
            character_yum_yum = "vo_character_yum_yum", character_relief = "vo_character_relief",
            character_idle_whistle = "vo_character_idle_whistle", character_kid_yawn = "vo_character_kid_yawn",
            character_drink_ah = "vo_character_drink_ah", character_drink_gulpping = "vo_character_drink_gulpping",
            character_drink_sip = "vo_character_drink_sip", character_bathroom_dad_needs_to_pee = "vo_character_bathroom_dad_needs_to_pee",
            character_bathroom_mum_needs_to_pee = "vo_character_bathroom_mum_needs_to_pee",
            character_bathroom_kid_needs_to_pee = "vo_character_bathroom_kid_needs_to_pee";
    }
}
