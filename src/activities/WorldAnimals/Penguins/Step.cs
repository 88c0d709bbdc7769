namespace Mobbi.WorldAnimals;

/// <summary>A step up to the slide, with room for one.</summary>
public sealed class Step : Component
{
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

    /// <summary>Counted from the lowest.</summary>
    public int Index { get; internal set; } = -1;
}
