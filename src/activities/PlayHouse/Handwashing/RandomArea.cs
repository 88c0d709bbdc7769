namespace Mobbi.PlayHouse;

/// <summary>Rectangle from which random points are taken, such as the positions or velocities of bubbles and droplets.</summary>
readonly record struct RandomArea(float Left, float Right, float Bottom, float Top)
{
    /// <summary>Returns a random point of the rectangle.</summary>
    public Vector2 Pick() => new(GameRandom.Range(Left, Right), GameRandom.Range(Bottom, Top));
}
