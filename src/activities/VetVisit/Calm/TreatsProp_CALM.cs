using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Throws a treat into the pet's mouth. The third in a row is one too many.</summary>
sealed class TreatsProp_CALM : VetProp_CALM
{
    public SceneObject decalPrefab = null!;
    public float duration = 1;

    public override IEnumerator<Wait> Calm(CALM_Tottle pet)
    {
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        yield return this.Throw(decalPrefab, pet.snackPoint, duration * .6f);
        pet.head.TakeBite(5);
        PlaySoundOnTransform(VO.character_munch_short, pet.Transform);
        PlaySoundOnTransform(SFX.avet_treat_eating, pet.Transform);
        yield return Wait.Seconds(.3f);
        PlaySoundOnTransform(SceneController_CALM.Instance.RepeatCount switch
        {
            0 => VO.character_yum_yum,
            1 => VO.character_burp,
            _ => VO.character_vomit,
        }, pet.Transform);
    }
}
