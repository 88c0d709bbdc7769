namespace Mobbi.FestiveFun;

/// <summary>
/// Names of all sounds in the winter holiday play set. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not
/// stack the same sound.
/// </summary>
public static class Audio_FestiveFun
{
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string default_silenttrigger = "sfx_default_silenttrigger";
        public const string fe_chirstmascarol_intro = "mus_fe_chirstmascarol_intro";
        public const string fe_chirstmascarol_outro = "mus_fe_chirstmascarol_outro";
        public const string fe_chimessfx_musicstarter_01 = "sfx_fe_chimessfx_musicstarter_01";
        public const string fe_chimessfx_musicstarter_02 = "sfx_fe_chimessfx_musicstarter_02";
        public const string fe_hoover_oneshot = "sfx_fe_hoover_oneshot";
        public const string fe_christmas_present_chime = "sfx_fe_christmas_present_chime";
        public const string fe_kids_cheer = "sfx_fe_kids_cheer";
        public const string fe_fireworks_mixed = "sfx_fe_fireworks_mixed";
        public const string fe_sticker_berry_L = "sfx_fe_sticker_berry_L";
        public const string fe_sticker_berry_R = "sfx_fe_sticker_berry_R";
        public const string fe_sticker_bun_01 = "sfx_fe_sticker_bun_01";
        public const string fe_sticker_bun_02 = "sfx_fe_sticker_bun_02";
        public const string fe_sticker_candycane = "sfx_fe_sticker_candycane";
        public const string fe_sticker_chocolate_01 = "sfx_fe_sticker_chocolate_01";
        public const string fe_sticker_chocolate_02 = "sfx_fe_sticker_chocolate_02";
        public const string fe_sticker_chocolate_03 = "sfx_fe_sticker_chocolate_03";
        public const string fe_sticker_christmas_lights = "sfx_fe_sticker_christmas_lights";
        public const string fe_sticker_christmas_tree = "sfx_fe_sticker_christmas_tree";
        public const string fe_sticker_fondanthair_man = "sfx_fe_sticker_fondanthair_man";
        public const string fe_sticker_fondanthair_woman = "sfx_fe_sticker_fondanthair_woman";
        public const string fe_sticker_frosted_cupcake = "sfx_fe_sticker_frosted_cupcake";
        public const string fe_sticker_gingerbread_heart = "sfx_fe_sticker_gingerbread_heart";
        public const string fe_sticker_icecream = "sfx_fe_sticker_icecream";
        public const string fe_sticker_icing_eyebrows = "sfx_fe_sticker_icing_eyebrows";
        public const string fe_sticker_icing_mouth_01 = "sfx_fe_sticker_icing_mouth_01";
        public const string fe_sticker_icing_mouth_02 = "sfx_fe_sticker_icing_mouth_02";
        public const string fe_sticker_icing_mouth_03 = "sfx_fe_sticker_icing_mouth_03";
        public const string fe_sticker_icing_wiggly = "sfx_fe_sticker_icing_wiggly";
        public const string fe_sticker_moustache = "sfx_fe_sticker_moustache";
        public const string fe_sticker_smartie_01 = "sfx_fe_sticker_smartie_01";
        public const string fe_sticker_smartie_02 = "sfx_fe_sticker_smartie_02";
        public const string fe_sticker_smartie_03 = "sfx_fe_sticker_smartie_03";
        public const string fe_sticker_smartie_04 = "sfx_fe_sticker_smartie_04";
        public const string fe_sticker_smartie_L = "sfx_fe_sticker_smartie_L";
        public const string fe_sticker_smartie_R = "sfx_fe_sticker_smartie_R";
        public const string fe_sticker_snowflake = "sfx_fe_sticker_snowflake";
        public const string fe_sticker_snowman = "sfx_fe_sticker_snowman";
        public const string fe_sticker_snowwoman = "sfx_fe_sticker_snowwoman";
        public const string fe_sticker_sugar_puff = "sfx_fe_sticker_sugar_puff";
        public const string fe_sticker_cinnamon_whirl = "vo_fe_sticker_cinnamon_whirl";
        public const string fe_sticker_christmas_cake = "vo_fe_sticker_christmas_cake";
        public const string fe_sticker_chocolate_cake = "vo_fe_sticker_chocolate_cake";
        public const string fe_sticker_hot_chocolate = "vo_fe_sticker_hot_chocolate";
        public const string fe_sticker_hot_chocolate_part_02 = "vo_fe_sticker_hot_chocolate_part_02";
        public const string fe_sticker_christmas_present_01 = "sfx_fe_sticker_christmas_present_01";
        public const string fe_sticker_christmas_present_02 = "sfx_fe_sticker_christmas_present_02";
        public const string fe_sticker_christmas_present_03 = "sfx_fe_sticker_christmas_present_03";
        public const string fe_sticker_sledge = "vo_fe_sticker_sledge";
        public const string fe_sticker_fireplace = "sfx_fe_sticker_fireplace";
        public const string fe_sticker_kid_01 = "vo_fe_sticker_kid_01";
        public const string fe_sticker_kid_02 = "vo_fe_sticker_kid_02";
        public const string fe_sticker_santa_hohoho = "vo_fe_sticker_santa_hohoho";
        public const string fe_sticker_star = "sfx_fe_sticker_star";
        public const string fe_mobbi_prompt = "sfx_fe_mobbi_prompt";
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
        public const string fe_swish_small = "sfx_fe_swish_small";
        public const string fe_mobbi_bubble_spawn_loop = "sfx_fe_mobbi_bubble_spawn_loop";
        public const string fe_mini_success = "sfx_fe_mini_success";
        public const string fe_item_spawn = "sfx_fe_item_spawn";
        public const string fe_sticker_messysplat = "sfx_fe_sticker_messysplat";
        public const string fe_cloud_rain = "sfx_fe_cloud_rain";
        public const string fe_mobbi_cloud_puff = "sfx_fe_mobbi_cloud_puff";
        public const string fe_cake_mixer_oneShot = "sfx_fe_cake_mixer_oneShot";
        public const string fe_cake_mixer_switch_on = "sfx_fe_cake_mixer_switch_on";
        public const string fe_cake_mixer_loop = "sfx_fe_cake_mixer_loop";
        public const string fe_cake_mixer_switch_off = "sfx_fe_cake_mixer_switch_off";
        public const string fe_cake_mixer_sloppy = "sfx_fe_cake_mixer_sloppy";
        public const string fe_screensplash = "sfx_fe_screensplash";
        public const string fe_brick_starlight = "sfx_fe_brick_starlight";
        public const string fe_christmas_confetti_burst = "sfx_fe_christmas_confetti_burst";
        public const string fe_campfire_burning_loop = "sfx_fe_campfire_burning_loop";
        public const string fe_campfire_fire_blaze = "sfx_fe_campfire_fire_blaze";
        public const string fe_drawer_open_close = "sfx_fe_drawer_open_close";
        public const string fe_cookiesandcards_loop = "mus_fe_cookiesandcards_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string fe_treatit_treated_relief = "vo_fe_treatit_treated_relief";
        public const string fe_checkup_idle_whistle = "vo_fe_checkup_idle_whistle";
        public const string fe_waitingroom_doctor_calling = "vo_fe_waitingroom_doctor_calling";
        public const string or_mobbi_kid_yawn = "vo_or_mobbi_kid_yawn";
        public const string or_mobbi_drink_ah = "vo_or_mobbi_drink_ah";
        public const string or_mobbi_drink_gulpping = "vo_or_mobbi_drink_gulpping";
        public const string or_mobbi_drink_sip = "vo_or_mobbi_drink_sip";
        public const string fe_sticker_faces = "vo_fe_sticker_faces";
        public const string fe_sunglasses_whooo = "vo_fe_sunglasses_whooo";
        public const string fe_santa_hohoho = "vo_fe_santa_hohoho";
    }

    /// <summary>Names of the carol's stems, each with the part of one singer or instrument.</summary>
    public static class Global
    {
        public const string PlaylistController_ChristmasCarol_guitar = "mus_PlaylistController_ChristmasCarol_guitar";
        public const string PlaylistController_ChristmasCarol_jingles = "mus_PlaylistController_ChristmasCarol_jingles";
        public const string PlaylistController_ChristmasCarol_tubebells = "mus_PlaylistController_ChristmasCarol_tubebells";
        public const string PlaylistController_ChristmasCarol_adult01 = "mus_PlaylistController_ChristmasCarol_adult01";
        public const string PlaylistController_ChristmasCarol_adult02 = "mus_PlaylistController_ChristmasCarol_adult02";
        public const string PlaylistController_ChristmasCarol_adult03 = "mus_PlaylistController_ChristmasCarol_adult03";
        public const string PlaylistController_ChristmasCarol_child01 = "mus_PlaylistController_ChristmasCarol_child01";
        public const string PlaylistController_ChristmasCarol_child02 = "mus_PlaylistController_ChristmasCarol_child02";
        public const string PlaylistController_ChristmasCarol_child03 = "mus_PlaylistController_ChristmasCarol_child03";
        public const string PlaylistController_ChristmasCarol_specialchildren = "mus_PlaylistController_ChristmasCarol_specialchildren";
        public const string ChristmasCarol_OneShot_guitar = "mus_ChristmasCarol_OneShot_guitar";
        public const string ChristmasCarol_OneShot_jingles = "mus_ChristmasCarol_OneShot_jingles";
        public const string ChristmasCarol_OneShot_tubebells = "mus_ChristmasCarol_OneShot_tubebells";
        public const string ChristmasCarol_OneShot_adult01 = "mus_ChristmasCarol_OneShot_adult01";
        public const string ChristmasCarol_OneShot_adult02 = "mus_ChristmasCarol_OneShot_adult02";
        public const string ChristmasCarol_OneShot_adult03 = "mus_ChristmasCarol_OneShot_adult03";
        public const string ChristmasCarol_OneShot_child01 = "mus_ChristmasCarol_OneShot_child01";
        public const string ChristmasCarol_OneShot_child02 = "mus_ChristmasCarol_OneShot_child02";
        public const string ChristmasCarol_OneShot_child03 = "mus_ChristmasCarol_OneShot_child03";
        public const string ChristmasCarol_OneShot_specialchildren = "mus_ChristmasCarol_OneShot_specialchildren";
        public const string ChristmasCarol_OneShot_kickdrum = "mus_ChristmasCarol_OneShot_kickdrum";
        public const string ChristmasCarol_OneShot_intro = "mus_ChristmasCarol_OneShot_intro";
    }
}
