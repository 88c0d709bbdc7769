namespace Mobbi.Treehouse;

/// <summary>
/// Names of the treehouse sounds. They are played with <see cref="Toybox.Sound.PlayIfIdle"/>, so that a sound never overlaps itself when
/// the player taps quickly.
/// </summary>
public static class Audio_Treehouse
{
    public static class SFX
    {
        public const string dd_mini_success = "sfx_dd_mini_success";
        public const string default_brick_click_01 = "sfx_default_brick_click_01";
        public const string default_brick_drop_01 = "sfx_default_brick_drop_01";
        public const string default_brick_movement_01 = "sfx_default_brick_movement_01";
        public const string default_brick_un_click = "sfx_default_brick_un_click";
        public const string default_bubble_pop = "sfx_default_bubble_pop";
        public const string default_bubbles_short = "sfx_default_bubbles_short";
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_general_success = "sfx_default_general_success";
        public const string default_harp_gliss_short = "sfx_default_harp_gliss_short";
        public const string default_item_appear = "sfx_default_item_appear";
        public const string default_item_transition = "sfx_default_item_transition";
        public const string default_jump = "sfx_default_jump";
        public const string default_lunchtime_sauce = "sfx_default_lunchtime_sauce";
        public const string default_mobbi_door_close = "sfx_default_mobbi_door_close";
        public const string default_mobbi_door_open = "sfx_default_mobbi_door_open";
        public const string default_photo_swish = "sfx_default_photo_swish";
        public const string default_prompt = "sfx_default_prompt";
        public const string default_rainbow_01 = "sfx_default_rainbow_01";
        public const string default_slide_down_bump = "sfx_default_slide_down_bump";
        public const string default_slide_down_collide = "sfx_default_slide_down_collide";
        public const string default_splash = "sfx_default_splash";
        public const string default_spring_01 = "sfx_default_spring_01";
        public const string default_spring_02 = "sfx_default_spring_02";
        public const string default_spring_03 = "sfx_default_spring_03";
        public const string default_starAppear = "sfx_default_starAppear";
        public const string default_star_sequence = "sfx_default_star_sequence";
        public const string default_sub_item_connect = "sfx_default_sub_item_connect";
        public const string default_swish_small = "sfx_default_swish_small";
        public const string mf_cloud_rain = "sfx_mf_cloud_rain";
        public const string mf_fireworks_mixed = "sfx_mf_fireworks_mixed";
        public const string mf_kids_cheer = "sfx_mf_kids_cheer";
        public const string th_ambience_dreamsequence_loop = "sfx_th_ambience_dreamsequence_loop";
        public const string th_ambience_night_loop = "sfx_th_ambience_night_loop";
        public const string th_ambience_peekaboo_loop = "sfx_th_ambience_peekaboo_loop";
        public const string th_ambience_predream_loop = "sfx_th_ambience_predream_loop";
        public const string th_birdsong_correct = "sfx_th_birdsong_correct";
        public const string th_birdsong_incorrect = "sfx_th_birdsong_incorrect";
        public const string th_bridge_spin = "sfx_th_bridge_spin";
        public const string th_campfire_burning_loop = "sfx_th_campfire_burning_loop";
        public const string th_campfire_fire_blaze = "sfx_th_campfire_fire_blaze";
        public const string th_cat_correct = "sfx_th_cat_correct";
        public const string th_cat_incorrect = "sfx_th_cat_incorrect";
        public const string th_door_teleportation = "sfx_th_door_teleportation";
        public const string th_dream_loop = "mus_th_dream_loop";
        public const string th_dream_teleportation_animation = "sfx_th_dream_teleportation_animation";
        public const string th_dream_transition_in = "sfx_th_dream_transition_in";
        public const string th_dream_transition_out = "sfx_th_dream_transition_out";
        public const string th_duck_quack = "vo_th_duck_quack";
        public const string th_evening_loop = "mus_th_evening_loop";
        public const string th_fireflies_on_tap = "sfx_th_fireflies_on_tap";
        public const string th_hoover_oneshot = "sfx_th_hoover_oneshot";
        public const string th_mini_success = "sfx_th_mini_success";
        public const string th_mobbi_bubble_spawn_loop = "sfx_th_mobbi_bubble_spawn_loop";
        public const string th_mobbi_playground_slide = "sfx_th_mobbi_playground_slide";
        public const string th_mobbi_playground_slide_down_colide = "sfx_th_mobbi_playground_slide_down_colide";
        public const string th_mobbi_playground_slide_down_single_bump = "sfx_th_mobbi_playground_slide_down_single_bump";
        public const string th_mobbi_pug_bark = "sfx_th_mobbi_pug_bark";
        public const string th_mobbi_pug_bark_snuffle = "sfx_th_mobbi_pug_bark_snuffle";
        public const string th_mobbi_squirrel_call = "sfx_th_mobbi_squirrel_call";
        public const string th_mobbi_wateringcan_loop = "sfx_th_mobbi_wateringcan_loop";
        public const string th_mobbi_wateringcan_pickup = "sfx_th_mobbi_wateringcan_pickup";
        public const string th_multidoor_close = "sfx_th_multidoor_close";
        public const string th_multidoor_open = "sfx_th_multidoor_open";
        public const string th_park_ambient_loop = "sfx_th_park_ambient_loop";
        public const string th_peek_mischief = "sfx_th_peek_mischief";
        public const string th_silence_for_customevents = "sfx_th_silence_for_customevents";
        public const string th_skateboard_drop = "sfx_th_skateboard_drop";
        public const string th_skateboard_fullsequence_01 = "sfx_th_skateboard_fullsequence_01";
        public const string th_skateboard_fullsequence_02 = "sfx_th_skateboard_fullsequence_02";
        public const string th_skateboard_fullsequence_03 = "sfx_th_skateboard_fullsequence_03";
        public const string th_skateboard_fullsequence_04 = "sfx_th_skateboard_fullsequence_04";
        public const string th_skatepark_loop = "mus_th_skatepark_loop";
        public const string th_skateparkradio_disco = "mus_th_skateparkradio_disco";
        public const string th_squirrel_correct = "sfx_th_squirrel_correct";
        public const string th_squirrel_incorrect = "sfx_th_squirrel_incorrect";
        public const string th_swish_small = "sfx_th_swish_small";
        public const string th_uke_on_touch = "sfx_th_uke_on_touch";
        public const string th_umbrella_flyup = "sfx_th_umbrella_flyup";
        public const string th_umbrella_magic_sparkles = "sfx_th_umbrella_magic_sparkles";
        public const string th_wheelbarrow_wiggle = "sfx_th_wheelbarrow_wiggle";
        public const string th_winch_loop = "sfx_th_winch_loop";
        public const string th_winch_stop = "sfx_th_winch_stop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string th_grandma_spin = "vo_th_grandma_spin";
    }
}
