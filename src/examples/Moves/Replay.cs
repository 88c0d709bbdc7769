namespace Toybox.Examples;

/// <summary>
/// Component that loops a figure's animation so that it reaches <see cref="startProgress"/> after one second, when hair and ears have
/// settled. A row of figures can thus show successive moments of the same animation.
/// </summary>
sealed class Replay : Component
{
    const float Rest = 1.4f;

    public Clip clip = null!;

    /// <summary>Position in the animation that is shown one second after the scene has started, from 0 to 1.</summary>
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
