namespace Toybox.Examples;

/// <summary>
/// Repeats an animation. One second after the start, a row of figures shows different moments of the animation, and hair and ears have
/// settled.
/// </summary>
sealed class Replay : Component
{
    const float Rest = 1.4f;

    public Clip clip = null!;

    /// <summary>Moment that is shown one second after the start, as normalised time.</summary>
    public float startProgress;

    protected override void OnStarted()
    {
        var animator = this.Require<Animator>();
        if (clip.Loops)
        {
            animator.Play(clip, startProgress);
            return;
        }
        float wait = 1 - startProgress * clip.Length;
        if (wait < 0) animator.Play(clip, -wait / clip.Length);
        CallEvery(clip.Length + Rest, () => animator.Play(clip), first: wait < 0 ? wait + clip.Length + Rest : wait);
    }
}
