namespace Mobbi.HomeSweetHome;

/// <summary>Makes a brick spin when tapped, if it is attached to the building.</summary>
public sealed class ZIRO_Spin : Component, IPointerClick
{
    /// <summary>Duration of a full turn after a tap, in seconds.</summary>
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
        bool isInBuilding = this.Get<KiroBrick>() is { } brick && BrickBuilding.Instance.AnchoredKiroBricks.Contains(brick);
        if (isInBuilding) Spin();
    }
}
