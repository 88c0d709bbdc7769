namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Names of all SoundsOfSummer sounds. Play them with <see cref="Toybox.Sound.PlayIfIdle"/>, so that quick taps do not stack the same
/// sound.
/// </summary>
public static class Audio_SoundsOfSummer
{
    public static class SFX
    {
        public const string default_drop_character = "sfx_default_drop_character";
        public const string default_footsteps = "sfx_default_footsteps";
        public const string default_jump = "sfx_default_jump";
        public const string default_slide_down_collide = "sfx_default_slide_down_collide";
        public const string default_slide_down_bump = "sfx_default_slide_down_bump";
        public const string default_swish_small = "sfx_default_swish_small";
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
        public const string sosu_swish_small = "sfx_sosu_swish_small";
        public const string sosu_mobbi_bubble_spawn_loop = "sfx_sosu_mobbi_bubble_spawn_loop";
        public const string sosu_mobbi_playground_slide = "sfx_sosu_mobbi_playground_slide";
        public const string sosu_mobbi_playground_slide_down_colide = "sfx_sosu_mobbi_playground_slide_down_colide";
        public const string sosu_mobbi_playground_slide_down_single_bump = "sfx_sosu_mobbi_playground_slide_down_single_bump";
        public const string sosu_fireflies_on_tap = "sfx_sosu_fireflies_on_tap";
        public const string sosu_recordscratch_long = "sfx_sosu_recordscratch_long";
        public const string sosu_recordscratch_short = "sfx_sosu_recordscratch_short";
        public const string sosu_starfish = "sfx_sosu_starfish";
        public const string sosu_whale_baby = "sfx_sosu_whale_baby";
        public const string sosu_turtle = "sfx_sosu_turtle";
        public const string sosu_treasurechest_open = "sfx_sosu_treasurechest_open";
        public const string sosu_clownfish = "sfx_sosu_clownfish";
        public const string sosu_coral_glow = "sfx_sosu_coral_glow";
        public const string sosu_sequence_wrong = "sfx_sosu_sequence_wrong";
        public const string sosu_flower_purple = "sfx_sosu_flower_purple";
        public const string sosu_treasurechest_ontap = "sfx_sosu_treasurechest_ontap";
        public const string sosu_water_splash_small = "sfx_sosu_water_splash_small";
        public const string sosu_tree_palm_rustle_tap = "sfx_sosu_tree_palm_rustle_tap";
        public const string sosu_bridge_spin_simple = "sfx_sosu_bridge_spin_simple";
        public const string sosu_bridge_spin_fast = "sfx_sosu_bridge_spin_fast";
        public const string sosu_drawer_open = "sfx_sosu_drawer_open";
        public const string sosu_drawer_close = "sfx_sosu_drawer_close";
        public const string sosu_flower_spin = "sfx_sosu_flower_spin";
        public const string sosu_fireworks_on_tap = "sfx_sosu_fireworks_on_tap";
        public const string sosu_underwater_animal_comein = "sfx_sosu_underwater_animal_comein";
        public const string default_bubbles_short_burst = "sfx_default_bubbles_short_burst";
        public const string default_general_success = "sfx_default_general_success";
        public const string default_harp_gliss_short = "sfx_default_harp_gliss_short";
        public const string default_item_appear = "sfx_default_item_appear";
        public const string default_item_transition = "sfx_default_item_transition";
        public const string default_prompt = "sfx_default_prompt";
        public const string default_photo_swish = "sfx_default_photo_swish";
        public const string default_rainbow_01 = "sfx_default_rainbow_01";
        public const string default_starAppear = "sfx_default_starAppear";
        public const string default_star_sequence = "sfx_default_star_sequence";
        public const string default_mini_success = "sfx_default_mini_success";
        public const string defaul_kids_cheer = "sfx_defaul_kids_cheer";
        public const string default_fireworks_mixed = "sfx_default_fireworks_mixed";
        public const string default_cloud_rain = "sfx_default_cloud_rain";
        public const string sosu_summervibes_loop = "mus_sosu_summervibes_loop";
        public const string sosu_discoball_disco = "mus_sosu_discoball_disco";

        /// <summary>Note names of the scale for the giant keyboard and the singing sea creatures, from lowest to highest.</summary>
        public static readonly IReadOnlyList<string> NoteNames = ["C", "D", "E", "F", "G", "A", "B", "C"];

        /// <summary>Returns the sound name for a recorded variation of a note.</summary>
        /// <param name="key">One-based number of the key, from 1 to 8.</param>
        /// <param name="variation">One-based number of the recorded variation.</param>
        public static string NoteName(KeyMode instrument, int key, string name, int variation) =>
            $"sfx_sosu_musicalnotes_{instrument}_0{key}_{name}_0{variation}";
    }

    public abstract class VO : CharacterVoices
    {
        public const string sosu_grandma_spin = "vo_sosu_grandma_spin";
    }
}
