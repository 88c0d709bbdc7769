namespace Mobbi.TrainSetGo;

/// <summary>Cloud that drifts across the sky in a loop. It rains for a while when tapped.</summary>
public class Cloud_TSG : Cloud2022
{
    /// <summary>Left end of the cloud's path, as a world-space x coordinate.</summary>
    public int minX { get => (int)xMinMax.X; set => xMinMax.X = value; }

    /// <summary>Right end of the cloud's path, as a world-space x coordinate.</summary>
    public int maxX { get => (int)xMinMax.Y; set => xMinMax.Y = value; }
}
