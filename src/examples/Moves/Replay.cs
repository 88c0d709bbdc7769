namespace Toybox.Examples;

/// <summary>
/// Replays an animation with a time offset, so that a row of figures shows successive moments of it. The animation reaches
/// <see cref="startProgress"/> after one second, once hair and ears have settled.
/// </summary>
sealed class Replay : Component
{
    const float Rest = 1.4f;

    public Clip clip = null!;

    /// <summary>Normalised animation time (0 to 1) that is reached one second after the scene starts.</summary>
    public float startProgress;

    protected override void OnStarted()
    {
        var animator = this.Require<Animator>();
        if (clip.Loops)
        {
            animator.Play(clip, startProgress);
            return;
        }
        // An animation that is too long to reach the start progress within a second starts in the middle.
        float firstStart = 1 - startProgress * clip.Length;
        float period = clip.Length + Rest;
        if (firstStart < 0)
        {
            animator.Play(clip, -firstStart / clip.Length);
            firstStart = firstStart + clip.Length + Rest;
        }
        CallEvery(period, () => animator.Play(clip), first: firstStart);
    }
}
