namespace Mobbi.RescueAdventure;

/// <summary>Component for a window of the fire station with a fireman, who waves when the player taps the window.</summary>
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
