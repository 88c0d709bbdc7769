using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>
/// Target that the fishing hook follows during a cast. It hangs below the tip of the rod while the angler winds up, then flies in an arc
/// into the lake.
/// </summary>
public sealed class CastHook : Component
{
    /// <summary>Progress of a cast at which the fishing hook leaves the rod, from 0 to 1.</summary>
    const float ReleaseProgress = .4f;

    public FishingRodController rod = null!;

    protected override void OnUpdate()
    {
        float progress = rod.IsCasting ? Utils.Normalize(rod.CastProgress, ReleaseProgress, .9f) : 0;
        var start = rod.lineEndRod.Position.Add(y: -.5f);
        var target = (rod.Angler.Position + 2.8f * rod.Angler.Forward).With(y: -.4f);
        float arcHeight = 1.2f * Curves.Arc(progress, 0, 1);
        Transform.Position = Vector3.Lerp(start, target, progress).Add(y: arcHeight);
    }
}
