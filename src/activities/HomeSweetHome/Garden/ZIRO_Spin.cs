namespace Mobbi.HomeSweetHome;

/// <summary>Lets a brick spin once when it is tapped, as long as it is part of the building.</summary>
public sealed class ZIRO_Spin : Component, IPointerClick
{
    public float spinningTime = 1;

    Tweener? spin;

    public void Spin()
    {
        if (spin is { IsDone: false }) return;
        Sound.PlayIfIdle(SFX.default_harp_gliss_short, Transform);
        spin = Transform.SpinBy(new(0, 360, 0), spinningTime);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (this.Get<KiroBrick>() is { } brick && BrickBuilding.Instance.AnchoredKiroBricks.Contains(brick)) Spin();
    }
}
