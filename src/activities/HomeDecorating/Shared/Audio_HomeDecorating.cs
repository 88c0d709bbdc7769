namespace Mobbi.HomeDecorating;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_HomeDecorating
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
            default_mobbi_door_close = "sfx_default_mobbi_door_close", hd_swish_small = "sfx_hd_swish_small",
            hd_mobbi_bubble_spawn_loop = "sfx_hd_mobbi_bubble_spawn_loop", hd_mobbi_pug_bark = "sfx_hd_mobbi_pug_bark",
            hd_mobbi_pug_bark_snuffle = "sfx_hd_mobbi_pug_bark_snuffle", hd_mini_success = "sfx_hd_mini_success",
            hd_item_spawn = "sfx_hd_item_spawn", hd_sticker_messysplat = "sfx_hd_sticker_messysplat", hd_cloud_rain = "sfx_hd_cloud_rain",
            hd_mobbi_cloud_puff = "sfx_hd_mobbi_cloud_puff", hd_mobbi_dog_bark = "vo_hd_mobbi_dog_bark",
            hd_mobbi_dog_moan = "vo_hd_mobbi_dog_moan", hd_mobbi_dog_panting = "vo_hd_mobbi_dog_panting",
            hd_sink_tap_on = "sfx_hd_sink_tap_on", hd_sink_loop = "sfx_hd_sink_loop", hd_sink_tap_off = "sfx_hd_sink_tap_off",
            hd_cake_mixer_oneShot = "sfx_hd_cake_mixer_oneShot", hd_cake_mixer_switch_on = "sfx_hd_cake_mixer_switch_on",
            hd_cake_mixer_loop = "sfx_hd_cake_mixer_loop", hd_cake_mixer_switch_off = "sfx_hd_cake_mixer_switch_off",
            hd_cake_mixer_sloppy = "sfx_hd_cake_mixer_sloppy", hd_dog_snoring = "sfx_hd_dog_snoring",
            hd_evening_dinner_loop = "sfx_hd_evening_dinner_loop", hd_vegetables_particles = "sfx_hd_vegetables_particles",
            hd_drawer_stars = "sfx_hd_drawer_stars", hd_drawer_vegetable = "sfx_hd_drawer_vegetable",
            hd_drawer_waterjet = "sfx_hd_drawer_waterjet", hd_brick_starlight = "sfx_hd_brick_starlight",
            hd_tomato_brick = "sfx_hd_tomato_brick", hd_vine_shake_particles = "sfx_hd_vine_shake_particles",
            hd_squeaky_toy = "sfx_hd_squeaky_toy", hd_brick_wall_click = "sfx_hd_brick_wall_click", hd_slide_down = "sfx_hd_slide_down",
            hd_sticker_iceskating = "sfx_hd_sticker_iceskating", hd_sticker_balloons = "sfx_hd_sticker_balloons",
            hd_sticker_giraffe1 = "sfx_hd_sticker_giraffe1", hd_sticker_fancycar = "sfx_hd_sticker_fancycar",
            hd_sticker_firefighter = "sfx_hd_sticker_firefighter", hd_sticker_song = "sfx_hd_sticker_song",
            hd_sticker_campvan = "sfx_hd_sticker_campvan", hd_sticker_plane = "sfx_hd_sticker_plane",
            hd_sticker_construction = "sfx_hd_sticker_construction", hd_sticker_carrot = "sfx_hd_sticker_carrot",
            hd_sticker_doc = "sfx_hd_sticker_doc", hd_sticker_penguin = "sfx_hd_sticker_penguin",
            hd_sticker_feelinggood = "sfx_hd_sticker_feelinggood", hd_sticker_girl = "sfx_hd_sticker_girl",
            hd_sticker_dinner = "sfx_hd_sticker_dinner", hd_sticker_cake = "sfx_hd_sticker_cake",
            hd_sticker_carousel = "sfx_hd_sticker_carousel", hd_sticker_boating = "sfx_hd_sticker_boating",
            hd_sticker_submarine = "sfx_hd_sticker_submarine", hd_sticker_giraffe2 = "sfx_hd_sticker_giraffe2",
            hd_sticker_rocket = "sfx_hd_sticker_rocket", hd_sticker_duckyonaskate = "sfx_hd_sticker_duckyonaskate",
            hd_sticker_fire = "sfx_hd_sticker_fire", hd_sticker_santa = "sfx_hd_sticker_santa",
            hd_sticker_summer = "sfx_hd_sticker_summer", hd_sticker_car = "sfx_hd_sticker_car",
            hd_mobbi_prompt_01 = "sfx_hd_mobbi_prompt_01", hd_hoover_oneshot = "sfx_hd_hoover_oneshot";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            or_treatit_treated_relief = "vo_or_treatit_treated_relief", or_checkup_idle_whistle = "vo_or_checkup_idle_whistle",
            or_waitingroom_doctor_calling = "vo_or_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", or_bathroom_dad_needs_to_pee = "vo_or_bathroom_dad_needs_to_pee",
            or_bathroom_mum_needs_to_pee = "vo_or_bathroom_mum_needs_to_pee",
            or_bathroom_kid_needs_to_pee = "vo_or_bathroom_kid_needs_to_pee", sd_sticker_faces = "vo_sd_sticker_faces";
    }
}
