namespace Mobbi.RescueAdventure;

/// <summary>Somebody at a window who waves back.</summary>
public sealed class FiremanWindow : OneAtATime
{
    public Animator animator = null!;

    public SoundClip hiClip = null!;

    protected override void Answer()
    {
        animator.SetTrigger("Wave");
        aSource.PlayOneShot(hiClip);
    }
}
