namespace Mobbi.WorldAnimals;

/// <summary>Bin into which the fisherman throws his catches.</summary>
public sealed class FishermansBin : Component
{
    /// <summary>Target position of thrown catches, inside the bin.</summary>
    public Transform refHoleTransform = null!;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Plays the animation of the bin's lid opening and closing when a thrown catch arrives.</summary>
    public void Swallow() => animator.SetTrigger("Swallow");

    /// <summary>Shakes the bin and plays a rattling sound.</summary>
    public void Shake()
    {
        animator.SetTrigger("Shake");
        aSource.PlayOneShot(shakeClip);
    }
}
