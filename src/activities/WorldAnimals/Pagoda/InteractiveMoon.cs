namespace Mobbi.WorldAnimals;

/// <summary>Moon that bounces when tapped.</summary>
public sealed class InteractiveMoon : Component, IPointerDown
{
    /// <summary>Duration of the moon's bounce, in seconds. Further taps have no effect until it ends.</summary>
    const float AnimationTime = 2.4f;

    public Animator animator = null!;
    public SoundSource aSource = null!;
    public SoundClip aClip = null!;

    double animationEnd;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (Time.Now < animationEnd) return;
        animationEnd = Time.Now + AnimationTime;
        animator.SetTrigger("Bounce");
        aSource.PlayOneShot(aClip);
    }
}
