namespace Mobbi.OnTheRoad;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile
/// them up.
/// </summary>
public static class Audio_OnTheRoad
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_slide_down_collide = "sfx_default_slide_down_collide",
            default_slide_down_bump = "sfx_default_slide_down_bump", default_swish_small = "sfx_default_swish_small",
            default_cloud_puff = "sfx_default_cloud_puff", default_door_close = "sfx_default_door_close",
            default_door_open = "sfx_default_door_open", default_fireworks_1 = "sfx_default_fireworks_1",
            default_fireworks_2 = "sfx_default_fireworks_2", default_fireworks_mixed = "sfx_default_fireworks_mixed",
            default_kids_cheer = "sfx_default_kids_cheer", default_sunMultiSpin = "sfx_default_sunMultiSpin",
            dd_plane_engine_loop = "sfx_dd_plane_engine_loop", dd_plane_engine_putt = "sfx_dd_plane_engine_putt",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_bubble_spawn_loop = "sfx_default_bubble_spawn_loop", default_camera_click = "sfx_default_camera_click",
            default_lunchtime_sauce = "sfx_default_lunchtime_sauce", default_playroom_uke_strum = "sfx_default_playroom_uke_strum",
            default_splash = "sfx_default_splash", default_spring_01 = "sfx_default_spring_01",
            default_spring_02 = "sfx_default_spring_02", default_spring_03 = "sfx_default_spring_03",
            default_bird_flapping_loop = "sfx_default_bird_flapping_loop", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            or_campfire_burning_loop = "sfx_or_campfire_burning_loop", or_campfire_fire_blaze = "sfx_or_campfire_fire_blaze",
            or_road_sticker = "sfx_or_road_sticker", or_clownfish = "sfx_or_clownfish",
            or_submarine_radar_ping = "sfx_or_submarine_radar_ping", or_uke_on_touch = "sfx_or_uke_on_touch",
            or_mobilehome_sink_tap_on = "sfx_or_mobilehome_sink_tap_on", or_mobilehome_sink_loop = "sfx_or_mobilehome_sink_loop",
            or_mobilehome_sink_tap_off = "sfx_or_mobilehome_sink_tap_off", or_twinkle_twinkle = "mus_or_twinkle_twinkle",
            or_mobbi_simple_uke_strum = "mus_or_mobbi_simple_uke_strum", or_mobbi_door_open = "sfx_or_mobbi_door_open",
            or_mobbi_door_close = "sfx_or_mobbi_door_close", or_bathroom_toilet_splash_up = "sfx_or_bathroom_toilet_splash_up",
            or_swish_small = "sfx_or_swish_small", or_bathroom_toilet_flush = "sfx_or_bathroom_toilet_flush",
            or_bathroom_toilet_peeing_loop = "sfx_or_bathroom_toilet_peeing_loop",
            default_general_success = "sfx_default_general_success", default_harp_gliss_short = "sfx_default_harp_gliss_short",
            default_item_appear_01 = "sfx_default_item_appear_01", default_item_transition = "sfx_default_item_transition",
            default_prompt_01 = "sfx_default_prompt_01", default_photo_swish = "sfx_default_photo_swish",
            default_rainbow_01 = "sfx_default_rainbow_01", default_starAppear = "sfx_default_starAppear",
            default_star_ping = "sfx_default_star_ping", default_star_pop = "sfx_default_star_pop",
            default_star_sequence = "sfx_default_star_sequence", dd_mini_success = "sfx_dd_mini_success",
            or_radio_noise = "sfx_or_radio_noise", or_car_engine_rev_01 = "sfx_or_car_engine_rev_01",
            or_car_engine_rev_02 = "sfx_or_car_engine_rev_02", or_car_engine_start_01 = "sfx_or_car_engine_start_01",
            or_car_horn_01 = "sfx_or_car_horn_01", or_car_horn_02 = "sfx_or_car_horn_02", or_mobbi_tyre_skid = "sfx_or_mobbi_tyre_skid",
            or_mobbi_standardCar_engine_loop_01 = "sfx_or_mobbi_standardCar_engine_loop_01",
            or_mobbi_standardCar_engine_loop_02 = "sfx_or_mobbi_standardCar_engine_loop_02",
            or_mobbi_dump_truck_engine_start = "sfx_or_mobbi_dump_truck_engine_start",
            or_mobbi_dumpertruck_beep = "sfx_or_mobbi_dumpertruck_beep",
            or_mobbi_luggage_cart_idle_loop = "sfx_or_mobbi_luggage_cart_idle_loop",
            or_mobbi_dump_truck_reverse_beep = "sfx_or_mobbi_dump_truck_reverse_beep",
            or_mobbi_truck_engine_rev_01 = "sfx_or_mobbi_truck_engine_rev_01",
            or_mobbi_standardCar_beep = "sfx_or_mobbi_standardCar_beep", or_atmos_beach_loop = "amb_or_atmos_beach_loop",
            or_desert_scene_loop = "amb_or_desert_scene_loop", or_night_forest_loop = "amb_or_night_forest_loop",
            or_park_ambient_loop = "amb_or_park_ambient_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            or_treatit_treated_relief = "vo_or_treatit_treated_relief", or_checkup_idle_whistle = "vo_or_checkup_idle_whistle",
            or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee",
            or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee",
            or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee", default_pug_bark = "sfx_default_pug_bark",
            default_pug_bark_growl = "sfx_default_pug_bark_growl", default_pug_bark_snuffle = "sfx_default_pug_bark_snuffle",
            default_pug_eat_fast = "sfx_default_pug_eat_fast", default_pug_eat_munch = "sfx_default_pug_eat_munch",
            default_pug_eat_slobber = "sfx_default_pug_eat_slobber", default_seagull_poop_splat = "sfx_default_seagull_poop_splat",
            default_seagull_squawk = "sfx_default_seagull_squawk", or_checkup_cat = "sfx_or_checkup_cat",
            or_checkup_chicken = "sfx_or_checkup_chicken", or_checkup_cow = "sfx_or_checkup_cow", or_checkup_dog = "sfx_or_checkup_dog",
            or_checkup_duck = "sfx_or_checkup_duck", or_checkup_goat = "sfx_or_checkup_goat", or_checkup_horse = "sfx_or_checkup_horse",
            or_checkup_pig = "sfx_or_checkup_pig", or_checkup_sheep = "sfx_or_checkup_sheep", or_bear_growl_01 = "vo_or_bear_growl_01",
            or_bear_growl_baby = "vo_or_bear_growl_baby", or_songbird_correct = "vo_or_songbird_correct",
            or_deer_baby_whine_01 = "vo_or_deer_baby_whine_01", or_deer_mother_whine_01 = "vo_or_deer_mother_whine_01",
            or_deer_stag_whine_01 = "vo_or_deer_stag_whine_01", or_fox_01 = "vo_or_fox_01", or_squirrel_correct = "vo_or_squirrel_correct",
            or_rabbit_bounce = "vo_or_rabbit_bounce", or_whale_adult = "sfx_or_whale_adult";
    }
}
