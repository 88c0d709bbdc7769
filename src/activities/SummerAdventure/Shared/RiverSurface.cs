namespace Mobbi.SummerAdventure;

/// <summary>Water that splashes where it is tapped.</summary>
sealed class RiverSurface : Component
{
    const float Small = .65f;
    const float Large = .9f;

    public SA_SplashController splashController = null!;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || pointer is null) return;
        if (new Plane(Vector3.UnitY, -Transform.Position.Y).PointUnder(pointer, Camera.For(this)) is { } position)
            splashController.SplashAt(position, Chance.Range(Small, Large));
    }
}
