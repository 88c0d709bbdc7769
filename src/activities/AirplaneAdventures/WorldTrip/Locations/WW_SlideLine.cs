namespace Mobbi.AirplaneAdventures;

/// <summary>Path along which characters go down an ice slide.</summary>
public sealed class WW_SlideLine : Component
{
    /// <summary>Points of the slide's path, from top to bottom.</summary>
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
