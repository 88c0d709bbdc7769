using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>The float on the line. It stays on the water where the line goes in, and splashes while a fish tugs.</summary>
public sealed class FishingFloat : Component
{
    const float SplashPeriod = .7f;

    public FishingRodController rod = null!;
    public SplashController splashes = null!;
    public float waterLevel = .1f;

    float untilSplash;
    bool wasAfloat;

    // After the rod has moved the hook.
    protected override int Order => 10;

    protected override void OnLateUpdate()
    {
        Vector3 tip = rod.lineEndRod.Position;
        Vector3 hook = rod.lineEndHook.Position;
        bool isAfloat = hook.Y < waterLevel;
        Transform.Position = Vector3.Lerp(tip, hook, isAfloat ? (tip.Y - waterLevel) / (tip.Y - hook.Y) : .75f);
        untilSplash -= Time.Delta;
        if (isAfloat != wasAfloat || rod.HasBite && untilSplash < 0)
        {
            untilSplash = SplashPeriod;
            splashes.SplashAt(Transform.Position with { Y = waterLevel }, .6f);
        }
        wasAfloat = isAfloat;
    }
}
