namespace Mobbi.SpaceShuttle;

/// <summary>Two stars that belong together, whichever comes first.</summary>
public sealed record PreviewConnection(StarGazingStar firstStar, StarGazingStar secondStar)
{
    public bool Contains(StarGazingStar star) => star == firstStar || star == secondStar;

    public bool Connects(StarGazingStar star, StarGazingStar other) => star != other && Contains(star) && Contains(other);
}
