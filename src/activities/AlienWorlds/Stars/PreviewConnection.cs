namespace Mobbi.SpaceShuttle;

/// <summary>Connection between two stars of a constellation. The order of the stars does not matter.</summary>
public sealed record PreviewConnection(StarGazingStar firstStar, StarGazingStar secondStar)
{
    public bool Contains(StarGazingStar star) => star == firstStar || star == secondStar;

    /// <summary>Whether the connection joins the two given stars, in either order.</summary>
    public bool IsBetween(StarGazingStar star, StarGazingStar other) => star != other && Contains(star) && Contains(other);
}
