namespace Mobbi.SoundsOfSummer;

/// <summary>Pool water that splashes where the player taps it and where guests jump in.</summary>
public sealed class Water : Component
{
    public float waterLevel = .06f;

    public SplashController splashController = null!;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || pointer is null) return;
        if (new Plane(Vector3.UnitY, -waterLevel).GetPointUnder(pointer, Camera.GetCameraOf(this)) is not { } position) return;
        SplashAt(position, GameRandom.Range(.6f, .9f));
    }

    public void SplashAt(Vector3 position, float magnitude)
    {
        splashController.SplashAt(position with { Y = waterLevel }, magnitude);
        Sound.PlayIfIdle(SFX.sosu_water_splash_small, Transform);
    }
}
