namespace Mobbi.SpaceShuttle;

/// <summary>Connection between two stars of a constellation, in no particular order.</summary>
public sealed record PreviewConnection(StarGazingStar firstStar, StarGazingStar secondStar)
{
    public bool Contains(StarGazingStar star) => star == firstStar || star == secondStar;

    /// <summary>Returns whether this is the connection between two given stars.</summary>
    public bool IsBetween(StarGazingStar star, StarGazingStar other) => star != other && Contains(star) && Contains(other);
}
