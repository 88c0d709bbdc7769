namespace Mobbi.TrainSetGo;

/// <summary>A cloud that drifts between two x positions. A tap makes it rain for a while.</summary>
public class Cloud_TSG : Cloud2022
{
    /// <summary>Left end of the cloud's path, in world coordinates.</summary>
    public int minX { get => (int)xMinMax.X; set => xMinMax.X = value; }

    /// <summary>Right end of the cloud's path, in world coordinates.</summary>
    public int maxX { get => (int)xMinMax.Y; set => xMinMax.Y = value; }
}
