namespace Mobbi.OnTheRoad;

/// <summary>
/// Names of all sounds of the road trip. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack the same
/// sound.
/// </summary>
public static class Audio_OnTheRoad
{
    /// <summary>Names of the road trip's sound effects, music and ambient sounds.</summary>
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_slide_down_collide = "sfx_default_slide_down_collide";
        public const string default_slide_down_bump = "sfx_default_slide_down_bump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_cloud_puff = "sfx_default_cloud_puff";
        public const string default_door_close = "sfx_default_door_close";
        public const string default_door_open = "sfx_default_door_open";
        public const string default_fireworks_1 = "sfx_default_fireworks_1";
        public const string default_fireworks_2 = "sfx_default_fireworks_2";
        public const string default_fireworks_mixed = "sfx_default_fireworks_mixed";
        public const string default_kids_cheer = "sfx_default_kids_cheer";
        public const string default_sunMultiSpin = "sfx_default_sunMultiSpin";
        public const string dd_plane_engine_loop = "sfx_dd_plane_engine_loop";
        public const string dd_plane_engine_putt = "sfx_dd_plane_engine_putt";
        public const string default_bubbles_short = "sfx_default_bubbles_short";
        public const string default_bubble_pop = "sfx_default_bubble_pop";
        public const string default_bubble_spawn_loop = "sfx_default_bubble_spawn_loop";
        public const string default_camera_click = "sfx_default_camera_click";
        public const string default_lunchtime_sauce = "sfx_default_lunchtime_sauce";
        public const string default_playroom_uke_strum = "sfx_default_playroom_uke_strum";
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
        public const string or_campfire_burning_loop = "sfx_or_campfire_burning_loop";
        public const string or_campfire_fire_blaze = "sfx_or_campfire_fire_blaze";
        public const string or_road_sticker = "sfx_or_road_sticker";
        public const string or_clownfish = "sfx_or_clownfish";
        public const string or_submarine_radar_ping = "sfx_or_submarine_radar_ping";
        public const string or_uke_on_touch = "sfx_or_uke_on_touch";
        public const string or_mobilehome_sink_tap_on = "sfx_or_mobilehome_sink_tap_on";
        public const string or_mobilehome_sink_loop = "sfx_or_mobilehome_sink_loop";
        public const string or_mobilehome_sink_tap_off = "sfx_or_mobilehome_sink_tap_off";
        public const string or_twinkle_twinkle = "mus_or_twinkle_twinkle";
        public const string or_mobbi_simple_uke_strum = "mus_or_mobbi_simple_uke_strum";
        public const string or_mobbi_door_open = "sfx_or_mobbi_door_open";
        public const string or_mobbi_door_close = "sfx_or_mobbi_door_close";
        public const string or_bathroom_toilet_splash_up = "sfx_or_bathroom_toilet_splash_up";
        public const string or_swish_small = "sfx_or_swish_small";
        public const string or_bathroom_toilet_flush = "sfx_or_bathroom_toilet_flush";
        public const string or_bathroom_toilet_peeing_loop = "sfx_or_bathroom_toilet_peeing_loop";
        public const string default_general_success = "sfx_default_general_success";
        public const string default_harp_gliss_short = "sfx_default_harp_gliss_short";
        public const string default_item_appear_01 = "sfx_default_item_appear_01";
        public const string default_item_transition = "sfx_default_item_transition";
        public const string default_prompt_01 = "sfx_default_prompt_01";
        public const string default_photo_swish = "sfx_default_photo_swish";
        public const string default_rainbow_01 = "sfx_default_rainbow_01";
        public const string default_starAppear = "sfx_default_starAppear";
        public const string default_star_ping = "sfx_default_star_ping";
        public const string default_star_pop = "sfx_default_star_pop";
        public const string default_star_sequence = "sfx_default_star_sequence";
        public const string dd_mini_success = "sfx_dd_mini_success";
        public const string or_radio_noise = "sfx_or_radio_noise";
        public const string or_car_engine_rev_01 = "sfx_or_car_engine_rev_01";
        public const string or_car_engine_rev_02 = "sfx_or_car_engine_rev_02";
        public const string or_car_engine_start_01 = "sfx_or_car_engine_start_01";
        public const string or_car_horn_01 = "sfx_or_car_horn_01";
        public const string or_car_horn_02 = "sfx_or_car_horn_02";
        public const string or_mobbi_tyre_skid = "sfx_or_mobbi_tyre_skid";
        public const string or_mobbi_standardCar_engine_loop_01 = "sfx_or_mobbi_standardCar_engine_loop_01";
        public const string or_mobbi_standardCar_engine_loop_02 = "sfx_or_mobbi_standardCar_engine_loop_02";
        public const string or_mobbi_dump_truck_engine_start = "sfx_or_mobbi_dump_truck_engine_start";
        public const string or_mobbi_dumpertruck_beep = "sfx_or_mobbi_dumpertruck_beep";
        public const string or_mobbi_luggage_cart_idle_loop = "sfx_or_mobbi_luggage_cart_idle_loop";
        public const string or_mobbi_dump_truck_reverse_beep = "sfx_or_mobbi_dump_truck_reverse_beep";
        public const string or_mobbi_truck_engine_rev_01 = "sfx_or_mobbi_truck_engine_rev_01";
        public const string or_mobbi_standardCar_beep = "sfx_or_mobbi_standardCar_beep";
        public const string or_atmos_beach_loop = "amb_or_atmos_beach_loop";
        public const string or_desert_scene_loop = "amb_or_desert_scene_loop";
        public const string or_night_forest_loop = "amb_or_night_forest_loop";
        public const string or_park_ambient_loop = "amb_or_park_ambient_loop";
    }

    /// <summary>Names of the road trip's voices and animal sounds.</summary>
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
        public const string default_pug_bark = "sfx_default_pug_bark";
        public const string default_pug_bark_growl = "sfx_default_pug_bark_growl";
        public const string default_pug_bark_snuffle = "sfx_default_pug_bark_snuffle";
        public const string default_pug_eat_fast = "sfx_default_pug_eat_fast";
        public const string default_pug_eat_munch = "sfx_default_pug_eat_munch";
        public const string default_pug_eat_slobber = "sfx_default_pug_eat_slobber";
        public const string default_seagull_poop_splat = "sfx_default_seagull_poop_splat";
        public const string default_seagull_squawk = "sfx_default_seagull_squawk";
        public const string or_checkup_cat = "sfx_or_checkup_cat";
        public const string or_checkup_chicken = "sfx_or_checkup_chicken";
        public const string or_checkup_cow = "sfx_or_checkup_cow";
        public const string or_checkup_dog = "sfx_or_checkup_dog";
        public const string or_checkup_duck = "sfx_or_checkup_duck";
        public const string or_checkup_goat = "sfx_or_checkup_goat";
        public const string or_checkup_horse = "sfx_or_checkup_horse";
        public const string or_checkup_pig = "sfx_or_checkup_pig";
        public const string or_checkup_sheep = "sfx_or_checkup_sheep";
        public const string or_bear_growl_01 = "vo_or_bear_growl_01";
        public const string or_bear_growl_baby = "vo_or_bear_growl_baby";
        public const string or_songbird_correct = "vo_or_songbird_correct";
        public const string or_deer_baby_whine_01 = "vo_or_deer_baby_whine_01";
        public const string or_deer_mother_whine_01 = "vo_or_deer_mother_whine_01";
        public const string or_deer_stag_whine_01 = "vo_or_deer_stag_whine_01";
        public const string or_fox_01 = "vo_or_fox_01";
        public const string or_squirrel_correct = "vo_or_squirrel_correct";
        public const string or_rabbit_bounce = "vo_or_rabbit_bounce";
        public const string or_whale_adult = "sfx_or_whale_adult";
    }
}
