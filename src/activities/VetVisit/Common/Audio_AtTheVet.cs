namespace Mobbi.AtTheVet;

/// <summary>
/// Names of the sounds in the vet play set, and methods for playing them. A sound that is already playing is not restarted, so that quick
/// taps do not stack sounds.
/// </summary>
static class Audio_AtTheVet
{
    public static PlayingSound? PlaySound(string id) => Sound.PlayIfIdle(id);
    public static PlayingSound? PlaySoundOnTransform(string id, Transform transform) => Sound.PlayIfIdle(id, transform);

    public abstract class SFX : BrickSounds
    {
        public const string avet_bigben_ring = "sfx_avet_bigben_ring";
        public const string avet_frisbee_throw = "sfx_avet_frisbee_throw";
        public const string avet_playground_slide = "sfx_avet_playground_slide";
        public const string avet_playground_slide_collide = "sfx_avet_playground_slide_collide";
        public const string avet_playground_single_bump = "sfx_avet_playground_single_bump";
        public const string avet_thought_bubble_in = "sfx_avet_thought_bubble_in";
        public const string avet_thought_bubble_out = "sfx_avet_thought_bubble_out";
        public const string avet_treat_eating = "sfx_avet_treat_eating";
        public const string avet_tree_rustle_tap = "sfx_avet_tree_rustle_tap";
        public const string avet_water_splash_small = "sfx_avet_water_splash_small";
        public const string avet_lullaby_rockabye_oneshot = "mus_avet_lullaby_rockabye_oneshot";
        public const string avet_hearts_get_second = "sfx_avet_hearts_get_second";
        public const string avet_hearts_get_third = "sfx_avet_hearts_get_third";
        public const string avet_hearts_get_fourth = "sfx_avet_hearts_get_fourth";
        public const string avet_hearts_lose_second = "sfx_avet_hearts_lose_second";
        public const string avet_hearts_lose_third = "sfx_avet_hearts_lose_third";
        public const string avet_hearts_lose_fourth = "sfx_avet_hearts_lose_fourth";
        public const string avet_bubble_spawn_loop = "sfx_avet_bubble_spawn_loop";
        public const string avet_cleaning_brush_loop = "sfx_avet_cleaning_brush_loop";
        public const string avet_shower_tap_on = "sfx_avet_shower_tap_on";
        public const string avet_shower_loop = "sfx_avet_shower_loop";
        public const string avet_shower_tap_off = "sfx_avet_shower_tap_off";
        public const string avet_cloud_white_puff = "sfx_avet_cloud_white_puff";
        public const string avet_multidoor_open = "sfx_avet_multidoor_open";
        public const string avet_multidoor_close = "sfx_avet_multidoor_close";
        public const string avet_decoy_boombox = "sfx_avet_decoy_boombox";
        public const string avet_decoy_clock_spin = "sfx_avet_decoy_clock_spin";
        public const string avet_decoy_flower_spin = "sfx_avet_decoy_flower_spin";
        public const string avet_treatpet_star_ontap = "sfx_avet_treatpet_star_ontap";
        public const string avet_treatpet_star_reveal = "sfx_avet_treatpet_star_reveal";
        public const string avet_treatpet_generic_pickup_item = "sfx_avet_treatpet_generic_pickup_item";
        public const string avet_treatpet_pickup_fleameds = "sfx_avet_treatpet_pickup_fleameds";
        public const string avet_treatpet_pickup_icebag = "sfx_avet_treatpet_pickup_icebag";
        public const string avet_treatpet_plaster = "sfx_avet_treatpet_plaster";
        public const string avet_treatpet_syringe_loop = "sfx_avet_treatpet_syringe_loop";
        public const string avet_treatpet_dropper_loop = "sfx_avet_treatpet_dropper_loop";
        public const string avet_treatpet_water_puddle = "sfx_avet_treatpet_water_puddle";
        public const string avet_treatpet_pettransition = "sfx_avet_treatpet_pettransition";
        public const string avet_treatpet_fleameds = "sfx_avet_treatpet_fleameds";
    }

    public static class VO
    {
        public const string character_munch_short = "vo_character_munch_short";
        public const string character_yum_yum = "vo_character_yum_yum";
        public const string character_burp = "vo_character_burp";
        public const string character_vomit = "vo_character_vomit";
    }
}
