namespace Mobbi.HomeDecorating;

/// <summary>
/// Sound names of the home decorating play set. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack the
/// same sound.
/// </summary>
public static class Audio_HomeDecorating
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
        public const string hd_swish_small = "sfx_hd_swish_small";
        public const string hd_mobbi_bubble_spawn_loop = "sfx_hd_mobbi_bubble_spawn_loop";
        public const string hd_mobbi_pug_bark = "sfx_hd_mobbi_pug_bark";
        public const string hd_mobbi_pug_bark_snuffle = "sfx_hd_mobbi_pug_bark_snuffle";
        public const string hd_mini_success = "sfx_hd_mini_success";
        public const string hd_item_spawn = "sfx_hd_item_spawn";
        public const string hd_sticker_messysplat = "sfx_hd_sticker_messysplat";
        public const string hd_cloud_rain = "sfx_hd_cloud_rain";
        public const string hd_mobbi_cloud_puff = "sfx_hd_mobbi_cloud_puff";
        public const string hd_mobbi_dog_bark = "vo_hd_mobbi_dog_bark";
        public const string hd_mobbi_dog_moan = "vo_hd_mobbi_dog_moan";
        public const string hd_mobbi_dog_panting = "vo_hd_mobbi_dog_panting";
        public const string hd_sink_tap_on = "sfx_hd_sink_tap_on";
        public const string hd_sink_loop = "sfx_hd_sink_loop";
        public const string hd_sink_tap_off = "sfx_hd_sink_tap_off";
        public const string hd_cake_mixer_oneShot = "sfx_hd_cake_mixer_oneShot";
        public const string hd_cake_mixer_switch_on = "sfx_hd_cake_mixer_switch_on";
        public const string hd_cake_mixer_loop = "sfx_hd_cake_mixer_loop";
        public const string hd_cake_mixer_switch_off = "sfx_hd_cake_mixer_switch_off";
        public const string hd_cake_mixer_sloppy = "sfx_hd_cake_mixer_sloppy";
        public const string hd_dog_snoring = "sfx_hd_dog_snoring";
        public const string hd_evening_dinner_loop = "sfx_hd_evening_dinner_loop";
        public const string hd_vegetables_particles = "sfx_hd_vegetables_particles";
        public const string hd_drawer_stars = "sfx_hd_drawer_stars";
        public const string hd_drawer_vegetable = "sfx_hd_drawer_vegetable";
        public const string hd_drawer_waterjet = "sfx_hd_drawer_waterjet";
        public const string hd_brick_starlight = "sfx_hd_brick_starlight";
        public const string hd_tomato_brick = "sfx_hd_tomato_brick";
        public const string hd_vine_shake_particles = "sfx_hd_vine_shake_particles";
        public const string hd_squeaky_toy = "sfx_hd_squeaky_toy";
        public const string hd_brick_wall_click = "sfx_hd_brick_wall_click";
        public const string hd_slide_down = "sfx_hd_slide_down";
        public const string hd_sticker_iceskating = "sfx_hd_sticker_iceskating";
        public const string hd_sticker_balloons = "sfx_hd_sticker_balloons";
        public const string hd_sticker_giraffe1 = "sfx_hd_sticker_giraffe1";
        public const string hd_sticker_fancycar = "sfx_hd_sticker_fancycar";
        public const string hd_sticker_firefighter = "sfx_hd_sticker_firefighter";
        public const string hd_sticker_song = "sfx_hd_sticker_song";
        public const string hd_sticker_campvan = "sfx_hd_sticker_campvan";
        public const string hd_sticker_plane = "sfx_hd_sticker_plane";
        public const string hd_sticker_construction = "sfx_hd_sticker_construction";
        public const string hd_sticker_carrot = "sfx_hd_sticker_carrot";
        public const string hd_sticker_doc = "sfx_hd_sticker_doc";
        public const string hd_sticker_penguin = "sfx_hd_sticker_penguin";
        public const string hd_sticker_feelinggood = "sfx_hd_sticker_feelinggood";
        public const string hd_sticker_girl = "sfx_hd_sticker_girl";
        public const string hd_sticker_dinner = "sfx_hd_sticker_dinner";
        public const string hd_sticker_cake = "sfx_hd_sticker_cake";
        public const string hd_sticker_carousel = "sfx_hd_sticker_carousel";
        public const string hd_sticker_boating = "sfx_hd_sticker_boating";
        public const string hd_sticker_submarine = "sfx_hd_sticker_submarine";
        public const string hd_sticker_giraffe2 = "sfx_hd_sticker_giraffe2";
        public const string hd_sticker_rocket = "sfx_hd_sticker_rocket";
        public const string hd_sticker_duckyonaskate = "sfx_hd_sticker_duckyonaskate";
        public const string hd_sticker_fire = "sfx_hd_sticker_fire";
        public const string hd_sticker_santa = "sfx_hd_sticker_santa";
        public const string hd_sticker_summer = "sfx_hd_sticker_summer";
        public const string hd_sticker_car = "sfx_hd_sticker_car";
        public const string hd_mobbi_prompt_01 = "sfx_hd_mobbi_prompt_01";
        public const string hd_hoover_oneshot = "sfx_hd_hoover_oneshot";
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
        public const string sd_sticker_faces = "vo_sd_sticker_faces";
    }
}
