namespace Mobbi.TrainSetGo;

/// <summary>A cloud over the line. It drifts between two ends that may be moved; a tap lets it rain for a while.</summary>
public class Cloud_TSG : Cloud2022
{
    /// <summary>In the world.</summary>
    public int minX { get => (int)xMinMax.X; set => xMinMax.X = value; }

    /// <inheritdoc cref="minX"/>
    public int maxX { get => (int)xMinMax.Y; set => xMinMax.Y = value; }
}
