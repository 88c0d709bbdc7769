namespace Mobbi.SoundsOfSummer;

/// <summary>
/// All sounds of the play set by name. Its pieces play them by <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick little fingers cannot
/// pile them up.
/// </summary>
public static class Audio_SoundsOfSummer
{
    public static class SFX
    {
        public const string
            default_drop_character = "sfx_default_drop_character", default_footsteps = "sfx_default_footsteps",
            default_jump = "sfx_default_jump", default_slide_down_collide = "sfx_default_slide_down_collide",
            default_slide_down_bump = "sfx_default_slide_down_bump", default_swish_small = "sfx_default_swish_small",
            default_bubbles_short = "sfx_default_bubbles_short", default_bubble_pop = "sfx_default_bubble_pop",
            default_lunchtime_sauce = "sfx_default_lunchtime_sauce", default_splash = "sfx_default_splash",
            default_spring_01 = "sfx_default_spring_01", default_spring_02 = "sfx_default_spring_02",
            default_spring_03 = "sfx_default_spring_03", default_brick_click_01 = "sfx_default_brick_click_01",
            default_brick_drop_01 = "sfx_default_brick_drop_01", default_brick_movement_01 = "sfx_default_brick_movement_01",
            default_brick_un_click = "sfx_default_brick_un_click", default_sub_item_connect = "sfx_default_sub_item_connect",
            default_mobbi_door_open = "sfx_default_mobbi_door_open", default_mobbi_door_close = "sfx_default_mobbi_door_close",
            sosu_swish_small = "sfx_sosu_swish_small", sosu_mobbi_bubble_spawn_loop = "sfx_sosu_mobbi_bubble_spawn_loop",
            sosu_mobbi_playground_slide = "sfx_sosu_mobbi_playground_slide",
            sosu_mobbi_playground_slide_down_colide = "sfx_sosu_mobbi_playground_slide_down_colide",
            sosu_mobbi_playground_slide_down_single_bump = "sfx_sosu_mobbi_playground_slide_down_single_bump",
            sosu_fireflies_on_tap = "sfx_sosu_fireflies_on_tap", sosu_recordscratch_long = "sfx_sosu_recordscratch_long",
            sosu_recordscratch_short = "sfx_sosu_recordscratch_short", sosu_starfish = "sfx_sosu_starfish",
            sosu_whale_baby = "sfx_sosu_whale_baby", sosu_turtle = "sfx_sosu_turtle",
            sosu_treasurechest_open = "sfx_sosu_treasurechest_open", sosu_clownfish = "sfx_sosu_clownfish",
            sosu_coral_glow = "sfx_sosu_coral_glow", sosu_sequence_wrong = "sfx_sosu_sequence_wrong",
            sosu_flower_purple = "sfx_sosu_flower_purple", sosu_treasurechest_ontap = "sfx_sosu_treasurechest_ontap",
            sosu_water_splash_small = "sfx_sosu_water_splash_small", sosu_tree_palm_rustle_tap = "sfx_sosu_tree_palm_rustle_tap",
            sosu_bridge_spin_simple = "sfx_sosu_bridge_spin_simple", sosu_bridge_spin_fast = "sfx_sosu_bridge_spin_fast",
            sosu_drawer_open = "sfx_sosu_drawer_open", sosu_drawer_close = "sfx_sosu_drawer_close",
            sosu_flower_spin = "sfx_sosu_flower_spin", sosu_fireworks_on_tap = "sfx_sosu_fireworks_on_tap",
            sosu_underwater_animal_comein = "sfx_sosu_underwater_animal_comein",
            default_bubbles_short_burst = "sfx_default_bubbles_short_burst", default_general_success = "sfx_default_general_success",
            default_harp_gliss_short = "sfx_default_harp_gliss_short", default_item_appear = "sfx_default_item_appear",
            default_item_transition = "sfx_default_item_transition", default_prompt = "sfx_default_prompt",
            default_photo_swish = "sfx_default_photo_swish", default_rainbow_01 = "sfx_default_rainbow_01",
            default_starAppear = "sfx_default_starAppear", default_star_sequence = "sfx_default_star_sequence",
            default_mini_success = "sfx_default_mini_success", defaul_kids_cheer = "sfx_defaul_kids_cheer",
            default_fireworks_mixed = "sfx_default_fireworks_mixed", default_cloud_rain = "sfx_default_cloud_rain",
            sosu_summervibes_loop = "mus_sosu_summervibes_loop", sosu_discoball_disco = "mus_sosu_discoball_disco";

        /// <summary>One of the recordings of a note.</summary>
        /// <param name="key">From 1 to 8.</param>
        /// <param name="variation">From 1.</param>
        public static string NoteName(KeyMode instrument, int key, string name, int variation) =>
            $"sfx_sosu_musicalnotes_{instrument}_0{key}_{name}_0{variation}";
    }

    public abstract class VO : CharacterVoices
    {
        public const string
            sosu_grandma_spin = "vo_sosu_grandma_spin";
    }
}
