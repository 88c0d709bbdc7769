namespace Mobbi.HomeSweetHome;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_HomeSweetHome
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump",
            default_swish_small = "sfx_default_swish_small", default_silenttrigger = "sfx_default_silenttrigger",
            default_cloud_puff = "sfx_default_cloud_puff", default_door_close = "sfx_default_door_close",
            default_door_open = "sfx_default_door_open", default_fireworks_1 = "sfx_default_fireworks_1",
            default_fireworks_2 = "sfx_default_fireworks_2", default_fireworks_mixed = "sfx_default_fireworks_mixed",
            default_kids_cheer = "sfx_default_kids_cheer", default_sunMultiSpin = "sfx_default_sunMultiSpin",
            default_plane_engine_loop = "sfx_default_plane_engine_loop", default_plane_engine_putt = "sfx_default_plane_engine_putt",
            hh_ambience_ditl_morning_loop = "sfx_hh_ambience_ditl_morning_loop",
            hh_ambience_ditl_day_loop = "sfx_hh_ambience_ditl_day_loop",
            hh_ambience_ditl_evening_loop = "sfx_hh_ambience_ditl_evening_loop",
            hh_ambience_ditl_night_loop = "sfx_hh_ambience_ditl_night_loop",
            hh_ambience_gardentime_loop = "sfx_hh_ambience_gardentime_loop",
            hh_ambience_house_activeinterior_loop = "sfx_hh_ambience_house_activeinterior_loop",
            hh_ambience_rooftop_suburbs_loop = "sfx_hh_ambience_rooftop_suburbs_loop", default_bubbles_short = "sfx_default_bubbles_short",
            default_bubble_pop = "sfx_default_bubble_pop", default_lunchtime_sauce = "sfx_default_lunchtime_sauce",
            default_splash = "sfx_default_splash", default_spring_01 = "sfx_default_spring_01", default_spring_02 = "sfx_default_spring_02",
            default_spring_03 = "sfx_default_spring_03", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            hh_swish_small = "sfx_hh_swish_small", hh_mobbi_bubble_spawn_loop = "sfx_hh_mobbi_bubble_spawn_loop",
            hh_mobbi_pug_bark = "sfx_hh_mobbi_pug_bark", hh_mobbi_pug_bark_snuffle = "sfx_hh_mobbi_pug_bark_snuffle",
            hh_birdsong_incorrect = "sfx_hh_birdsong_incorrect", hh_birdsong_correct = "sfx_hh_birdsong_correct",
            hh_cat_correct = "sfx_hh_cat_correct", hh_cat_incorrect = "sfx_hh_cat_incorrect", hh_mini_success = "sfx_hh_mini_success",
            hh_item_spawn = "sfx_hh_item_spawn", hh_sticker_messysplat = "sfx_hh_sticker_messysplat", hh_cloud_rain = "sfx_hh_cloud_rain",
            hh_mobbi_cloud_puff = "sfx_hh_mobbi_cloud_puff", hh_bathroom_toilet_flush = "sfx_hh_bathroom_toilet_flush",
            hh_bathroom_toilet_splash = "sfx_hh_bathroom_toilet_splash", hh_bathroom_sink_sequence = "sfx_hh_bathroom_sink_sequence",
            hh_bathroom_pee_oneshot = "sfx_hh_bathroom_pee_oneshot", hh_mobbi_dog_bark = "vo_hh_mobbi_dog_bark",
            hh_mobbi_dog_moan = "vo_hh_mobbi_dog_moan", hh_mobbi_dog_panting = "vo_hh_mobbi_dog_panting",
            hh_sink_tap_on = "sfx_hh_sink_tap_on", hh_sink_loop = "sfx_hh_sink_loop",
            hh_sink_tap_off = "sfx_hh_sink_tap_off", hh_cake_mixer_oneShot = "sfx_hh_cake_mixer_oneShot",
            hh_cake_mixer_switch_on = "sfx_hh_cake_mixer_switch_on", hh_cake_mixer_loop = "sfx_hh_cake_mixer_loop",
            hh_cake_mixer_switch_off = "sfx_hh_cake_mixer_switch_off", hh_cake_mixer_sloppy = "sfx_hh_cake_mixer_sloppy",
            hh_screensplash = "sfx_hh_screensplash", hh_mobbi_wateringCan_pickUp = "sfx_hh_mobbi_wateringCan_pickUp",
            hh_mobbi_wateringCan_loop = "sfx_hh_mobbi_wateringCan_loop", hh_car_electric_start_rev = "sfx_hh_car_electric_start_rev",
            hh_car_electric_drive_loop = "sfx_hh_car_electric_drive_loop",
            hh_car_electric_stops_batt_empty = "sfx_hh_car_electric_stops_batt_empty",
            hh_car_electric_charging_loop = "sfx_hh_car_electric_charging_loop",
            hh_tropicalbird_toucan_call = "sfx_hh_tropicalbird_toucan_call",
            hh_dog_snoring = "sfx_hh_dog_snoring", hh_car_electric_beep = "sfx_hh_car_electric_beep", hh_ball_bounce = "sfx_hh_ball_bounce",
            hh_ball_catch = "sfx_hh_ball_catch", hh_mobbi_cat_purring = "sfx_hh_mobbi_cat_purring",
            hh_mobbi_cat_purring_short = "sfx_hh_mobbi_cat_purring_short", hh_mobbi_cat_snore = "sfx_hh_mobbi_cat_snore",
            hh_mobbi_cat_tired = "sfx_hh_mobbi_cat_tired", hh_night_snoring_sequence = "sfx_hh_night_snoring_sequence",
            hh_evening_dinner_loop = "sfx_hh_evening_dinner_loop", hh_evening_videogame_loop = "sfx_hh_evening_videogame_loop",
            hh_keyboard_typing_fromhouse_loop = "sfx_hh_keyboard_typing_fromhouse_loop", hh_night_light_on = "sfx_hh_night_light_on",
            hh_night_light_off = "sfx_hh_night_light_off", hh_cat_meow_loop = "sfx_hh_cat_meow_loop",
            hh_vegetables_particles = "sfx_hh_vegetables_particles", hh_drawer_stars = "sfx_hh_drawer_stars",
            hh_drawer_vegetable = "sfx_hh_drawer_vegetable", hh_drawer_waterjet = "sfx_hh_drawer_waterjet",
            hh_brick_starlight = "sfx_hh_brick_starlight", hh_tomato_brick = "sfx_hh_tomato_brick",
            hh_vine_shake_particles = "sfx_hh_vine_shake_particles", hh_squeaky_toy = "sfx_hh_squeaky_toy",
            hh_seed_planted = "sfx_hh_seed_planted",
            hh_dayinthelife_morning_loop = "mus_hh_dayinthelife_morning_loop", hh_dayinthelife_day_loop = "mus_hh_dayinthelife_day_loop",
            hh_dayinthelife_evening_loop = "mus_hh_dayinthelife_evening_loop",
            hh_twinkle_twinkle_fromhouse_loop = "mus_hh_twinkle_twinkle_fromhouse_loop", hh_gardentime_loop = "mus_hh_gardentime_loop",
            hh_roomtoroam_loop = "mus_hh_roomtoroam_loop", hh_gbtb_romantic_tune_loop = "mus_hh_gbtb_romantic_tune_loop",
            hh_mobbi_radio_selection = "mus_hh_mobbi_radio_selection", hh_gbtb_instrumental_loop = "mus_hh_gbtb_instrumental_loop",
            default_general_success = "sfx_default_general_success", default_harp_gliss_short = "sfx_default_harp_gliss_short",
            default_item_appear_01 = "sfx_default_item_appear_01", default_item_transition = "sfx_default_item_transition",
            default_prompt_01 = "sfx_default_prompt_01", default_photo_swish = "sfx_default_photo_swish",
            default_rainbow_01 = "sfx_default_rainbow_01", default_starAppear = "sfx_default_starAppear",
            default_star_ping = "sfx_default_star_ping", default_star_pop = "sfx_default_star_pop",
            default_star_sequence = "sfx_default_star_sequence", default_mini_success = "sfx_default_mini_success",
            hh_mobbi_rooster = "sfx_hh_mobbi_rooster", hh_hoover_oneshot = "sfx_hh_hoover_oneshot",
            hh_ui_button_press = "sfx_hh_ui_button_press",
            hh_camera_swish = "sfx_hh_camera_swish", hh_ui_clock_fastforward = "sfx_hh_ui_clock_fastforward";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            or_treatit_treated_relief = "vo_or_treatit_treated_relief", or_checkup_idle_whistle = "vo_or_checkup_idle_whistle",
            or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee",
            or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee",
            or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee", sd_tottle_storybook_loop = "vo_sd_tottle_storybook_loop",
            sd_sticker_faces = "vo_sd_sticker_faces", sd_sunglasses_whooo = "vo_sd_sunglasses_whooo",
            hh_parent_callingchild01 = "vo_hh_parent_callingchild01", hh_parent_callingchild02 = "vo_hh_parent_callingchild02",
            hh_parent_callingchild03 = "vo_hh_parent_callingchild03", hh_parent_callingchildren = "vo_hh_parent_callingchildren",
            hh_tottle_sniffing = "vo_hh_tottle_sniffing", hh_parent_story_loop = "vo_hh_parent_story_loop";
    }
}
