namespace Mobbi.WorldAnimals;

/// <summary>Lets the monkey strike it. When all doors are open, the next game begins.</summary>
public sealed class Gong : Component, IPointerClick
{
    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip gongAudioClip = null!;

    public void Bang()
    {
        animator.SetTrigger("Gong");
        aSource.PlayOneShot(gongAudioClip);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer) => MatchingPairGameController.Instance?.GongTapped();
}
