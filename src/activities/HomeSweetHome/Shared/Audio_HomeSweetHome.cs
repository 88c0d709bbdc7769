namespace Mobbi.HomeSweetHome;

/// <summary>
/// Sound names of the family home play set. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack the same
/// sound.
/// </summary>
public static class Audio_HomeSweetHome
{
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_silenttrigger = "sfx_default_silenttrigger";
        public const string default_cloud_puff = "sfx_default_cloud_puff";
        public const string default_door_close = "sfx_default_door_close";
        public const string default_door_open = "sfx_default_door_open";
        public const string default_fireworks_1 = "sfx_default_fireworks_1";
        public const string default_fireworks_2 = "sfx_default_fireworks_2";
        public const string default_fireworks_mixed = "sfx_default_fireworks_mixed";
        public const string default_kids_cheer = "sfx_default_kids_cheer";
        public const string default_sunMultiSpin = "sfx_default_sunMultiSpin";
        public const string default_plane_engine_loop = "sfx_default_plane_engine_loop";
        public const string default_plane_engine_putt = "sfx_default_plane_engine_putt";
        public const string hh_ambience_ditl_morning_loop = "sfx_hh_ambience_ditl_morning_loop";
        public const string hh_ambience_ditl_day_loop = "sfx_hh_ambience_ditl_day_loop";
        public const string hh_ambience_ditl_evening_loop = "sfx_hh_ambience_ditl_evening_loop";
        public const string hh_ambience_ditl_night_loop = "sfx_hh_ambience_ditl_night_loop";
        public const string hh_ambience_gardentime_loop = "sfx_hh_ambience_gardentime_loop";
        public const string hh_ambience_house_activeinterior_loop = "sfx_hh_ambience_house_activeinterior_loop";
        public const string hh_ambience_rooftop_suburbs_loop = "sfx_hh_ambience_rooftop_suburbs_loop";
        public const string default_bubbles_short = "sfx_default_bubbles_short";
        public const string default_bubble_pop = "sfx_default_bubble_pop";
        public const string default_lunchtime_sauce = "sfx_default_lunchtime_sauce";
        public const string default_splash = "sfx_default_splash";
        public const string default_spring_01 = "sfx_default_spring_01";
        public const string default_spring_02 = "sfx_default_spring_02";
        public const string default_spring_03 = "sfx_default_spring_03";
        public const string default_brick_click_01 = "sfx_default_brick_click_01";
        public const string default_brick_drop_01 = "sfx_default_brick_drop_01";
        public const string default_brick_movement_01 = "sfx_default_brick_movement_01";
        public const string default_brick_un_click = "sfx_default_brick_un_click";
        public const string default_sub_item_connect = "sfx_default_sub_item_connect";
        public const string default_mobbi_door_open = "sfx_default_mobbi_door_open";
        public const string default_mobbi_door_close = "sfx_default_mobbi_door_close";
        public const string hh_swish_small = "sfx_hh_swish_small";
        public const string hh_mobbi_bubble_spawn_loop = "sfx_hh_mobbi_bubble_spawn_loop";
        public const string hh_mobbi_pug_bark = "sfx_hh_mobbi_pug_bark";
        public const string hh_mobbi_pug_bark_snuffle = "sfx_hh_mobbi_pug_bark_snuffle";
        public const string hh_birdsong_incorrect = "sfx_hh_birdsong_incorrect";
        public const string hh_birdsong_correct = "sfx_hh_birdsong_correct";
        public const string hh_cat_correct = "sfx_hh_cat_correct";
        public const string hh_cat_incorrect = "sfx_hh_cat_incorrect";
        public const string hh_mini_success = "sfx_hh_mini_success";
        public const string hh_item_spawn = "sfx_hh_item_spawn";
        public const string hh_sticker_messysplat = "sfx_hh_sticker_messysplat";
        public const string hh_cloud_rain = "sfx_hh_cloud_rain";
        public const string hh_mobbi_cloud_puff = "sfx_hh_mobbi_cloud_puff";
        public const string hh_bathroom_toilet_flush = "sfx_hh_bathroom_toilet_flush";
        public const string hh_bathroom_toilet_splash = "sfx_hh_bathroom_toilet_splash";
        public const string hh_bathroom_sink_sequence = "sfx_hh_bathroom_sink_sequence";
        public const string hh_bathroom_pee_oneshot = "sfx_hh_bathroom_pee_oneshot";
        public const string hh_mobbi_dog_bark = "vo_hh_mobbi_dog_bark";
        public const string hh_mobbi_dog_moan = "vo_hh_mobbi_dog_moan";
        public const string hh_mobbi_dog_panting = "vo_hh_mobbi_dog_panting";
        public const string hh_sink_tap_on = "sfx_hh_sink_tap_on";
        public const string hh_sink_loop = "sfx_hh_sink_loop";
        public const string hh_sink_tap_off = "sfx_hh_sink_tap_off";
        public const string hh_cake_mixer_oneShot = "sfx_hh_cake_mixer_oneShot";
        public const string hh_cake_mixer_switch_on = "sfx_hh_cake_mixer_switch_on";
        public const string hh_cake_mixer_loop = "sfx_hh_cake_mixer_loop";
        public const string hh_cake_mixer_switch_off = "sfx_hh_cake_mixer_switch_off";
        public const string hh_cake_mixer_sloppy = "sfx_hh_cake_mixer_sloppy";
        public const string hh_screensplash = "sfx_hh_screensplash";
        public const string hh_mobbi_wateringCan_pickUp = "sfx_hh_mobbi_wateringCan_pickUp";
        public const string hh_mobbi_wateringCan_loop = "sfx_hh_mobbi_wateringCan_loop";
        public const string hh_car_electric_start_rev = "sfx_hh_car_electric_start_rev";
        public const string hh_car_electric_drive_loop = "sfx_hh_car_electric_drive_loop";
        public const string hh_car_electric_stops_batt_empty = "sfx_hh_car_electric_stops_batt_empty";
        public const string hh_car_electric_charging_loop = "sfx_hh_car_electric_charging_loop";
        public const string hh_tropicalbird_toucan_call = "sfx_hh_tropicalbird_toucan_call";
        public const string hh_dog_snoring = "sfx_hh_dog_snoring";
        public const string hh_car_electric_beep = "sfx_hh_car_electric_beep";
        public const string hh_ball_bounce = "sfx_hh_ball_bounce";
        public const string hh_ball_catch = "sfx_hh_ball_catch";
        public const string hh_mobbi_cat_purring = "sfx_hh_mobbi_cat_purring";
        public const string hh_mobbi_cat_purring_short = "sfx_hh_mobbi_cat_purring_short";
        public const string hh_mobbi_cat_snore = "sfx_hh_mobbi_cat_snore";
        public const string hh_mobbi_cat_tired = "sfx_hh_mobbi_cat_tired";
        public const string hh_night_snoring_sequence = "sfx_hh_night_snoring_sequence";
        public const string hh_evening_dinner_loop = "sfx_hh_evening_dinner_loop";
        public const string hh_evening_videogame_loop = "sfx_hh_evening_videogame_loop";
        public const string hh_keyboard_typing_fromhouse_loop = "sfx_hh_keyboard_typing_fromhouse_loop";
        public const string hh_night_light_on = "sfx_hh_night_light_on";
        public const string hh_night_light_off = "sfx_hh_night_light_off";
        public const string hh_cat_meow_loop = "sfx_hh_cat_meow_loop";
        public const string hh_vegetables_particles = "sfx_hh_vegetables_particles";
        public const string hh_drawer_stars = "sfx_hh_drawer_stars";
        public const string hh_drawer_vegetable = "sfx_hh_drawer_vegetable";
        public const string hh_drawer_waterjet = "sfx_hh_drawer_waterjet";
        public const string hh_brick_starlight = "sfx_hh_brick_starlight";
        public const string hh_tomato_brick = "sfx_hh_tomato_brick";
        public const string hh_vine_shake_particles = "sfx_hh_vine_shake_particles";
        public const string hh_squeaky_toy = "sfx_hh_squeaky_toy";
        public const string hh_seed_planted = "sfx_hh_seed_planted";
        public const string hh_dayinthelife_morning_loop = "mus_hh_dayinthelife_morning_loop";
        public const string hh_dayinthelife_day_loop = "mus_hh_dayinthelife_day_loop";
        public const string hh_dayinthelife_evening_loop = "mus_hh_dayinthelife_evening_loop";
        public const string hh_twinkle_twinkle_fromhouse_loop = "mus_hh_twinkle_twinkle_fromhouse_loop";
        public const string hh_gardentime_loop = "mus_hh_gardentime_loop";
        public const string hh_roomtoroam_loop = "mus_hh_roomtoroam_loop";
        public const string hh_gbtb_romantic_tune_loop = "mus_hh_gbtb_romantic_tune_loop";
        public const string hh_mobbi_radio_selection = "mus_hh_mobbi_radio_selection";
        public const string hh_gbtb_instrumental_loop = "mus_hh_gbtb_instrumental_loop";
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
        public const string default_mini_success = "sfx_default_mini_success";
        public const string hh_mobbi_rooster = "sfx_hh_mobbi_rooster";
        public const string hh_hoover_oneshot = "sfx_hh_hoover_oneshot";
        public const string hh_ui_button_press = "sfx_hh_ui_button_press";
        public const string hh_camera_swish = "sfx_hh_camera_swish";
        public const string hh_ui_clock_fastforward = "sfx_hh_ui_clock_fastforward";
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
        public const string sd_tottle_storybook_loop = "vo_sd_tottle_storybook_loop";
        public const string sd_sticker_faces = "vo_sd_sticker_faces";
        public const string sd_sunglasses_whooo = "vo_sd_sunglasses_whooo";
        public const string hh_parent_callingchild01 = "vo_hh_parent_callingchild01";
        public const string hh_parent_callingchild02 = "vo_hh_parent_callingchild02";
        public const string hh_parent_callingchild03 = "vo_hh_parent_callingchild03";
        public const string hh_parent_callingchildren = "vo_hh_parent_callingchildren";
        public const string hh_tottle_sniffing = "vo_hh_tottle_sniffing";
        public const string hh_parent_story_loop = "vo_hh_parent_story_loop";
    }
}
