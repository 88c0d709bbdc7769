using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Cradle that calms a pet by rocking it to a lullaby.</summary>
sealed class BedProp_CALM : VetProp_CALM
{
    public AttachPoint bedAttachPoint = null!;
    public Transform cradleTransform = null!;

    /// <summary>Time that the cradle rocks the pet, in seconds.</summary>
    public float totalDuration = 6;

    /// <summary>Number of times the cradle swings back and forth.</summary>
    public int cycleRepetitions = 3;

    public override IEnumerator<Wait> CalmPet(CALM_Tottle pet)
    {
        yield return pet.JumpOnAp(bedAttachPoint);
        PlaySound(SFX.avet_lullaby_rockabye_oneshot);
        Sound.RaiseEvent("lullaby_ducks_main_music", Transform);
        try
        {
            yield return Wait.For(Rock());
        }
        finally
        {
            Sound.Stop(SFX.avet_lullaby_rockabye_oneshot);
            Sound.RaiseEvent("lullaby_unducks_main_music", Transform);
        }
    }

    public override void ResetProp() => SetTilt(0);

    public override void Wobble()
    {
        cradleTransform.PunchRotation(new(0, 0, 10), seconds: 1, vibrato: 7);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    IEnumerator<Wait> Rock()
    {
        const float MaxAngle = 20;
        int swingCount = 2 * cycleRepetitions;
        float[] targetAngles = [.. Enumerable.Range(0, swingCount).Select(static i => i % 2 == 0 ? MaxAngle : -MaxAngle), 0];
        float angle = 0;
        foreach (float targetAngle in targetAngles)
        {
            float startAngle = angle;
            yield return Over(totalDuration / swingCount,
                progress => SetTilt(float.Lerp(startAngle, targetAngle, Easing.Quadratic.InOut(progress))));
            angle = targetAngle;
        }
    }

    void SetTilt(float degrees) => cradleTransform.LocalEulerAngles = new(0, 0, degrees);
}
