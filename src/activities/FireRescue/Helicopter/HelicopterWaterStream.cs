namespace Mobbi.FireRescue;

/// <summary>
/// Component for a water stream from the helicopter's hose. When the stream stops, its last water falls as separate drops.
/// </summary>
public sealed class HelicopterWaterStream : WaterStream
{
    /// <summary>Width curves for the water stream, one of which is chosen at random for each stream.</summary>
    public List<KeyframeCurve> randomWaterCurves = [];

    public override void SetActive(bool active)
    {
        if (active && IsActive) return;
        if (active) this.Require<LineRenderer>().WidthCurve = randomWaterCurves.RandomElement() ?? randomWaterCurves.FirstElement();
        else ReleaseLastDrops();
        base.SetActive(active);
    }

    public void Spawn() => Object.IsActive = true;

    public void Disable() => Object.IsActive = false;

    void ReleaseLastDrops()
    {
        if (NewestDrop is { } drop) HelicopterHighWaterController.Instance?.SpawnStoppingSplashes(drop.Position, drop.Velocity);
    }
}
