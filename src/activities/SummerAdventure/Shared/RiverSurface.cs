namespace Mobbi.SummerAdventure;

/// <summary>Water surface of a river. Splashes where the player taps it.</summary>
sealed class RiverSurface : Component
{
    const float MinSplashSize = .65f;
    const float MaxSplashSize = .9f;

    public SA_SplashController splashController = null!;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || pointer is null) return;
        Plane surface = new(Vector3.UnitY, -Transform.Position.Y);
        if (surface.GetPointUnder(pointer, Camera.GetCameraOf(this)) is { } position)
            splashController.SplashAt(position, GameRandom.Range(MinSplashSize, MaxSplashSize));
    }
}
