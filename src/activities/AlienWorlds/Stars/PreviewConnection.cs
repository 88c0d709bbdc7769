namespace Mobbi.SpaceShuttle;

/// <summary>Two stars that belong together, whichever comes first.</summary>
public sealed record PreviewConnection(StarGazingStar firstStar, StarGazingStar secondStar)
{
    public bool Has(StarGazingStar star) => star == firstStar || star == secondStar;

    public bool Joins(StarGazingStar star, StarGazingStar other) => star != other && Has(star) && Has(other);
}
