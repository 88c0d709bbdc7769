namespace Toybox.Examples;

/// <summary>
/// Component that repeats the animation of a figure, so that <see cref="startProgress"/> is reached one second after the start. A row of
/// figures can thus show different points in time of an animation, after hair and ears have come to rest.
/// </summary>
sealed class Replay : Component
{
    const float Rest = 1.4f;

    public Clip clip = null!;

    /// <summary>Normalised time of the animation that is shown one second after the start, from 0 to 1.</summary>
    public float startProgress;

    protected override void OnStarted()
    {
        var animator = this.Require<Animator>();
        if (clip.Loops)
        {
            animator.Play(clip, startProgress);
            return;
        }
        // If the animation is too long to reach the wanted point within a second, it starts in the middle.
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
