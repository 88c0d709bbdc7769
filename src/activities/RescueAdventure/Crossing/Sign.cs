namespace Mobbi.RescueAdventure;

/// <summary>The police officer's two-sided sign, which shows "stop" or "go" to the traffic.</summary>
public sealed class Sign : Component
{
    /// <summary>Side of the sign that is shown to the traffic.</summary>
    public enum Side { Go, Stop }

    /// <summary>Time that the sign takes to flip to its other side, in seconds.</summary>
    const float FlipTime = 1;

    /// <summary>Rotation of the sign's board while it shows "go", in degrees.</summary>
    const float GoAngle = 180;

    /// <summary>Rotation of the sign's board while it shows "stop", in degrees.</summary>
    const float StopAngle = 0;

    /// <summary>The sign's board, which rotates.</summary>
    public Transform signMesh = null!;

    /// <summary>Hand that holds the sign. The sign follows it horizontally, and stays on the ground.</summary>
    public Transform hand = null!;

    public SoundSource oneShotAudio = null!;

    public SoundClip stopAudio = null!;
    public SoundClip goAudio = null!;

    public ParticleSystem[] windParticles = [];

    Coroutine? flip;
    Coroutine? hint;

    /// <summary>Current rotation of the sign's board, in degrees.</summary>
    float angle = GoAngle;

    Side shownSide;

    /// <summary>Flips the sign to the given side, and plays the matching sound. Has no effect if this side is already shown.</summary>
    public void Show(Side side)
    {
        if (shownSide == side) return;
        shownSide = side;
        hint?.Stop();
        oneShotAudio.PlayOneShot(side == Side.Stop ? stopAudio : goAudio);
        FlipTo(side);
    }

    /// <summary>Flips the sign to the given side for the given number of seconds as a hint, and then back.</summary>
    public void Hint(Side side, float seconds) => Restart(ref hint, FlipBackAndForth(side, seconds));

    /// <summary>Cancels the current hint, and flips the sign back.</summary>
    public void EndHint()
    {
        hint?.Stop();
        FlipTo(shownSide);
    }

    protected override void OnStarted() => signMesh.LocalEulerAngles = new(0, angle, 0);

    /// <summary>Moves the sign horizontally with the hand that holds it.</summary>
    protected override void OnLateUpdate() => Transform.Position = hand.Position with { Y = Transform.Position.Y };

    void FlipTo(Side side)
    {
        float startAngle = angle;
        float targetAngle = side == Side.Stop ? StopAngle : GoAngle;
        if (startAngle == targetAngle) return;
        foreach (var wind in windParticles) wind.Play();
        Over(ref flip, FlipTime * MathF.Abs(targetAngle - startAngle) / GoAngle, progress =>
        {
            angle = float.Lerp(startAngle, targetAngle, Ease.OutBack.Evaluate(progress));
            signMesh.LocalEulerAngles = new(0, angle, 0);
        });
    }

    IEnumerator<Wait> FlipBackAndForth(Side side, float seconds)
    {
        FlipTo(side);
        yield return Wait.Seconds(FlipTime + seconds);
        FlipTo(shownSide);
    }
}
