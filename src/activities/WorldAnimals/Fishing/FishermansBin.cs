namespace Mobbi.WorldAnimals;

/// <summary>Component for a bin into which the fisherman throws his catches.</summary>
public sealed class FishermansBin : Component
{
    /// <summary>Position in the bin at which the flight of a thrown object ends.</summary>
    public Transform refHoleTransform = null!;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Opens and closes the lid.</summary>
    public void Swallow() => animator.SetTrigger("Swallow");

    /// <summary>Shakes the bin with a rattling sound.</summary>
    public void Shake()
    {
        animator.SetTrigger("Shake");
        aSource.PlayOneShot(shakeClip);
    }
}
