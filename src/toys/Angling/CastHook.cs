using Mobbi;

namespace Toybox.Toys.Angling;

/// <summary>
/// Target that the fishing hook follows during a cast. It hangs below the tip of the rod while the angler winds up, then flies in an arc
/// into the lake.
/// </summary>
public sealed class CastHook : Component
{
    /// <summary>Progress of the cast at which the hook leaves the rod, from 0 to 1.</summary>
    const float ReleaseProgress = .4f;

    public FishingRodController rod = null!;

    protected override void OnUpdate()
    {
        float progress = rod.IsCasting ? Utils.Normalize(rod.CastProgress, ReleaseProgress, .9f) : 0;
        var lake = (rod.Angler.Position + 2.8f * rod.Angler.Forward).With(y: -.4f);
        Transform.Position = Vector3.Lerp(rod.lineEndRod.Position.Add(y: -.5f), lake, progress).Add(y: 1.2f * Curves.Arc(progress, 0, 1));
    }
}
