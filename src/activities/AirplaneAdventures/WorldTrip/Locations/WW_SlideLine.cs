namespace Mobbi.AirplaneAdventures;

/// <summary>Path of an ice slide, which characters follow on their way down.</summary>
public sealed class WW_SlideLine : Component
{
    /// <summary>Waypoints of the slide's path, from top to bottom.</summary>
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
