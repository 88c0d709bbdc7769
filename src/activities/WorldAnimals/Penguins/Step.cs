namespace Mobbi.WorldAnimals;

/// <summary>Step to the slide, with room for one penguin.</summary>
public sealed class Step : Component
{
    /// <summary>The penguin on the step, or null.</summary>
    public Penguin? Occupant
    {
        get;
        set
        {
            field = value;
            value?.OccupiedStep = this;
        }
    }

    public bool IsOccupied => Occupant is not null;

    /// <summary>Index of the step, from the lowest one.</summary>
    public int Index { get; internal set; } = -1;
}
