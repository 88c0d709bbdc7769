namespace Mobbi.SchoolDays;

/// <summary>
/// Names of all SchoolDays sounds and voices. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack the
/// same sound.
/// </summary>
public static class Audio_SchoolDays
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
        public const string sd_swish_small = "sfx_sd_swish_small";
        public const string sd_mobbi_bubble_spawn_loop = "sfx_sd_mobbi_bubble_spawn_loop";
        public const string sd_mobbi_pug_bark = "sfx_sd_mobbi_pug_bark";
        public const string sd_mobbi_pug_bark_snuffle = "sfx_sd_mobbi_pug_bark_snuffle";
        public const string sd_birdsong_incorrect = "sfx_sd_birdsong_incorrect";
        public const string sd_birdsong_correct = "sfx_sd_birdsong_correct";
        public const string sd_cat_correct = "sfx_sd_cat_correct";
        public const string sd_cat_incorrect = "sfx_sd_cat_incorrect";
        public const string sd_squirrel_call = "sfx_sd_squirrel_call";
        public const string sd_squirrel_incorrect = "sfx_sd_squirrel_incorrect";
        public const string sd_mobbi_squirrel_call = "sfx_sd_mobbi_squirrel_call";
        public const string sd_mobbi_playground_slide = "sfx_sd_mobbi_playground_slide";
        public const string sd_mobbi_playground_slide_down_colide = "sfx_sd_mobbi_playground_slide_down_colide";
        public const string sd_mobbi_playground_slide_down_single_bump = "sfx_sd_mobbi_playground_slide_down_single_bump";
        public const string sd_playground_shuttleengine_loop = "sfx_sd_playground_shuttleengine_loop";
        public const string sd_playground_shuttle_takeoff_landing = "sfx_sd_playground_shuttle_takeoff_landing";
        public const string sd_shuttle_load_unload = "sfx_sd_shuttle_load_unload";
        public const string sd_whale_spout = "sfx_sd_whale_spout";
        public const string sd_seesaw_squeak = "sfx_sd_seesaw_squeak";
        public const string sd_swing_squeak = "sfx_sd_swing_squeak";
        public const string sd_discoball_disco = "mus_sd_discoball_disco";
        public const string sd_schoolday = "mus_sd_schoolday";
        public const string sd_mobbi_dog_bark = "vo_sd_mobbi_dog_bark";
        public const string sd_mobbi_dog_moan = "vo_sd_mobbi_dog_moan";
        public const string sd_mobbi_dog_panting = "vo_sd_mobbi_dog_panting";
        public const string sd_ui_button_press = "sfx_sd_ui_button_press";
        public const string sd_school_bell = "sfx_sd_school_bell";
        public const string sd_rocket_puff = "sfx_sd_rocket_puff";
        public const string sd_duck_quack = "vo_sd_duck_quack";
        public const string sd_wheelsonbus_driver_loop = "mus_sd_wheelsonbus_driver_loop";
        public const string sd_wheelsonbus_one_kid_loop = "mus_sd_wheelsonbus_one_kid_loop";
        public const string sd_wheelsonbus_two_kid_loop = "mus_sd_wheelsonbus_two_kid_loop";
        public const string sd_wheelsonbus_three_kid_loop = "mus_sd_wheelsonbus_three_kid_loop";
        public const string sd_schoolbus_start = "sfx_sd_schoolbus_start";
        public const string sd_schoolbus_loop = "sfx_sd_schoolbus_loop";
        public const string sd_schoolbus_stop = "sfx_sd_schoolbus_stop";
        public const string sd_schoolbus_beep = "sfx_sd_schoolbus_beep";
        public const string sd_chicken_cluck = "sfx_sd_chicken_cluck";
        public const string sd_hoover_oneshot_short = "sfx_sd_hoover_oneshot_short";
        public const string sd_sticker_sunscreen_pour = "sfx_sd_sticker_sunscreen_pour";
        public const string sd_sticker_sunscreen_stop = "sfx_sd_sticker_sunscreen_stop";
        public const string sd_sticker_messysplat = "sfx_sd_sticker_messysplat";
        public const string sd_cloud_rain = "sfx_sd_cloud_rain";
        public const string sd_mobbi_cloud_puff = "sfx_sd_mobbi_cloud_puff";
        public const string sd_sticker_boots = "sfx_sd_sticker_boots";
        public const string sd_sticker_raincoat = "sfx_sd_sticker_raincoat";
        public const string sd_sticker_school = "sfx_sd_sticker_school";
        public const string sd_sticker_house = "sfx_sd_sticker_house";
        public const string sd_sticker_hat = "sfx_sd_sticker_hat";
        public const string sd_mini_success = "sfx_sd_mini_success";
        public const string sd_item_spawn = "sfx_sd_item_spawn";
        public const string sd_bathroom_toilet_flush = "sfx_sd_bathroom_toilet_flush";
        public const string sd_bathroom_toilet_splash = "sfx_sd_bathroom_toilet_splash";
        public const string sd_bathroom_sink_sequence = "sfx_sd_bathroom_sink_sequence";
        public const string sd_bathroom_pee_oneshot = "sfx_sd_bathroom_pee_oneshot";
        public const string sd_monkey_call = "vo_sd_monkey_call";
        public const string sd_sloth_yawn = "vo_sd_sloth_yawn";
        public const string sd_rockinghorse_left = "sfx_sd_rockinghorse_left";
        public const string sd_counting_spaces_pop = "sfx_sd_counting_spaces_pop";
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
        public const string sd_classroom_story_loop = "vo_sd_classroom_story_loop";
        public const string sd_sticker_faces = "vo_sd_sticker_faces";
        public const string sd_sunglasses_whooo = "vo_sd_sunglasses_whooo";
    }
}
