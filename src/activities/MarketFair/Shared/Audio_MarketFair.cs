namespace Mobbi.MarketFair;

/// <summary>
/// Sound names of the harvest fair play set. Play most of them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack
/// the same sound.
/// </summary>
public static class Audio_MarketFair
{
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_slide_down_collide = "sfx_default_slide_down_collide";
        public const string default_slide_down_bump = "sfx_default_slide_down_bump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_cloud_puff = "sfx_default_cloud_puff";
        public const string default_fireworks_1 = "sfx_default_fireworks_1";
        public const string default_fireworks_2 = "sfx_default_fireworks_2";
        public const string default_fireworks_mixed = "sfx_default_fireworks_mixed";
        public const string default_kids_cheer = "sfx_default_kids_cheer";
        public const string default_sunMultiSpin = "sfx_default_sunMultiSpin";
        public const string mf_plane_engine_loop = "sfx_mf_plane_engine_loop";
        public const string mf_plane_engine_putt = "sfx_mf_plane_engine_putt";
        public const string mf_park_ambient_loop = "sfx_mf_park_ambient_loop";
        public const string mf_mobbi_atmos_countryside_loop = "sfx_mf_mobbi_atmos_countryside_loop";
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
        public const string mf_swish_small = "sfx_mf_swish_small";
        public const string mf_mobbi_truck_engine_start = "sfx_mf_mobbi_truck_engine_start";
        public const string mf_mobbi_truck_engine_rev = "sfx_mf_mobbi_truck_engine_rev";
        public const string mf_mobbi_truck_on_tap = "sfx_mf_mobbi_truck_on_tap";
        public const string mf_mobbi_truck_engine_loop = "sfx_mf_mobbi_truck_engine_loop";
        public const string mf_mobbi_truck_beep = "sfx_mf_mobbi_truck_beep";
        public const string mf_hoover_oneshot = "sfx_mf_hoover_oneshot";
        public const string mf_mobbi_wateringcan_loop = "sfx_mf_mobbi_wateringcan_loop";
        public const string mf_mobbi_wateringcan_pickup = "sfx_mf_mobbi_wateringcan_pickup";
        public const string mf_cloud_rain_loop = "sfx_mf_cloud_rain_loop";
        public const string mf_seed_planted = "sfx_mf_seed_planted";
        public const string mf_ladybug_on_tap = "sfx_mf_ladybug_on_tap";
        public const string mf_snail_on_tap = "sfx_mf_snail_on_tap";
        public const string mf_bee_on_tap = "sfx_mf_bee_on_tap";
        public const string default_general_success = "sfx_default_general_success";
        public const string default_harp_gliss_short = "sfx_default_harp_gliss_short";
        public const string default_item_appear = "sfx_default_item_appear";
        public const string default_item_transition = "sfx_default_item_transition";
        public const string default_prompt = "sfx_default_prompt";
        public const string default_photo_swish = "sfx_default_photo_swish";
        public const string default_rainbow_01 = "sfx_default_rainbow_01";
        public const string default_starAppear = "sfx_default_starAppear";
        public const string default_star_sequence = "sfx_default_star_sequence";
        public const string dd_mini_success = "sfx_dd_mini_success";
        public const string mf_kids_cheer = "sfx_mf_kids_cheer";
        public const string mf_fireworks_mixed = "sfx_mf_fireworks_mixed";
        public const string mf_cloud_rain = "sfx_mf_cloud_rain";
        public const string mf_sunlight_ray = "sfx_mf_sunlight_ray";
        public const string mf_ui_button_press_01 = "sfx_mf_ui_button_press_01";
        public const string mf_timer_up = "sfx_mf_timer_up";
        public const string mf_sting_carrot = "mus_mf_sting_carrot";
        public const string mf_sting_lemon = "mus_mf_sting_lemon";
        public const string mf_sting_broccoli = "mus_mf_sting_broccoli";
        public const string mf_sting_strawberry = "mus_mf_sting_strawberry";
        public const string mf_sting_tomato = "mus_mf_sting_tomato";
        public const string mf_sting_watermelon = "mus_mf_sting_watermelon";
        public const string mf_sting_pineapple = "mus_mf_sting_pineapple";
        public const string mf_sting_onion = "mus_mf_sting_onion";
        public const string mf_1shot_broccoli = "mus_mf_1shot_broccoli";
        public const string mf_1shot_carrot = "mus_mf_1shot_carrot";
        public const string mf_1shot_lemon = "mus_mf_1shot_lemon";
        public const string mf_1shot_onion = "mus_mf_1shot_onion";
        public const string mf_1shot_pineapple = "mus_mf_1shot_pineapple";
        public const string mf_1shot_strawberry = "mus_mf_1shot_strawberry";
        public const string mf_1shot_tomato = "mus_mf_1shot_tomato";
        public const string mf_1shot_watermelon = "mus_mf_1shot_watermelon";
    }

    public abstract class VO : CharacterVoices
    {
        public const string or_treatit_treated_relief = "vo_or_treatit_treated_relief";
        public const string or_checkup_idle_whistle = "vo_or_checkup_idle_whistle";
        public const string or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling";
        public const string or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn";
        public const string or_mobbi_drink_ah = "vo_or_mobbi_drink_ah";
        public const string or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping";
        public const string or_mobbi_drink_sip = "vo_or_mobbi_drink_sip";
        public const string or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee";
        public const string or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee";
        public const string or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee";
        public const string mf_group_judges_ahh = "vo_mf_group_judges_ahh";
        public const string mf_group_judges_ohh = "vo_mf_group_judges_ohh";
        public const string mf_judge_ohh = "vo_mf_judge_ohh";
        public const string mf_judge_ahh = "vo_mf_judge_ahh";
        public const string mf_judge_wow = "vo_mf_judge_wow";
        public const string mf_judge_gasp = "vo_mf_judge_gasp";
        public const string mf_judge_crowd_ohh_01 = "vo_mf_judge_crowd_ohh_01";
        public const string mf_judge_crowd_ohh_02 = "vo_mf_judge_crowd_ohh_02";
    }
}
