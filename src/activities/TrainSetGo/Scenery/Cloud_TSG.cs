namespace Mobbi.TrainSetGo;

/// <summary>Component for a cloud that drifts across the sky in a loop. A tap makes it rain for a while.</summary>
public class Cloud_TSG : Cloud2022
{
    /// <summary>Left end of the cloud's path, as an x coordinate in world space.</summary>
    public int minX { get => (int)xMinMax.X; set => xMinMax.X = value; }

    /// <summary>Right end of the cloud's path, as an x coordinate in world space.</summary>
    public int maxX { get => (int)xMinMax.Y; set => xMinMax.Y = value; }
}
