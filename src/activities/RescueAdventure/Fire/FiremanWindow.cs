namespace Mobbi.RescueAdventure;

/// <summary>Somebody at a window who waves back.</summary>
public sealed class FiremanWindow : BlockingTapResponse
{
    public Animator animator = null!;

    public SoundClip hiClip = null!;

    protected override void Respond()
    {
        animator.SetTrigger("Wave");
        aSource.PlayOneShot(hiClip);
    }
}
