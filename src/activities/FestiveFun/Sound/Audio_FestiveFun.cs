namespace Mobbi.FestiveFun;

/// <summary>All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>.</summary>
public static class Audio_FestiveFun
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_swish_small = "sfx_default_swish_small",
            default_silenttrigger = "sfx_default_silenttrigger", fe_chirstmascarol_intro = "mus_fe_chirstmascarol_intro",
            fe_chirstmascarol_outro = "mus_fe_chirstmascarol_outro", fe_chimessfx_musicstarter_01 = "sfx_fe_chimessfx_musicstarter_01",
            fe_chimessfx_musicstarter_02 = "sfx_fe_chimessfx_musicstarter_02", fe_hoover_oneshot = "sfx_fe_hoover_oneshot",
            fe_christmas_present_chime = "sfx_fe_christmas_present_chime", fe_kids_cheer = "sfx_fe_kids_cheer",
            fe_fireworks_mixed = "sfx_fe_fireworks_mixed", fe_sticker_berry_L = "sfx_fe_sticker_berry_L",
            fe_sticker_berry_R = "sfx_fe_sticker_berry_R", fe_sticker_bun_01 = "sfx_fe_sticker_bun_01",
            fe_sticker_bun_02 = "sfx_fe_sticker_bun_02", fe_sticker_candycane = "sfx_fe_sticker_candycane",
            fe_sticker_chocolate_01 = "sfx_fe_sticker_chocolate_01", fe_sticker_chocolate_02 = "sfx_fe_sticker_chocolate_02",
            fe_sticker_chocolate_03 = "sfx_fe_sticker_chocolate_03", fe_sticker_christmas_lights = "sfx_fe_sticker_christmas_lights",
            fe_sticker_christmas_tree = "sfx_fe_sticker_christmas_tree", fe_sticker_fondanthair_man = "sfx_fe_sticker_fondanthair_man",
            fe_sticker_fondanthair_woman = "sfx_fe_sticker_fondanthair_woman",
            fe_sticker_frosted_cupcake = "sfx_fe_sticker_frosted_cupcake",
            fe_sticker_gingerbread_heart = "sfx_fe_sticker_gingerbread_heart", fe_sticker_icecream = "sfx_fe_sticker_icecream",
            fe_sticker_icing_eyebrows = "sfx_fe_sticker_icing_eyebrows", fe_sticker_icing_mouth_01 = "sfx_fe_sticker_icing_mouth_01",
            fe_sticker_icing_mouth_02 = "sfx_fe_sticker_icing_mouth_02", fe_sticker_icing_mouth_03 = "sfx_fe_sticker_icing_mouth_03",
            fe_sticker_icing_wiggly = "sfx_fe_sticker_icing_wiggly", fe_sticker_moustache = "sfx_fe_sticker_moustache",
            fe_sticker_smartie_01 = "sfx_fe_sticker_smartie_01", fe_sticker_smartie_02 = "sfx_fe_sticker_smartie_02",
            fe_sticker_smartie_03 = "sfx_fe_sticker_smartie_03", fe_sticker_smartie_04 = "sfx_fe_sticker_smartie_04",
            fe_sticker_smartie_L = "sfx_fe_sticker_smartie_L", fe_sticker_smartie_R = "sfx_fe_sticker_smartie_R",
            fe_sticker_snowflake = "sfx_fe_sticker_snowflake", fe_sticker_snowman = "sfx_fe_sticker_snowman",
            fe_sticker_snowwoman = "sfx_fe_sticker_snowwoman", fe_sticker_sugar_puff = "sfx_fe_sticker_sugar_puff",
            fe_sticker_cinnamon_whirl = "vo_fe_sticker_cinnamon_whirl", fe_sticker_christmas_cake = "vo_fe_sticker_christmas_cake",
            fe_sticker_chocolate_cake = "vo_fe_sticker_chocolate_cake", fe_sticker_hot_chocolate = "vo_fe_sticker_hot_chocolate",
            fe_sticker_hot_chocolate_part_02 = "vo_fe_sticker_hot_chocolate_part_02",
            fe_sticker_christmas_present_01 = "sfx_fe_sticker_christmas_present_01",
            fe_sticker_christmas_present_02 = "sfx_fe_sticker_christmas_present_02",
            fe_sticker_christmas_present_03 = "sfx_fe_sticker_christmas_present_03", fe_sticker_sledge = "vo_fe_sticker_sledge",
            fe_sticker_fireplace = "sfx_fe_sticker_fireplace", fe_sticker_kid_01 = "vo_fe_sticker_kid_01",
            fe_sticker_kid_02 = "vo_fe_sticker_kid_02", fe_sticker_santa_hohoho = "vo_fe_sticker_santa_hohoho",
            fe_sticker_star = "sfx_fe_sticker_star", fe_mobbi_prompt = "sfx_fe_mobbi_prompt",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_lunchtime_sauce = "sfx_default_lunchtime_sauce", default_splash = "sfx_default_splash",
            default_spring_01 = "sfx_default_spring_01", default_spring_02 = "sfx_default_spring_02",
            default_spring_03 = "sfx_default_spring_03", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            fe_swish_small = "sfx_fe_swish_small", fe_mobbi_bubble_spawn_loop = "sfx_fe_mobbi_bubble_spawn_loop",
            fe_mini_success = "sfx_fe_mini_success", fe_item_spawn = "sfx_fe_item_spawn",
            fe_sticker_messysplat = "sfx_fe_sticker_messysplat", fe_cloud_rain = "sfx_fe_cloud_rain",
            fe_mobbi_cloud_puff = "sfx_fe_mobbi_cloud_puff", fe_cake_mixer_oneShot = "sfx_fe_cake_mixer_oneShot",
            fe_cake_mixer_switch_on = "sfx_fe_cake_mixer_switch_on", fe_cake_mixer_loop = "sfx_fe_cake_mixer_loop",
            fe_cake_mixer_switch_off = "sfx_fe_cake_mixer_switch_off", fe_cake_mixer_sloppy = "sfx_fe_cake_mixer_sloppy",
            fe_screensplash = "sfx_fe_screensplash", fe_brick_starlight = "sfx_fe_brick_starlight",
            fe_christmas_confetti_burst = "sfx_fe_christmas_confetti_burst", fe_campfire_burning_loop = "sfx_fe_campfire_burning_loop",
            fe_campfire_fire_blaze = "sfx_fe_campfire_fire_blaze", fe_drawer_open_close = "sfx_fe_drawer_open_close",
            fe_cookiesandcards_loop = "mus_fe_cookiesandcards_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            fe_treatit_treated_relief = "vo_fe_treatit_treated_relief", fe_checkup_idle_whistle = "vo_fe_checkup_idle_whistle",
            fe_waitingroom_doctor_calling = "vo_fe_waitingroom_doctor_calling", or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn",
            or_mobbi_drink_ah = "vo_or_mobbi_drink_ah", or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping",
            or_mobbi_drink_sip = "vo_or_mobbi_drink_sip", fe_sticker_faces = "vo_fe_sticker_faces",
            fe_sunglasses_whooo = "vo_fe_sunglasses_whooo", fe_santa_hohoho = "vo_fe_santa_hohoho";
    }

    /// <summary>The stems of the carol.</summary>
    public static class Global
    {
        public const string
            PlaylistController_ChristmasCarol_guitar = "mus_PlaylistController_ChristmasCarol_guitar",
            PlaylistController_ChristmasCarol_jingles = "mus_PlaylistController_ChristmasCarol_jingles",
            PlaylistController_ChristmasCarol_tubebells = "mus_PlaylistController_ChristmasCarol_tubebells",
            PlaylistController_ChristmasCarol_adult01 = "mus_PlaylistController_ChristmasCarol_adult01",
            PlaylistController_ChristmasCarol_adult02 = "mus_PlaylistController_ChristmasCarol_adult02",
            PlaylistController_ChristmasCarol_adult03 = "mus_PlaylistController_ChristmasCarol_adult03",
            PlaylistController_ChristmasCarol_child01 = "mus_PlaylistController_ChristmasCarol_child01",
            PlaylistController_ChristmasCarol_child02 = "mus_PlaylistController_ChristmasCarol_child02",
            PlaylistController_ChristmasCarol_child03 = "mus_PlaylistController_ChristmasCarol_child03",
            PlaylistController_ChristmasCarol_specialchildren = "mus_PlaylistController_ChristmasCarol_specialchildren",
            ChristmasCarol_OneShot_guitar = "mus_ChristmasCarol_OneShot_guitar",
            ChristmasCarol_OneShot_jingles = "mus_ChristmasCarol_OneShot_jingles",
            ChristmasCarol_OneShot_tubebells = "mus_ChristmasCarol_OneShot_tubebells",
            ChristmasCarol_OneShot_adult01 = "mus_ChristmasCarol_OneShot_adult01",
            ChristmasCarol_OneShot_adult02 = "mus_ChristmasCarol_OneShot_adult02",
            ChristmasCarol_OneShot_adult03 = "mus_ChristmasCarol_OneShot_adult03",
            ChristmasCarol_OneShot_child01 = "mus_ChristmasCarol_OneShot_child01",
            ChristmasCarol_OneShot_child02 = "mus_ChristmasCarol_OneShot_child02",
            ChristmasCarol_OneShot_child03 = "mus_ChristmasCarol_OneShot_child03",
            ChristmasCarol_OneShot_specialchildren = "mus_ChristmasCarol_OneShot_specialchildren",
            ChristmasCarol_OneShot_kickdrum = "mus_ChristmasCarol_OneShot_kickdrum",
            ChristmasCarol_OneShot_intro = "mus_ChristmasCarol_OneShot_intro";
    }
}
