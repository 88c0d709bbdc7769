namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the police officer's two-sided sign: one side tells the vehicles to stop, and the other side tells them to drive.
/// </summary>
public sealed class Sign : Component
{
    /// <summary>Side of the sign that faces the vehicles.</summary>
    public enum Side { Go, Stop }

    /// <summary>Time that the sign takes to turn to its other side, in seconds.</summary>
    const float FlipTime = 1;

    /// <summary>Angle of the board at which it shows "go", in degrees.</summary>
    const float GoAngle = 180;

    /// <summary>Angle of the board at which it shows "stop", in degrees.</summary>
    const float StopAngle = 0;

    /// <summary>Transform of the sign's board.</summary>
    public Transform signMesh = null!;

    /// <summary>Hand that holds the sign's pole. The pole stands on the ground, and follows the hand horizontally.</summary>
    public Transform hand = null!;

    public SoundSource oneShotAudio = null!;

    public SoundClip stopAudio = null!;
    public SoundClip goAudio = null!;

    public ParticleSystem[] windParticles = [];

    Coroutine? flip;
    Coroutine? hint;

    /// <summary>Current angle of the sign's board, in degrees.</summary>
    float angle = GoAngle;

    Side shownSide;

    /// <summary>Turns the police officer's sign to one of its sides, with a sound.</summary>
    public void Show(Side side)
    {
        if (shownSide == side) return;
        shownSide = side;
        hint?.Stop();
        oneShotAudio.PlayOneShot(side == Side.Stop ? stopAudio : goAudio);
        FlipTo(side);
    }

    /// <summary>Shows one side of the sign for the given number of seconds as a hint, and then turns it back.</summary>
    public void Hint(Side side, float seconds) => Restart(ref hint, FlipBackAndForth(side, seconds));

    /// <summary>Ends the sign's hint early.</summary>
    public void EndHint()
    {
        hint?.Stop();
        FlipTo(shownSide);
    }

    protected override void OnStarted() => signMesh.LocalEulerAngles = new(0, angle, 0);

    /// <summary>Makes the sign's pole follow the hand horizontally.</summary>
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
