namespace Mobbi.SpaceShuttle;

/// <summary>Connection between two stars of a constellation. The order of the stars has no meaning.</summary>
public sealed record PreviewConnection(StarGazingStar firstStar, StarGazingStar secondStar)
{
    public bool Contains(StarGazingStar star) => star == firstStar || star == secondStar;

    /// <summary>Whether this is the connection between two given stars, in any order.</summary>
    public bool IsBetween(StarGazingStar star, StarGazingStar other) => star != other && Contains(star) && Contains(other);
}
