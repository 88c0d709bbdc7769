namespace Mobbi.RacingCars;

/// <summary>All sounds of the play set by name, and the ways in which its pieces play them: no name twice at the same time.</summary>
public static class Audio_RacingCars
{
    /// <summary>Not while that name is playing anywhere.</summary>
    public static void PlaySound(string id) => Sound.PlayOnce(id);

    public static void StopSound(string id) => Sound.Stop(id);

    public static void FadeOutSound(string id, float seconds) => Sound.FadeOut(id, seconds);

    /// <inheritdoc cref="PlaySound"/>
    public static void PlaySoundOnTransform(string id, Transform at) => Sound.PlayOnce(id, at);

    public static void StopSoundOnTransform(string id, Transform at) => Sound.Stop(id, at);

    public static void FadeOutSoundOnTransform(string id, Transform at, float seconds) => Sound.FadeOut(id, seconds, at);

    public static class SFX
    {
        public const string
            rem_brick_click = "sfx_rem_brick_click", rem_brick_drop = "sfx_rem_brick_drop",
            rem_brick_movement = "sfx_rem_brick_movement", rem_brick_un_click = "sfx_rem_brick_un_click",
            rem_mobbi_sub_item_connect = "sfx_rem_mobbi_sub_item_connect", rem_mobbi_door_close = "sfx_rem_mobbi_door_close",
            rem_mobbi_door_open = "sfx_rem_mobbi_door_open", rem_mobbi_item_appear = "sfx_rem_mobbi_item_appear",
            rem_dispenser_open = "sfx_rem_dispenser_open", rem_hoover_oneshot = "sfx_rem_hoover_oneshot",
            rem_brick_dispenser_click = "sfx_rem_brick_dispenser_click", rem_mobbi_drop_character = "sfx_rem_mobbi_drop_character",
            rem_mobbi_footstep = "sfx_rem_mobbi_footstep", rem_mobbi_item_transition = "sfx_rem_mobbi_item_transition",
            rem_jump = "sfx_rem_jump", rem_brick_starlight = "sfx_rem_brick_starlight",
            rcrs_car_engine_loop = "sfx_rcrs_car_engine_loop", rcrs_car_engine_start_01 = "sfx_rcrs_car_engine_start_01",
            rcrs_car_faststart = "sfx_rcrs_car_faststart", rcrs_car_jump = "sfx_rcrs_car_jump",
            rcrs_car_landing = "sfx_rcrs_car_landing", rcrs_driving_boost = "sfx_rcrs_driving_boost",
            rcrs_traffic_light_red = "sfx_rcrs_traffic_light_red", rcrs_traffic_light_green = "sfx_rcrs_traffic_light_green",
            rcrs_car_engine_directionboost = "sfx_rcrs_car_engine_directionboost",
            rcrs_ambience_grandprix_loop = "sfx_rcrs_ambience_grandprix_loop", rcrs_radio_static = "sfx_rcrs_radio_static",
            rcrs_balloon_inflate = "sfx_rcrs_balloon_inflate", rcrs_balloon_on_tap = "sfx_rcrs_balloon_on_tap",
            rcrs_balloon_pop = "sfx_rcrs_balloon_pop", rcrs_balloon_spin = "sfx_rcrs_balloon_spin",
            rcrs_car_puddle_splash = "sfx_rcrs_car_puddle_splash", rcrs_car_skid = "sfx_rcrs_car_skid",
            rcrs_car_drive_in = "sfx_rcrs_car_drive_in", rcrs_brick_toolbox = "sfx_rcrs_brick_toolbox",
            rcrs_car_parts_change = "sfx_rcrs_car_parts_change", rcrs_driver_change = "sfx_rcrs_driver_change",
            rcrs_spanner_pickup = "sfx_rcrs_spanner_pickup", rcrs_spanner_use_long = "sfx_rcrs_spanner_use_long",
            rcrs_spanner_use_short = "sfx_rcrs_spanner_use_short", rcrs_car_passby = "sfx_rcrs_car_passby",
            rcrs_car_passby_fast = "sfx_rcrs_car_passby_fast", rcrs_car_spin_skid = "sfx_rcrs_car_spin_skid",
            rcrs_tires_flying_layer02 = "sfx_rcrs_tires_flying_layer02", rcrs_tires_flying = "sfx_rcrs_tires_flying",
            rcrs_traffic_cone_hit = "sfx_rcrs_traffic_cone_hit", rcrs_boing = "sfx_rcrs_boing",
            rcrs_grandprix_intro_loop = "mus_rcrs_grandprix_intro_loop", rcrs_grandprix_main_loop = "mus_rcrs_grandprix_main_loop",
            rcrs_boombox_disco = "mus_rcrs_boombox_disco", rcrs_trophytime_celebration_sting = "mus_rcrs_trophytime_celebration_sting",
            rem_mobbi_nt_general_success_01 = "sfx_rem_mobbi_nt_general_success_01",
            rem_mobbi_nt_general_success_02 = "sfx_rem_mobbi_nt_general_success_02",
            rem_mobbi_global_fireworks_1 = "sfx_rem_mobbi_global_fireworks_1",
            rem_mobbi_global_fireworks_2 = "sfx_rem_mobbi_global_fireworks_2",
            rem_mobbi_harp_gliss_short_01 = "sfx_rem_mobbi_harp_gliss_short_01", rem_mobbi_prompt_01 = "sfx_rem_mobbi_prompt_01",
            rem_mobbi_rainbow_01 = "sfx_rem_mobbi_rainbow_01", rem_mobbi_rainbow_02 = "sfx_rem_mobbi_rainbow_02",
            rem_mobbi_rainbow_03 = "sfx_rem_mobbi_rainbow_03", rem_mobbi_rainbow_04 = "sfx_rem_mobbi_rainbow_04",
            rem_fireworks_mixed = "sfx_rem_fireworks_mixed", rem_kids_cheer = "sfx_rem_kids_cheer",
            rcrs_flag_transtition = "sfx_rcrs_flag_transtition", rcrs_camera_click = "sfx_rcrs_camera_click",
            rcrs_photo_swish = "sfx_rcrs_photo_swish", rcrs_star_collect = "sfx_rcrs_star_collect",
            rcrs_screensplash = "sfx_rcrs_screensplash";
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
            character_drink_sip = "vo_character_drink_sip",
            character_bathroom_dad_needs_to_pee = "vo_character_bathroom_dad_needs_to_pee",
            character_bathroom_mum_needs_to_pee = "vo_character_bathroom_mum_needs_to_pee",
            character_bathroom_kid_needs_to_pee = "vo_character_bathroom_kid_needs_to_pee",
            rcrs_driver_change_reaction = "vo_rcrs_driver_change_reaction";
    }
}
