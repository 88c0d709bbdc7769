namespace Mobbi.WorldAnimals;

/// <summary>Component for a path down the slide. Each point has the rotation of a penguin that slides there.</summary>
public sealed class SlideLine : Component
{
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
