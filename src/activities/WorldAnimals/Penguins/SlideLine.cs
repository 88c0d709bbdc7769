namespace Mobbi.WorldAnimals;

/// <summary>The way down the slide, turned as a slider is turned there.</summary>
public sealed class SlideLine : Component
{
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
