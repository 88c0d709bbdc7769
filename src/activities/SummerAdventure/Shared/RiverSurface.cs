namespace Mobbi.SummerAdventure;

/// <summary>Water that splashes where it is tapped.</summary>
sealed class RiverSurface : Component
{
    const float Small = .65f, Large = .9f;

    public SA_SplashController splashController = null!;

    public void HandleTouch(PointerEvent? finger, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || finger is null) return;
        if (new Plane(Vector3.UnitY, -Transform.Position.Y).PointUnder(finger, Camera.Of(this)) is { } place)
            splashController.SplashAt(place, Chance.Between(Small, Large));
    }
}
