namespace Mobbi.Treehouse;

/// <summary>Flag that waves when tapped.</summary>
public sealed class Flag_TRSK : AbstractTappable
{
    const float WaveTime = 1;

    bool isWaving;

    protected override void HandleTap()
    {
        if (isWaving) return;
        isWaving = true;
        // Finishes the spin with which the flag shows a new colour, if it is in progress.
        Tweening.CompleteNow(Transform);
        Sound.Restart(SFX.default_harp_gliss_short, Transform);
        Transform.JumpLocalTo(Transform.LocalPosition, height: 1, WaveTime);
        Transform.PunchRotation(new(0, 70, 0), WaveTime, vibrato: 4);
        After(WaveTime, () => isWaving = false);
    }
}
