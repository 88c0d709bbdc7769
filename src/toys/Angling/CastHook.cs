using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>
/// Animated target that the fishing hook follows during a cast. It hangs from the tip of the rod during the backswing, then flies in an arc
/// into the lake.
/// </summary>
public sealed class CastHook : Component
{
    /// <summary>Progress of a cast at which the fishing hook leaves the rod, from 0 to 1.</summary>
    const float ReleaseProgress = .4f;

    /// <summary>Progress of a cast at which the fishing hook reaches the water, from 0 to 1.</summary>
    const float LandingProgress = .9f;

    /// <summary>Distance in front of the angler at which the fishing hook lands in the water, in units.</summary>
    const float CastDistance = 2.8f;

    /// <summary>Height of the fishing hook's arc above a straight flight path, in units.</summary>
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
