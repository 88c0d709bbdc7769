namespace Mobbi.BeeKeeping;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_BeeKeeping
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_slide_down_collide = "sfx_default_slide_down_collide",
            default_slide_down_bump = "sfx_default_slide_down_bump", default_swish_small = "sfx_default_swish_small",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_camera_click = "sfx_default_camera_click", default_lunchtime_sauce = "sfx_default_lunchtime_sauce",
            default_splash = "sfx_default_splash", default_spring_01 = "sfx_default_spring_01",
            default_spring_02 = "sfx_default_spring_02", default_spring_03 = "sfx_default_spring_03",
            default_bird_flapping_loop = "sfx_default_bird_flapping_loop", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            beee_mobbi_truck_engine_start = "sfx_beee_mobbi_truck_engine_start",
            beee_mobbi_truck_engine_rev = "sfx_beee_mobbi_truck_engine_rev", beee_mobbi_truck_on_tap = "sfx_beee_mobbi_truck_on_tap",
            beee_mobbi_truck_engine_loop = "sfx_beee_mobbi_truck_engine_loop", beee_mobbi_truck_beep = "sfx_beee_mobbi_truck_beep",
            beee_hoover_oneshot = "sfx_beee_hoover_oneshot", beee_mobbi_wateringcan_loop = "sfx_beee_mobbi_wateringcan_loop",
            beee_mobbi_wateringcan_pickup = "sfx_beee_mobbi_wateringcan_pickup", beee_cloud_rain_loop = "sfx_beee_cloud_rain_loop",
            beee_seed_planted = "sfx_beee_seed_planted", beee_ladybug_on_tap = "sfx_beee_ladybug_on_tap",
            beee_snail_on_tap = "sfx_beee_snail_on_tap", beee_bee_on_tap = "sfx_beee_bee_on_tap",
            default_cloud_puff = "sfx_default_cloud_puff", default_fireworks_1 = "sfx_default_fireworks_1",
            default_fireworks_2 = "sfx_default_fireworks_2", default_fireworks_mixed = "sfx_default_fireworks_mixed",
            default_kids_cheer = "sfx_default_kids_cheer", default_sunMultiSpin = "sfx_default_sunMultiSpin",
            beee_plane_engine_loop = "sfx_beee_plane_engine_loop", beee_plane_engine_putt = "sfx_beee_plane_engine_putt",
            beee_mobbi_prompt_01 = "sfx_beee_mobbi_prompt_01", beee_mobbi_pop = "sfx_beee_mobbi_pop",
            beee_pairs_cheer_celebration = "sfx_beee_pairs_cheer_celebration", beee_swish_small_ui = "sfx_beee_swish_small_ui",
            beee_mini_success = "sfx_beee_mini_success", beee_gloopy_honey = "sfx_beee_gloopy_honey",
            beee_truck_beep = "sfx_beee_truck_beep", beee_truck_driving = "sfx_beee_truck_driving",
            beee_truck_idle_loop = "sfx_beee_truck_idle_loop", beee_truck_reverse_loop = "sfx_beee_truck_reverse_loop",
            beee_truck_stop = "sfx_beee_truck_stop", beee_thought_bubble = "sfx_beee_thought_bubble",
            beee_bee_flying_wings_loop = "sfx_beee_bee_flying_wings_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            beee_treatit_treated_relief = "vo_beee_treatit_treated_relief", beee_checkup_idle_whistle = "vo_beee_checkup_idle_whistle",
            beee_waitingroom_doctor_calling = "vo_beee_waitingroom_doctor_calling", beee_mobbi_kid_yawn = "vo_beee_mobbi_kid_yawn",
            beee_mobbi_drink_ah = "vo_beee_mobbi_drink_ah", beee_mobbi_drink_gulpping = "vo_beee_mobbi_drink_gulpping",
            beee_mobbi_drink_sip = "vo_beee_mobbi_drink_sip", beee_bathroom_dad_needs_to_pee = "vo_beee_bathroom_dad_needs_to_pee",
            beee_bathroom_mum_needs_to_pee = "vo_beee_bathroom_mum_needs_to_pee",
            beee_bathroom_kid_needs_to_pee = "vo_beee_bathroom_kid_needs_to_pee", beee_group_judges_ahh = "vo_beee_group_judges_ahh",
            beee_group_judges_ohh = "vo_beee_group_judges_ohh", beee_judge_ohh = "vo_beee_judge_ohh", beee_judge_ahh = "vo_beee_judge_ahh",
            beee_judge_wow = "vo_beee_judge_wow", beee_judge_gasp = "vo_beee_judge_gasp",
            beee_judge_crowd_ohh_01 = "vo_beee_judge_crowd_ohh_01", beee_judge_crowd_ohh_02 = "vo_beee_judge_crowd_ohh_02";
    }

    public static class Global
    {
        public const string beee_flighthoneybee_mixloop = "mus_beee_flighthoneybee_mixloop";
    }
}
