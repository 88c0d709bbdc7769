namespace Mobbi.FireRescue;

/// <summary>A pooled water jet. When it stops, the rest of its water falls as separate drops.</summary>
public sealed class HelicopterWaterStream : WaterStream
{
    /// <summary>Width curves of the jet, one of which is picked at random each time.</summary>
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
