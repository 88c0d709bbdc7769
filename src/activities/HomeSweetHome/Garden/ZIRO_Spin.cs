namespace Mobbi.HomeSweetHome;

/// <summary>Component that makes a brick spin when tapped, if the brick is part of a building.</summary>
public sealed class ZIRO_Spin : Component, IPointerClick
{
    /// <summary>Duration of the brick's spin after a tap, in seconds.</summary>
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
