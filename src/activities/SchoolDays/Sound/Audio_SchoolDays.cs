namespace Mobbi.SchoolDays;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_SchoolDays
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_swish_small = "sfx_default_swish_small",
            default_silenttrigger = "sfx_default_silenttrigger", default_cloud_puff = "sfx_default_cloud_puff",
            default_door_close = "sfx_default_door_close", default_door_open = "sfx_default_door_open",
            default_fireworks_1 = "sfx_default_fireworks_1", default_fireworks_2 = "sfx_default_fireworks_2",
            default_fireworks_mixed = "sfx_default_fireworks_mixed", default_kids_cheer = "sfx_default_kids_cheer",
            default_sunMultiSpin = "sfx_default_sunMultiSpin", default_plane_engine_loop = "sfx_default_plane_engine_loop",
            default_plane_engine_putt = "sfx_default_plane_engine_putt", default_bubbles_short = "sfx_default_bubbles_short",
            default_bubble_pop = "sfx_default_bubble_pop", default_lunchtime_sauce = "sfx_default_lunchtime_sauce",
            default_splash = "sfx_default_splash", default_spring_01 = "sfx_default_spring_01",
            default_spring_02 = "sfx_default_spring_02", default_spring_03 = "sfx_default_spring_03",
            default_brick_click_01 = "sfx_default_brick_click_01", default_brick_drop_01 = "sfx_default_brick_drop_01",
            default_brick_movement_01 = "sfx_default_brick_movement_01", default_brick_un_click = "sfx_default_brick_un_click",
            default_sub_item_connect = "sfx_default_sub_item_connect", default_mobbi_door_open = "sfx_default_mobbi_door_open",
            default_mobbi_door_close = "sfx_default_mobbi_door_close", default_general_success = "sfx_default_general_success",
            default_harp_gliss_short = "sfx_default_harp_gliss_short", default_item_appear_01 = "sfx_default_item_appear_01",
            default_item_transition = "sfx_default_item_transition", default_prompt_01 = "sfx_default_prompt_01",
            default_photo_swish = "sfx_default_photo_swish", default_rainbow_01 = "sfx_default_rainbow_01",
            default_starAppear = "sfx_default_starAppear", default_star_ping = "sfx_default_star_ping",
            default_star_pop = "sfx_default_star_pop", default_star_sequence = "sfx_default_star_sequence",
            default_mini_success = "sfx_default_mini_success", sd_swish_small = "sfx_sd_swish_small",
            sd_mobbi_bubble_spawn_loop = "sfx_sd_mobbi_bubble_spawn_loop", sd_mobbi_pug_bark = "sfx_sd_mobbi_pug_bark",
            sd_mobbi_pug_bark_snuffle = "sfx_sd_mobbi_pug_bark_snuffle", sd_birdsong_incorrect = "sfx_sd_birdsong_incorrect",
            sd_birdsong_correct = "sfx_sd_birdsong_correct", sd_cat_correct = "sfx_sd_cat_correct",
            sd_cat_incorrect = "sfx_sd_cat_incorrect", sd_squirrel_call = "sfx_sd_squirrel_call",
            sd_squirrel_incorrect = "sfx_sd_squirrel_incorrect", sd_mobbi_squirrel_call = "sfx_sd_mobbi_squirrel_call",
            sd_mobbi_playground_slide = "sfx_sd_mobbi_playground_slide",
            sd_mobbi_playground_slide_down_colide = "sfx_sd_mobbi_playground_slide_down_colide",
            sd_mobbi_playground_slide_down_single_bump = "sfx_sd_mobbi_playground_slide_down_single_bump",
            sd_playground_shuttleengine_loop = "sfx_sd_playground_shuttleengine_loop",
            sd_playground_shuttle_takeoff_landing = "sfx_sd_playground_shuttle_takeoff_landing",
            sd_shuttle_load_unload = "sfx_sd_shuttle_load_unload", sd_whale_spout = "sfx_sd_whale_spout",
            sd_seesaw_squeak = "sfx_sd_seesaw_squeak", sd_swing_squeak = "sfx_sd_swing_squeak",
            sd_discoball_disco = "mus_sd_discoball_disco", sd_schoolday = "mus_sd_schoolday", sd_mobbi_dog_bark = "vo_sd_mobbi_dog_bark",
            sd_mobbi_dog_moan = "vo_sd_mobbi_dog_moan", sd_mobbi_dog_panting = "vo_sd_mobbi_dog_panting",
            sd_ui_button_press = "sfx_sd_ui_button_press", sd_school_bell = "sfx_sd_school_bell", sd_rocket_puff = "sfx_sd_rocket_puff",
            sd_duck_quack = "vo_sd_duck_quack", sd_wheelsonbus_driver_loop = "mus_sd_wheelsonbus_driver_loop",
            sd_wheelsonbus_one_kid_loop = "mus_sd_wheelsonbus_one_kid_loop",
            sd_wheelsonbus_two_kid_loop = "mus_sd_wheelsonbus_two_kid_loop",
            sd_wheelsonbus_three_kid_loop = "mus_sd_wheelsonbus_three_kid_loop", sd_schoolbus_start = "sfx_sd_schoolbus_start",
            sd_schoolbus_loop = "sfx_sd_schoolbus_loop", sd_schoolbus_stop = "sfx_sd_schoolbus_stop",
            sd_schoolbus_beep = "sfx_sd_schoolbus_beep", sd_chicken_cluck = "sfx_sd_chicken_cluck",
            sd_hoover_oneshot_short = "sfx_sd_hoover_oneshot_short", sd_sticker_sunscreen_pour = "sfx_sd_sticker_sunscreen_pour",
            sd_sticker_sunscreen_stop = "sfx_sd_sticker_sunscreen_stop", sd_sticker_messysplat = "sfx_sd_sticker_messysplat",
            sd_cloud_rain = "sfx_sd_cloud_rain", sd_mobbi_cloud_puff = "sfx_sd_mobbi_cloud_puff",
            sd_sticker_boots = "sfx_sd_sticker_boots", sd_sticker_raincoat = "sfx_sd_sticker_raincoat",
            sd_sticker_school = "sfx_sd_sticker_school", sd_sticker_house = "sfx_sd_sticker_house", sd_sticker_hat = "sfx_sd_sticker_hat",
            sd_mini_success = "sfx_sd_mini_success", sd_item_spawn = "sfx_sd_item_spawn",
            sd_bathroom_toilet_flush = "sfx_sd_bathroom_toilet_flush", sd_bathroom_toilet_splash = "sfx_sd_bathroom_toilet_splash",
            sd_bathroom_sink_sequence = "sfx_sd_bathroom_sink_sequence", sd_bathroom_pee_oneshot = "sfx_sd_bathroom_pee_oneshot",
            sd_monkey_call = "vo_sd_monkey_call", sd_sloth_yawn = "vo_sd_sloth_yawn", sd_rockinghorse_left = "sfx_sd_rockinghorse_left",
            sd_counting_spaces_pop = "sfx_sd_counting_spaces_pop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            or_treatit_treated_relief = "vo_or_treatit_treated_relief", or_checkup_idle_whistle = "vo_or_checkup_idle_whistle",
            or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee",
            or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee",
            or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee", sd_classroom_story_loop = "vo_sd_classroom_story_loop",
            sd_sticker_faces = "vo_sd_sticker_faces", sd_sunglasses_whooo = "vo_sd_sunglasses_whooo";
    }
}
