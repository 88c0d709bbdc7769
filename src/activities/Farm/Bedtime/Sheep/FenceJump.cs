using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Jump of a sheep over the fence, with glitter at the peak.</summary>
sealed class FenceJump(SecondarySheep sheep)
{
    /// <summary>Take-off and flight times of the jump, in seconds. Shared with the animation clips.</summary>
    public static readonly JumpTiming Timing = new(TakeOff: .4f, Flight: 1.15f);

    const float Length = 2;
    const float Height = 1.3f;
    const float HighJumpHeight = 1.85f;

    /// <summary>Delay from take-off to the glitter, in seconds.</summary>
    const float GlitterDelay = .4f;

    /// <summary>Coroutine that makes the sheep jump over the fence.</summary>
    /// <param name="fence">Take-off position in front of the fence.</param>
    /// <param name="showsOff">Whether the sheep spins or flips in mid-air.</param>
    public IEnumerator<Wait> Run(Vector3 fence, bool showsOff)
    {
        var end = fence.Add(x: Length);
        var (trigger, height) = ChooseStyle(showsOff);
        sheep.animator.SetTrigger(trigger);
        var start = sheep.Transform.Position;
        yield return Wait.Seconds(Timing.TakeOff);

        TimeForBedSceneController.Instance!.PlaySFX(AudioSFX.Animal_Jump);
        bool hasGlittered = false;
        yield return sheep.Over(Timing.Flight, progress =>
        {
            sheep.Transform.Position = Vector3.Lerp(start, end, progress).Add(y: MathF.Sin(MathF.PI * progress) * height);
            if (hasGlittered || progress * Timing.Flight < GlitterDelay) return;
            hasGlittered = true;
            ShowGlitter();
        });
    }

    static (string Trigger, float Height) ChooseStyle(bool showsOff)
    {
        if (!showsOff) return ("Leap", Height);
        return GameRandom.Happens(.8f) ? ("JumpVariation1", Height) : ("JumpVariation2", HighJumpHeight);
    }

    void ShowGlitter()
    {
        sheep.glitterParticle.Play();
        sheep.jumpRingParticle.Play();
        TimeForBedSceneController.Instance!.PlaySFX(AudioSFX.Star_Twinkle);
    }
}
