namespace Mobbi.FireRescue;

/// <summary>Water stream from the helicopter's hose. Breaks up into separate droplets when it stops.</summary>
public sealed class HelicopterWaterStream : WaterStream
{
    /// <summary>Width curves for the water stream. Each stream uses a random one.</summary>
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
