namespace Toybox;

/// <summary>Corner of a polyline, with its previous and next corner.</summary>
readonly record struct OutlineCorner(Vector2 Previous, Vector2 Position, Vector2 Next)
{
    public Vector2 DirectionBefore => Vector2.Normalize(Position - Previous);

    public Vector2 DirectionAfter => Vector2.Normalize(Next - Position);

    public Vector2 NormalBefore => GetOutwardNormal(DirectionBefore);

    public Vector2 NormalAfter => GetOutwardNormal(DirectionAfter);

    /// <summary>Angle by which the polyline turns at the corner, in radians. Positive for an anticlockwise turn.</summary>
    public float Angle
    {
        get
        {
            Vector2 before = DirectionBefore;
            Vector2 after = DirectionAfter;
            return MathF.Atan2(before.X * after.Y - before.Y * after.X, Vector2.Dot(before, after));
        }
    }

    public float ShorterSideLength => MathF.Min(Vector2.Distance(Position, Previous), Vector2.Distance(Position, Next));

    static Vector2 GetOutwardNormal(Vector2 direction) => new(direction.Y, -direction.X);
}
