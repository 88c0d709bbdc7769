namespace Mobbi.RacingCars;

/// <summary>Warning flag of a broken-down car, which can jump and wave.</summary>
public sealed class Flag_GPRX : Component
{
    bool isWaving;

    public void WaveFlag()
    {
        if (isWaving) return;
        isWaving = true;
        Sound.Restart(SFX.rem_mobbi_harp_gliss_short_01, Transform);
        Transform.JumpLocalTo(Transform.LocalPosition, height: 1, seconds: 1);
        Transform.PunchRotation(new(0, 70, 0), seconds: 1, vibrato: 4).WhenDone(() => isWaving = false);
    }
}
