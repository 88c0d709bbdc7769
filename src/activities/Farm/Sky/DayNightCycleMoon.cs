namespace Mobbi.Farm;

/// <summary>Moon in the farm's sky, which bounces when tapped.</summary>
public sealed class DayNightCycleMoon : Component, IPointerClick
{
    public Animator animator = null!;
    public SoundClip singleTapClip = null!;

    public void SingleClick() => animator.SetTrigger("Bounce");

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        DayNightCycle.Instance?.PlayOneShot(singleTapClip);
        SingleClick();
    }
}
