namespace Mobbi;

/// <summary>
/// Collision outline of an object on a building, in the XY plane. Can also be calculated for other positions, to test whether the object
/// would fit there.
/// </summary>
/// <param name="outlineLocal">Corners relative to the object's position. In a closed outline, the last corner equals the first one.</param>
sealed class CollisionOutline(Vector2[] outlineLocal)
{
    /// <summary>
    /// Maximum random offset of each corner, in units. Prevents edges that coincide exactly from counting as intersecting.
    /// </summary>
    const float Jitter = .01f;

    readonly Vector2[] testedCorners = new Vector2[outlineLocal.Length];

    /// <summary>Corners of the outline at its latest position, in world space.</summary>
    public Vector2[] outlineWorld { get; set; } = new Vector2[outlineLocal.Length];

    /// <summary>Creates a closed outline from a silhouette. The outline is empty if the silhouette is null.</summary>
    public static CollisionOutline Around(Silhouette? silhouette)
    {
        if (!silhouette.IsAlive() || silhouette.Corners is not { Length: > 0 } corners) return new([]);
        var shape = new Vector2[corners.Length + 1];
        for (int i = 0; i < corners.Length; i++) shape[i] = corners[i] + Jitter * GameRandom.PointInCircle();
        // The outline must be closed exactly. Otherwise, an identical brick could be placed at the same position.
        shape[^1] = shape[0];
        return new(shape);
    }

    /// <summary>Moves the outline to a position in world space.</summary>
    public void MoveTo(Vector2 position) => CalculateCorners(position, outlineWorld);

    /// <summary>
    /// Returns the corners that the outline would have at a position in world space, without moving it. The next call overwrites the
    /// returned array.
    /// </summary>
    public Vector2[] GetCornersAt(Vector2 position)
    {
        CalculateCorners(position, testedCorners);
        return testedCorners;
    }

    void CalculateCorners(Vector2 position, Vector2[] corners)
    {
        for (int i = 0; i < outlineLocal.Length; i++) corners[i] = position + outlineLocal[i];
    }
}
