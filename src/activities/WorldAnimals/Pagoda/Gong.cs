namespace Mobbi.WorldAnimals;

/// <summary>
/// Gong in front of the pagoda. A tap makes the monkey strike it, which starts a new matching game if all pairs have been found.
/// </summary>
public sealed class Gong : Component, IPointerClick
{
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip gongAudioClip = null!;

    /// <summary>Swings the gong and plays its sound.</summary>
    public void Bang()
    {
        animator.SetTrigger("Gong");
        aSource.PlayOneShot(gongAudioClip);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => MatchingPairGameController.Instance?.GongTapped();
}
