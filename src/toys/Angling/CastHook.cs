using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>
/// Animated target that the fishing hook follows during a cast. Hangs from the rod tip during the backswing, then flies in an arc into the
/// water.
/// </summary>
public sealed class CastHook : Component
{
    /// <summary>Cast progress (0 to 1) at which the hook leaves the rod.</summary>
    const float ReleaseProgress = .4f;

    /// <summary>Cast progress (0 to 1) at which the hook hits the water.</summary>
    const float LandingProgress = .9f;

    /// <summary>Distance from the angler to where the hook lands, in units.</summary>
    const float CastDistance = 2.8f;

    /// <summary>Height of the hook's arc above a straight flight path, in units.</summary>
    const float ArcHeight = 1.2f;

    public FishingRodController rod = null!;

    protected override void OnUpdate()
    {
        float progress = rod.IsCasting ? Utils.Normalize(rod.CastProgress, ReleaseProgress, LandingProgress) : 0;
        var target = (rod.Angler.Position + CastDistance * rod.Angler.Forward).With(y: -.4f);
        float arcHeight = ArcHeight * Curves.Arc(progress, 0, 1);
        Transform.Position = Vector3.Lerp(rod.HookPositionAtRest, target, progress).Add(y: arcHeight);
    }
}
