namespace Mobbi.FireRescue;

/// <summary>One of the jets that the water controller lends out. When it stops, the last of it falls as drops.</summary>
public sealed class HelicopterWaterStream : WaterStream
{
    /// <summary>No two jets look quite the same.</summary>
    public List<KeyCurve> randomWaterCurves = [];

    public override void SetActive(bool active)
    {
        if (active)
        {
            if (IsActive) return;
            this.Require<LineRenderer>().WidthCurve = randomWaterCurves.RandomElement() ?? randomWaterCurves.FirstElement();
        }
        else if (NewestDrop is { } drop) HelicopterHighWaterController.Instance?.SpawnStoppingSplashes(drop.Position, drop.Velocity);
        base.SetActive(active);
    }

    public void Spawn() => Object.IsActive = true;

    public void Disable() => Object.IsActive = false;
}
