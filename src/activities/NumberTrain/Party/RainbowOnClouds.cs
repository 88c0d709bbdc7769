namespace Mobbi.NumberTrain;

/// <summary>The rainbow over the party, whose cloud comes out of a present.</summary>
public sealed class RainbowOnClouds : CloudRainbow
{
    /// <summary>Where the cloud comes from, wherever that is carried.</summary>
    public Transform cloudPeg2 = null!;

    protected override Vector3 PopStartPosition => Transform.PointFromWorld(cloudPeg2.Position);
}
