namespace Mobbi.NumberTrain;

/// <summary>Component for a rainbow over the party, with a cloud that comes out of a present.</summary>
public sealed class RainbowOnClouds : CloudRainbow
{
    /// <summary>Point on the present from which the cloud appears. It moves with the present.</summary>
    public Transform cloudPeg2 = null!;

    protected override Vector3 PopStartPosition => Transform.PointFromWorld(cloudPeg2.Position);
}
