namespace Mobbi.PlayHouse;

/// <summary>Rectangular range for random 2D values, such as the positions or velocities of bubbles and droplets.</summary>
readonly record struct RandomArea(float Left, float Right, float Bottom, float Top)
{
    /// <summary>Returns a random point in the rectangle.</summary>
    public Vector2 Pick() => new(GameRandom.Range(Left, Right), GameRandom.Range(Bottom, Top));
}
