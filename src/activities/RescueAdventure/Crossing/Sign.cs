namespace Mobbi.RescueAdventure;

/// <summary>A board with two sides: one tells cars to stop, the other to go.</summary>
public sealed class Sign : Component
{
    const float FlipTime = 1;

    /// <summary>Turns about its pole: 0 shows stop, 180 go.</summary>
    public Transform signMesh = null!;

    /// <summary>Holds the pole, which stands on the ground.</summary>
    public Transform hand = null!;

    public SoundSource oneShotAudio = null!;

    public SoundClip stopAudio = null!;
    public SoundClip goAudio = null!;

    public ParticleSystem[] windParticles = [];

    Coroutine? flip;
    Coroutine? hint;
    float angle = 180;

    public bool IsShowingStop { get; private set; }

    public void Show(bool stop)
    {
        if (IsShowingStop == stop) return;
        IsShowingStop = stop;
        hint?.Stop();
        oneShotAudio.PlayOneShot(stop ? stopAudio : goAudio);
        FlipTo(stop);
    }

    /// <summary>Shows a side for a moment, as a hint.</summary>
    public void Hint(bool stop, float seconds) => Restart(ref hint, FlipBackAndForth(stop, seconds));

    public void EndHint()
    {
        hint?.Stop();
        FlipTo(IsShowingStop);
    }

    protected override void OnStarted() => signMesh.LocalAngles = new(0, angle, 0);

    protected override void OnLateUpdate() => Transform.Position = hand.Position with { Y = Transform.Position.Y };

    void FlipTo(bool stop)
    {
        float from = angle;
        float to = stop ? 0 : 180;
        if (from == to) return;
        foreach (var wind in windParticles) wind.Play();
        Over(ref flip, FlipTime * MathF.Abs(to - from) / 180, progress =>
        {
            angle = float.Lerp(from, to, Ease.OutBack.Evaluate(progress));
            signMesh.LocalAngles = new(0, angle, 0);
        });
    }

    IEnumerator<Wait> FlipBackAndForth(bool stop, float seconds)
    {
        FlipTo(stop);
        yield return Wait.Seconds(FlipTime + seconds);
        FlipTo(IsShowingStop);
    }
}
