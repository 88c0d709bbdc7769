namespace Toybox;

/// <summary>A number that is different each time: anything from one end to the other. A plain number is always the same.</summary>
public readonly record struct Between(float From, float To)
{
    public static implicit operator Between(float always) => new(always, always);

    public static implicit operator Between((float From, float To) ends) => new(ends.From, ends.To);

    public float At(float share) => From + (To - From) * share;
}
