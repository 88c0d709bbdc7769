namespace Mobbi.BeeKeeping;

/// <summary>
/// Names of all sounds of the beekeeping play set. Play them with <see cref="Toybox.Sound.PlayIfIdle"/> to prevent quick taps from stacking
/// the same sound.
/// </summary>
public static class Audio_BeeKeeping
{
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_slide_down_collide = "sfx_default_slide_down_collide";
        public const string default_slide_down_bump = "sfx_default_slide_down_bump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_bubbles_short = "sfx_default_bubbles_short";
        public const string default_bubble_pop = "sfx_default_bubble_pop";
        public const string default_camera_click = "sfx_default_camera_click";
        public const string default_lunchtime_sauce = "sfx_default_lunchtime_sauce";
        public const string default_splash = "sfx_default_splash";
        public const string default_spring_01 = "sfx_default_spring_01";
        public const string default_spring_02 = "sfx_default_spring_02";
        public const string default_spring_03 = "sfx_default_spring_03";
        public const string default_bird_flapping_loop = "sfx_default_bird_flapping_loop";
        public const string default_brick_click_01 = "sfx_default_brick_click_01";
        public const string default_brick_drop_01 = "sfx_default_brick_drop_01";
        public const string default_brick_movement_01 = "sfx_default_brick_movement_01";
        public const string default_brick_un_click = "sfx_default_brick_un_click";
        public const string default_sub_item_connect = "sfx_default_sub_item_connect";
        public const string default_mobbi_door_open = "sfx_default_mobbi_door_open";
        public const string default_mobbi_door_close = "sfx_default_mobbi_door_close";
        public const string beee_mobbi_truck_engine_start = "sfx_beee_mobbi_truck_engine_start";
        public const string beee_mobbi_truck_engine_rev = "sfx_beee_mobbi_truck_engine_rev";
        public const string beee_mobbi_truck_on_tap = "sfx_beee_mobbi_truck_on_tap";
        public const string beee_mobbi_truck_engine_loop = "sfx_beee_mobbi_truck_engine_loop";
        public const string beee_mobbi_truck_beep = "sfx_beee_mobbi_truck_beep";
        public const string beee_hoover_oneshot = "sfx_beee_hoover_oneshot";
        public const string beee_mobbi_wateringcan_loop = "sfx_beee_mobbi_wateringcan_loop";
        public const string beee_mobbi_wateringcan_pickup = "sfx_beee_mobbi_wateringcan_pickup";
        public const string beee_cloud_rain_loop = "sfx_beee_cloud_rain_loop";
        public const string beee_seed_planted = "sfx_beee_seed_planted";
        public const string beee_ladybug_on_tap = "sfx_beee_ladybug_on_tap";
        public const string beee_snail_on_tap = "sfx_beee_snail_on_tap";
        public const string beee_bee_on_tap = "sfx_beee_bee_on_tap";
        public const string default_cloud_puff = "sfx_default_cloud_puff";
        public const string default_fireworks_1 = "sfx_default_fireworks_1";
        public const string default_fireworks_2 = "sfx_default_fireworks_2";
        public const string default_fireworks_mixed = "sfx_default_fireworks_mixed";
        public const string default_kids_cheer = "sfx_default_kids_cheer";
        public const string default_sunMultiSpin = "sfx_default_sunMultiSpin";
        public const string beee_plane_engine_loop = "sfx_beee_plane_engine_loop";
        public const string beee_plane_engine_putt = "sfx_beee_plane_engine_putt";
        public const string beee_mobbi_prompt_01 = "sfx_beee_mobbi_prompt_01";
        public const string beee_mobbi_pop = "sfx_beee_mobbi_pop";
        public const string beee_pairs_cheer_celebration = "sfx_beee_pairs_cheer_celebration";
        public const string beee_swish_small_ui = "sfx_beee_swish_small_ui";
        public const string beee_mini_success = "sfx_beee_mini_success";
        public const string beee_gloopy_honey = "sfx_beee_gloopy_honey";
        public const string beee_truck_beep = "sfx_beee_truck_beep";
        public const string beee_truck_driving = "sfx_beee_truck_driving";
        public const string beee_truck_idle_loop = "sfx_beee_truck_idle_loop";
        public const string beee_truck_reverse_loop = "sfx_beee_truck_reverse_loop";
        public const string beee_truck_stop = "sfx_beee_truck_stop";
        public const string beee_thought_bubble = "sfx_beee_thought_bubble";
        public const string beee_bee_flying_wings_loop = "sfx_beee_bee_flying_wings_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string beee_treatit_treated_relief = "vo_beee_treatit_treated_relief";
        public const string beee_checkup_idle_whistle = "vo_beee_checkup_idle_whistle";
        public const string beee_waitingroom_doctor_calling = "vo_beee_waitingroom_doctor_calling";
        public const string beee_mobbi_kid_yawn = "vo_beee_mobbi_kid_yawn";
        public const string beee_mobbi_drink_ah = "vo_beee_mobbi_drink_ah";
        public const string beee_mobbi_drink_gulpping = "vo_beee_mobbi_drink_gulpping";
        public const string beee_mobbi_drink_sip = "vo_beee_mobbi_drink_sip";
        public const string beee_bathroom_dad_needs_to_pee = "vo_beee_bathroom_dad_needs_to_pee";
        public const string beee_bathroom_mum_needs_to_pee = "vo_beee_bathroom_mum_needs_to_pee";
        public const string beee_bathroom_kid_needs_to_pee = "vo_beee_bathroom_kid_needs_to_pee";
        public const string beee_group_judges_ahh = "vo_beee_group_judges_ahh";
        public const string beee_group_judges_ohh = "vo_beee_group_judges_ohh";
        public const string beee_judge_ohh = "vo_beee_judge_ohh";
        public const string beee_judge_ahh = "vo_beee_judge_ahh";
        public const string beee_judge_wow = "vo_beee_judge_wow";
        public const string beee_judge_gasp = "vo_beee_judge_gasp";
        public const string beee_judge_crowd_ohh_01 = "vo_beee_judge_crowd_ohh_01";
        public const string beee_judge_crowd_ohh_02 = "vo_beee_judge_crowd_ohh_02";
    }

    public static class Global
    {
        public const string beee_flighthoneybee_mixloop = "mus_beee_flighthoneybee_mixloop";
    }
}
