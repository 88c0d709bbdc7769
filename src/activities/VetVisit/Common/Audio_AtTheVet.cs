namespace Mobbi.AtTheVet;

/// <summary>
/// The sounds of the play set by name, and how its pieces play them: a group that is playing anywhere is not started again, so that quick
/// little fingers cannot pile sounds up.
/// </summary>
static class Audio_AtTheVet
{
    public static PlayingSound? PlaySound(string id) => Sound.PlayIfIdle(id);
    public static PlayingSound? PlaySoundOnTransform(string id, Transform transform) => Sound.PlayIfIdle(id, transform);

    public abstract class SFX : BrickSounds
    {
        public const string
            avet_bigben_ring = "sfx_avet_bigben_ring", avet_frisbee_throw = "sfx_avet_frisbee_throw",
            avet_playground_slide = "sfx_avet_playground_slide", avet_playground_slide_collide = "sfx_avet_playground_slide_collide",
            avet_playground_single_bump = "sfx_avet_playground_single_bump", avet_thought_bubble_in = "sfx_avet_thought_bubble_in",
            avet_thought_bubble_out = "sfx_avet_thought_bubble_out", avet_treat_eating = "sfx_avet_treat_eating",
            avet_tree_rustle_tap = "sfx_avet_tree_rustle_tap", avet_water_splash_small = "sfx_avet_water_splash_small",
            avet_lullaby_rockabye_oneshot = "mus_avet_lullaby_rockabye_oneshot", avet_hearts_get_second = "sfx_avet_hearts_get_second",
            avet_hearts_get_third = "sfx_avet_hearts_get_third", avet_hearts_get_fourth = "sfx_avet_hearts_get_fourth",
            avet_hearts_lose_second = "sfx_avet_hearts_lose_second", avet_hearts_lose_third = "sfx_avet_hearts_lose_third",
            avet_hearts_lose_fourth = "sfx_avet_hearts_lose_fourth", avet_bubble_spawn_loop = "sfx_avet_bubble_spawn_loop",
            avet_cleaning_brush_loop = "sfx_avet_cleaning_brush_loop", avet_shower_tap_on = "sfx_avet_shower_tap_on",
            avet_shower_loop = "sfx_avet_shower_loop", avet_shower_tap_off = "sfx_avet_shower_tap_off",
            avet_cloud_white_puff = "sfx_avet_cloud_white_puff", avet_multidoor_open = "sfx_avet_multidoor_open",
            avet_multidoor_close = "sfx_avet_multidoor_close", avet_decoy_boombox = "sfx_avet_decoy_boombox",
            avet_decoy_clock_spin = "sfx_avet_decoy_clock_spin", avet_decoy_flower_spin = "sfx_avet_decoy_flower_spin",
            avet_treatpet_star_ontap = "sfx_avet_treatpet_star_ontap", avet_treatpet_star_reveal = "sfx_avet_treatpet_star_reveal",
            avet_treatpet_generic_pickup_item = "sfx_avet_treatpet_generic_pickup_item",
            avet_treatpet_pickup_fleameds = "sfx_avet_treatpet_pickup_fleameds",
            avet_treatpet_pickup_icebag = "sfx_avet_treatpet_pickup_icebag", avet_treatpet_plaster = "sfx_avet_treatpet_plaster",
            avet_treatpet_syringe_loop = "sfx_avet_treatpet_syringe_loop", avet_treatpet_dropper_loop = "sfx_avet_treatpet_dropper_loop",
            avet_treatpet_water_puddle = "sfx_avet_treatpet_water_puddle", avet_treatpet_pettransition = "sfx_avet_treatpet_pettransition",
            avet_treatpet_fleameds = "sfx_avet_treatpet_fleameds";
    }

    public static class VO
    {
        public const string
            character_munch_short = "vo_character_munch_short", character_yum_yum = "vo_character_yum_yum",
            character_burp = "vo_character_burp",
            character_vomit = "vo_character_vomit";
    }
}
