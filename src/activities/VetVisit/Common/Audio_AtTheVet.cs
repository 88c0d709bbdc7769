namespace Mobbi.AtTheVet;

/// <summary>
/// The sounds of the play set by name, and how its pieces play them: a group that is playing anywhere is not started again, so that quick
/// little fingers cannot pile sounds up.
/// </summary>
static class Audio_AtTheVet
{
    public static PlayingSound? PlaySound(string id) => Sound.PlayOnce(id);
    public static PlayingSound? PlaySoundOnTransform(string id, Transform transform) => Sound.PlayOnce(id, transform);

    public static class SFX
    {
        public const string
            rem_hoover_oneshot = "sfx_rem_hoover_oneshot", rem_mobbi_prompt_01 = "sfx_rem_mobbi_prompt_01",
            rem_fireworks_mixed = "sfx_rem_fireworks_mixed", rem_kids_cheer = "sfx_rem_kids_cheer",
            avet_treatpet_star_ontap = "sfx_avet_treatpet_star_ontap", avet_treatpet_star_reveal = "sfx_avet_treatpet_star_reveal",
            avet_treatpet_generic_pickup_item = "sfx_avet_treatpet_generic_pickup_item",
            avet_treatpet_pickup_fleameds = "sfx_avet_treatpet_pickup_fleameds", avet_treatpet_pickup_icebag = "sfx_avet_treatpet_pickup_icebag",
            avet_treatpet_plaster = "sfx_avet_treatpet_plaster", avet_treatpet_syringe_loop = "sfx_avet_treatpet_syringe_loop",
            avet_treatpet_dropper_loop = "sfx_avet_treatpet_dropper_loop", avet_treatpet_water_puddle = "sfx_avet_treatpet_water_puddle",
            avet_treatpet_pettransition = "sfx_avet_treatpet_pettransition", avet_treatpet_fleameds = "sfx_avet_treatpet_fleameds";
    }
}
