namespace Mobbi.Treehouse;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_Treehouse
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_slide_down_collide = "sfx_default_slide_down_collide",
            default_slide_down_bump = "sfx_default_slide_down_bump", default_swish_small = "sfx_default_swish_small",
            th_ambience_dreamsequence_loop = "sfx_th_ambience_dreamsequence_loop", th_ambience_night_loop = "sfx_th_ambience_night_loop",
            th_ambience_peekaboo_loop = "sfx_th_ambience_peekaboo_loop", th_park_ambient_loop = "sfx_th_park_ambient_loop",
            th_ambience_predream_loop = "sfx_th_ambience_predream_loop", th_silence_for_customevents = "sfx_th_silence_for_customevents",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_lunchtime_sauce = "sfx_default_lunchtime_sauce", default_splash = "sfx_default_splash",
            default_spring_01 = "sfx_default_spring_01", default_spring_02 = "sfx_default_spring_02",
            default_spring_03 = "sfx_default_spring_03", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            th_swish_small = "sfx_th_swish_small", th_mobbi_wateringcan_loop = "sfx_th_mobbi_wateringcan_loop",
            th_mobbi_wateringcan_pickup = "sfx_th_mobbi_wateringcan_pickup", th_campfire_burning_loop = "sfx_th_campfire_burning_loop",
            th_campfire_fire_blaze = "sfx_th_campfire_fire_blaze", th_mobbi_bubble_spawn_loop = "sfx_th_mobbi_bubble_spawn_loop",
            th_winch_loop = "sfx_th_winch_loop", th_winch_stop = "sfx_th_winch_stop", th_multidoor_open = "sfx_th_multidoor_open",
            th_multidoor_close = "sfx_th_multidoor_close", th_mobbi_pug_bark = "sfx_th_mobbi_pug_bark",
            th_mobbi_pug_bark_snuffle = "sfx_th_mobbi_pug_bark_snuffle", th_birdsong_incorrect = "sfx_th_birdsong_incorrect",
            th_birdsong_correct = "sfx_th_birdsong_correct", th_cat_correct = "sfx_th_cat_correct",
            th_cat_incorrect = "sfx_th_cat_incorrect", th_squirrel_correct = "sfx_th_squirrel_correct",
            th_squirrel_incorrect = "sfx_th_squirrel_incorrect", th_mobbi_squirrel_call = "sfx_th_mobbi_squirrel_call",
            th_mobbi_playground_slide = "sfx_th_mobbi_playground_slide",
            th_mobbi_playground_slide_down_colide = "sfx_th_mobbi_playground_slide_down_colide",
            th_mobbi_playground_slide_down_single_bump = "sfx_th_mobbi_playground_slide_down_single_bump",
            th_uke_on_touch = "sfx_th_uke_on_touch", th_fireflies_on_tap = "sfx_th_fireflies_on_tap",
            th_mini_success = "sfx_th_mini_success", th_bridge_spin = "sfx_th_bridge_spin", th_peek_mischief = "sfx_th_peek_mischief",
            th_duck_quack = "vo_th_duck_quack", th_wheelbarrow_wiggle = "sfx_th_wheelbarrow_wiggle",
            th_umbrella_magic_sparkles = "sfx_th_umbrella_magic_sparkles", default_general_success = "sfx_default_general_success",
            default_harp_gliss_short = "sfx_default_harp_gliss_short", default_item_appear = "sfx_default_item_appear",
            default_item_transition = "sfx_default_item_transition", default_prompt = "sfx_default_prompt",
            default_photo_swish = "sfx_default_photo_swish", default_rainbow_01 = "sfx_default_rainbow_01",
            default_starAppear = "sfx_default_starAppear", default_star_sequence = "sfx_default_star_sequence",
            dd_mini_success = "sfx_dd_mini_success", mf_kids_cheer = "sfx_mf_kids_cheer", mf_fireworks_mixed = "sfx_mf_fireworks_mixed",
            mf_cloud_rain = "sfx_mf_cloud_rain", th_dream_transition_in = "sfx_th_dream_transition_in",
            th_dream_transition_out = "sfx_th_dream_transition_out", th_umbrella_flyup = "sfx_th_umbrella_flyup",
            th_door_teleportation = "sfx_th_door_teleportation", th_hoover_oneshot = "sfx_th_hoover_oneshot",
            th_dream_teleportation_animation = "sfx_th_dream_teleportation_animation", th_skateboard_drop = "sfx_th_skateboard_drop",
            th_skateboard_fullsequence_01 = "sfx_th_skateboard_fullsequence_01",
            th_skateboard_fullsequence_02 = "sfx_th_skateboard_fullsequence_02",
            th_skateboard_fullsequence_03 = "sfx_th_skateboard_fullsequence_03",
            th_skateboard_fullsequence_04 = "sfx_th_skateboard_fullsequence_04", th_dream_loop = "mus_th_dream_loop",
            th_evening_loop = "mus_th_evening_loop", th_skateparkradio_disco = "mus_th_skateparkradio_disco",
            th_skatepark_loop = "mus_th_skatepark_loop";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            th_grandma_spin = "vo_th_grandma_spin";
    }
}
