namespace Mobbi.WorldAnimals;

/// <summary>Component for the path on which penguins slide down. The rotation of each point is that of a penguin sliding there.</summary>
public sealed class SlideLine : Component
{
    public Transform[] wayPoints = [];

    public Line Line { get; private set; } = null!;

    protected override void OnCreated() => Line = new(wayPoints);
}
