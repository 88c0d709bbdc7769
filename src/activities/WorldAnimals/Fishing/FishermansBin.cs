namespace Mobbi.WorldAnimals;

/// <summary>Component for a bin into which the fisherman throws his catches.</summary>
public sealed class FishermansBin : Component
{
    /// <summary>Position inside the bin at which the flight of a thrown object ends.</summary>
    public Transform refHoleTransform = null!;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip shakeClip = null!;

    /// <summary>Plays the animation in which the bin opens and closes its lid. Called when a thrown object arrives.</summary>
    public void Swallow() => animator.SetTrigger("Swallow");

    /// <summary>Shakes the bin and plays a rattling sound.</summary>
    public void Shake()
    {
        animator.SetTrigger("Shake");
        aSource.PlayOneShot(shakeClip);
    }
}
