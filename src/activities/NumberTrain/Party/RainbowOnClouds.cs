namespace Mobbi.NumberTrain;

/// <summary>Rainbow over the party, with a cloud that pops out of a present.</summary>
public sealed class RainbowOnClouds : CloudRainbow
{
    /// <summary>Point on the present where the cloud pops out.</summary>
    public Transform cloudPeg2 = null!;

    protected override Vector3 PopStartPosition => Transform.PointFromWorld(cloudPeg2.Position);
}
