namespace Mobbi.AirplaneAdventures;

/// <summary>The way down a slide, as it lies while its land is shown.</summary>
public sealed class WW_SlideLine : Component
{
    /// <summary>From the top down.</summary>
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
