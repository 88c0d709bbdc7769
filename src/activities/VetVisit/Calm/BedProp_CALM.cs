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
            float from = 0;
            float[] swings = [.. Enumerable.Range(0, 2 * cycleRepetitions).Select(static i => i % 2 == 0 ? 20 : -20), 0];
            foreach (float to in swings)
            {
                float start = from;
                yield return Over(totalDuration / (2 * cycleRepetitions),
                    progress => Tilt(float.Lerp(start, to, Easing.Quadratic.InOut(progress))));
                from = to;
            }
        }
        finally
        {
            Sound.Stop(SFX.avet_lullaby_rockabye_oneshot);
            Sound.Fire("lullaby_unducks_main_music", Transform);
        }
    }

    public override void PutBack() => Tilt(0);

    public override void Wobble()
    {
        cradleTransform.PunchRotation(new(0, 0, 10), 1, vibrato: 7);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    void Tilt(float degrees) => cradleTransform.LocalAngles = new(0, 0, degrees);
}
