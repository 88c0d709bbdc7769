using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>Float on a fishing line. Marks where the line enters the water, and splashes during a bite.</summary>
public sealed class FishingFloat : Component
{
    const float SplashPeriod = .7f;

    // Relative position of the float on the line while the hook is in the air, from 0 at the rod to 1 at the hook.
    const float LineFractionInAir = .75f;

    public FishingRodController rod = null!;
    public SplashController splashes = null!;
    public float waterLevel = .1f;

    float timeUntilSplash;
    bool wasAfloat;

    // Updates after the fishing rod, because the rod moves the hook.
    protected override int Order => 10;

    protected override void OnLateUpdate()
    {
        Vector3 tip = rod.lineEndRod.Position;
        Vector3 hook = rod.lineEndHook.Position;
        bool isAfloat = hook.Y < waterLevel;
        float lineFraction = isAfloat ? (tip.Y - waterLevel) / (tip.Y - hook.Y) : LineFractionInAir;
        Transform.Position = Vector3.Lerp(tip, hook, lineFraction);

        timeUntilSplash -= Time.Delta;
        bool hasCrossedSurface = isAfloat != wasAfloat;
        if (hasCrossedSurface || rod.HasBite && timeUntilSplash < 0)
        {
            timeUntilSplash = SplashPeriod;
            splashes.SplashAt(Transform.Position with { Y = waterLevel }, magnitude: .6f);
        }
        wasAfloat = isAfloat;
    }
}
