using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>A cradle that rocks to a lullaby.</summary>
sealed class BedProp_CALM : VetProp_CALM
{
    public AttachPoint bedAttachPoint = null!;
    public Transform cradleTransform = null!;
    public float totalDuration = 6;
    public int cycleRepetitions = 3;

    public override IEnumerator<Wait> Calm(CALM_Tottle pet)
    {
        yield return pet.JumpOnAp(bedAttachPoint);
        PlaySound(SFX.avet_lullaby_rockabye_oneshot);
        Sound.Fire("lullaby_ducks_main_music", Transform);
        try
        {
            float step = totalDuration / (2 * cycleRepetitions), from = 0;
            for (int i = 0; i <= 2 * cycleRepetitions; i++)
            {
                float start = from, end = from = i == 2 * cycleRepetitions ? 0 : i % 2 == 0 ? 20 : -20;
                yield return Over(step, share => Tilt(float.Lerp(start, end, Easing.Quadratic.InOut(share))));
            }
        }
        finally
        {
            Tilt(0);
            Sound.Stop(SFX.avet_lullaby_rockabye_oneshot);
            Sound.Fire("lullaby_unducks_main_music", Transform);
        }
    }

    public override void Wobble()
    {
        cradleTransform.PunchTurn(new(0, 0, 10), 1, vibrato: 7);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    void Tilt(float degrees) => cradleTransform.LocalAngles = new(0, 0, degrees);
}
