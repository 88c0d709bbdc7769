namespace Mobbi.WorldAnimals;

/// <summary>A moon that bounces when it is touched.</summary>
public sealed class InteractiveMoon : Component, IPointerDown
{
    const float AnimationTime = 2.4f;

    double animationEnd;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip aClip = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (Time.Now < animationEnd) return;
        animationEnd = Time.Now + AnimationTime;
        animator.SetTrigger("Bounce");
        aSource.PlayOneShot(aClip);
    }
}
