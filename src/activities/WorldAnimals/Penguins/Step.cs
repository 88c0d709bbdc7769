namespace Mobbi.WorldAnimals;

/// <summary>Step on the way up to the penguins' slide, with space for a single penguin.</summary>
public sealed class Step : Component
{
    /// <summary>Penguin on the step, or null.</summary>
    public Penguin? Occupant { get; private set; }

    public bool IsOccupied => Occupant is not null;

    /// <summary>Zero-based index of the step, counted from the bottom.</summary>
    public int Index { get; internal set; } = -1;

    public void Occupy(Penguin penguin)
    {
        Occupant = penguin;
        penguin.OccupiedStep = this;
    }

    public void Vacate() => Occupant = null;
}
