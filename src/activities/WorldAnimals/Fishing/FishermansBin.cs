namespace Mobbi.WorldAnimals;

/// <summary>Swallows whatever the fisherman throws into it.</summary>
public sealed class FishermansBin : Component
{
    public Transform refHoleTransform = null!;
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip shakeClip = null!;

    public void Swallow() => animator.SetTrigger("Swallow");

    public void Shake()
    {
        animator.SetTrigger("Shake");
        aSource.PlayOneShot(shakeClip);
    }
}
