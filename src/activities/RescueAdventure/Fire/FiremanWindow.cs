namespace Mobbi.RescueAdventure;

/// <summary>Window of the fire station. Tapping it makes the fireman behind it wave.</summary>
public sealed class FiremanWindow : BlockingTapResponse
{
    public Animator animator = null!;

    public SoundClip hiClip = null!;

    protected override void PlayResponse()
    {
        animator.SetTrigger("Wave");
        aSource.PlayOneShot(hiClip);
    }
}
