using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// Component for a box of treats that calms a pet by throwing a treat into its mouth. The fourth treat in a row makes the pet sick.
/// </summary>
sealed class TreatsProp_CALM : VetProp_CALM
{
    /// <summary>Prefab for the treat that flies into the pet's mouth.</summary>
    public SceneObject decalPrefab = null!;
    public float duration = 1;

    public override IEnumerator<Wait> CalmPet(CALM_Tottle pet)
    {
        const int Crumbs = 5;
        const float FlightFraction = .6f;
        const float ChewingSeconds = .3f;
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        yield return this.ThrowTreat(decalPrefab, pet.snackPoint, duration * FlightFraction);
        pet.head.TakeBite(Crumbs);
        PlaySoundOnTransform(VO.character_munch_short, pet.Transform);
        PlaySoundOnTransform(SFX.avet_treat_eating, pet.Transform);
        yield return Wait.Seconds(ChewingSeconds);
        PlaySoundOnTransform(SceneController_CALM.Instance.RepeatCount switch
        {
            0 => VO.character_yum_yum,
            1 => VO.character_burp,
            _ => VO.character_vomit,
        }, pet.Transform);
    }
}
