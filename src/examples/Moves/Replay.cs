namespace Toybox.Examples;

/// <summary>
/// Plays one movement again and again, each time from the same moment on. A second after the start, a row of them shows the moments side
/// by side; until then, hair and ears have had a run-up.
/// </summary>
sealed class Replay : Component
{
    const float Rest = 1.4f;

    public Clip clip = null!;

    /// <summary>The moment, as a share of the movement.</summary>
    public float at;

    protected override void OnStarted()
    {
        var animator = this.Require<Animator>();
        if (clip.Loops)
        {
            animator.Play(clip, at);
            return;
        }
        float wait = 1 - at * clip.Length;
        if (wait < 0) animator.Play(clip, -wait / clip.Length);
        CallEvery(clip.Length + Rest, () => animator.Play(clip), first: wait < 0 ? wait + clip.Length + Rest : wait);
    }
}
