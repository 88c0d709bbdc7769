namespace Mobbi.WorldAnimals;

/// <summary>Path of the penguins down the slide. The rotation of each point is that of a penguin sliding there.</summary>
public sealed class SlideLine : Component
{
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
