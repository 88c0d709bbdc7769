namespace Mobbi.MarketFair;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_MarketFair
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_slide_down_collide = "sfx_default_slide_down_collide",
            default_slide_down_bump = "sfx_default_slide_down_bump", default_swish_small = "sfx_default_swish_small",
            default_cloud_puff = "sfx_default_cloud_puff", default_fireworks_1 = "sfx_default_fireworks_1",
            default_fireworks_2 = "sfx_default_fireworks_2", default_fireworks_mixed = "sfx_default_fireworks_mixed",
            default_kids_cheer = "sfx_default_kids_cheer", default_sunMultiSpin = "sfx_default_sunMultiSpin",
            mf_plane_engine_loop = "sfx_mf_plane_engine_loop", mf_plane_engine_putt = "sfx_mf_plane_engine_putt",
            mf_park_ambient_loop = "sfx_mf_park_ambient_loop", mf_mobbi_atmos_countryside_loop = "sfx_mf_mobbi_atmos_countryside_loop",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_camera_click = "sfx_default_camera_click", default_lunchtime_sauce = "sfx_default_lunchtime_sauce",
            default_splash = "sfx_default_splash", default_spring_01 = "sfx_default_spring_01",
            default_spring_02 = "sfx_default_spring_02", default_spring_03 = "sfx_default_spring_03",
            default_bird_flapping_loop = "sfx_default_bird_flapping_loop", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            mf_swish_small = "sfx_mf_swish_small", mf_mobbi_truck_engine_start = "sfx_mf_mobbi_truck_engine_start",
            mf_mobbi_truck_engine_rev = "sfx_mf_mobbi_truck_engine_rev", mf_mobbi_truck_on_tap = "sfx_mf_mobbi_truck_on_tap",
            mf_mobbi_truck_engine_loop = "sfx_mf_mobbi_truck_engine_loop", mf_mobbi_truck_beep = "sfx_mf_mobbi_truck_beep",
            mf_hoover_oneshot = "sfx_mf_hoover_oneshot", mf_mobbi_wateringcan_loop = "sfx_mf_mobbi_wateringcan_loop",
            mf_mobbi_wateringcan_pickup = "sfx_mf_mobbi_wateringcan_pickup", mf_cloud_rain_loop = "sfx_mf_cloud_rain_loop",
            mf_seed_planted = "sfx_mf_seed_planted", mf_ladybug_on_tap = "sfx_mf_ladybug_on_tap", mf_snail_on_tap = "sfx_mf_snail_on_tap",
            mf_bee_on_tap = "sfx_mf_bee_on_tap", default_general_success = "sfx_default_general_success",
            default_harp_gliss_short = "sfx_default_harp_gliss_short", default_item_appear = "sfx_default_item_appear",
            default_item_transition = "sfx_default_item_transition", default_prompt = "sfx_default_prompt",
            default_photo_swish = "sfx_default_photo_swish", default_rainbow_01 = "sfx_default_rainbow_01",
            default_starAppear = "sfx_default_starAppear", default_star_sequence = "sfx_default_star_sequence",
            dd_mini_success = "sfx_dd_mini_success", mf_kids_cheer = "sfx_mf_kids_cheer", mf_fireworks_mixed = "sfx_mf_fireworks_mixed",
            mf_cloud_rain = "sfx_mf_cloud_rain", mf_sunlight_ray = "sfx_mf_sunlight_ray",
            mf_ui_button_press_01 = "sfx_mf_ui_button_press_01", mf_timer_up = "sfx_mf_timer_up", mf_sting_carrot = "mus_mf_sting_carrot",
            mf_sting_lemon = "mus_mf_sting_lemon", mf_sting_broccoli = "mus_mf_sting_broccoli",
            mf_sting_strawberry = "mus_mf_sting_strawberry", mf_sting_tomato = "mus_mf_sting_tomato",
            mf_sting_watermelon = "mus_mf_sting_watermelon", mf_sting_pineapple = "mus_mf_sting_pineapple",
            mf_sting_onion = "mus_mf_sting_onion", mf_1shot_broccoli = "mus_mf_1shot_broccoli", mf_1shot_carrot = "mus_mf_1shot_carrot",
            mf_1shot_lemon = "mus_mf_1shot_lemon", mf_1shot_onion = "mus_mf_1shot_onion", mf_1shot_pineapple = "mus_mf_1shot_pineapple",
            mf_1shot_strawberry = "mus_mf_1shot_strawberry", mf_1shot_tomato = "mus_mf_1shot_tomato",
            mf_1shot_watermelon = "mus_mf_1shot_watermelon";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            or_treatit_treated_relief = "vo_or_treatit_treated_relief", or_checkup_idle_whistle = "vo_or_checkup_idle_whistle",
            or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee",
            or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee",
            or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee", mf_group_judges_ahh = "vo_mf_group_judges_ahh",
            mf_group_judges_ohh = "vo_mf_group_judges_ohh", mf_judge_ohh = "vo_mf_judge_ohh", mf_judge_ahh = "vo_mf_judge_ahh",
            mf_judge_wow = "vo_mf_judge_wow", mf_judge_gasp = "vo_mf_judge_gasp", mf_judge_crowd_ohh_01 = "vo_mf_judge_crowd_ohh_01",
            mf_judge_crowd_ohh_02 = "vo_mf_judge_crowd_ohh_02";
    }
}
