namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the police officer's two-sided sign: one side tells the cars to stop, and the other side tells them to drive.
/// </summary>
public sealed class Sign : Component
{
    /// <summary>Duration in which the sign turns to its other side, in seconds.</summary>
    const float FlipTime = 1;

    /// <summary>Transform of the sign's board. At 0 degrees, it shows "stop", and at 180 degrees, it shows "go".</summary>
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
    float angle = 180;

    public bool IsShowingStop { get; private set; }

    /// <summary>Turns the police officer's sign to one of its sides, with a sound.</summary>
    /// <param name="stop">Whether the sign shows "stop".</param>
    public void Show(bool stop)
    {
        if (IsShowingStop == stop) return;
        IsShowingStop = stop;
        hint?.Stop();
        oneShotAudio.PlayOneShot(stop ? stopAudio : goAudio);
        FlipTo(stop);
    }

    /// <summary>Shows one side of the sign for a number of seconds as a hint, and then turns it back.</summary>
    public void Hint(bool stop, float seconds) => Restart(ref hint, FlipBackAndForth(stop, seconds));

    /// <summary>Ends the sign's hint early.</summary>
    public void EndHint()
    {
        hint?.Stop();
        FlipTo(IsShowingStop);
    }

    protected override void OnStarted() => signMesh.LocalEulerAngles = new(0, angle, 0);

    /// <summary>Makes the sign's pole follow the hand horizontally.</summary>
    protected override void OnLateUpdate() => Transform.Position = hand.Position with { Y = Transform.Position.Y };

    void FlipTo(bool stop)
    {
        const float GoAngle = 180;
        float startAngle = angle;
        float targetAngle = stop ? 0 : GoAngle;
        if (startAngle == targetAngle) return;
        foreach (var wind in windParticles) wind.Play();
        Over(ref flip, FlipTime * MathF.Abs(targetAngle - startAngle) / GoAngle, progress =>
        {
            angle = float.Lerp(startAngle, targetAngle, Ease.OutBack.Evaluate(progress));
            signMesh.LocalEulerAngles = new(0, angle, 0);
        });
    }

    IEnumerator<Wait> FlipBackAndForth(bool stop, float seconds)
    {
        FlipTo(stop);
        yield return Wait.Seconds(FlipTime + seconds);
        FlipTo(IsShowingStop);
    }
}
