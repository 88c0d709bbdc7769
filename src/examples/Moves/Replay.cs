namespace Toybox.Examples;

/// <summary>Plays one movement again and again, each time from the same moment on.</summary>
sealed class Replay : Component
{
    public Clip? clip;

    /// <summary>The moment, as a share of the movement.</summary>
    public float at;

    /// <summary>Seconds; 0 shows that moment after a second, and whatever follows.</summary>
    public float every;

    protected override void OnStarted()
    {
        var animator = this.Get<Animator>()!;
        // What trails behind needs a run-up.
        float lead = clip!.Loops ? 0 : MathF.Max(0, 1 - at * clip.Length);
        if (lead == 0) animator.Play(clip, clip.Loops ? at : at - 1 / clip.Length);
        else CallAfter(lead, () => animator.Play(clip));
        if (every > 0) CallEvery(every, () => animator.Play(clip));
    }
}
