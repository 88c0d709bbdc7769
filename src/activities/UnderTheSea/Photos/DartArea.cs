namespace Mobbi.UnderTheSea;

/// <summary>
/// Area within which the bossy fish darts away when it is tapped, bounded by the edges of the view, the sea floor and the surface.
/// </summary>
/// <param name="Left">X coordinate of the view's left edge.</param>
/// <param name="Right">X coordinate of the view's right edge.</param>
readonly record struct DartArea(float Left, float Right)
{
    /// <summary>Z coordinate of the fish while it darts away.</summary>
    const float Depth = -.9f;

    /// <summary>Minimum distance of the fish from the left and right edge of the view, in units.</summary>
    const float SideMargin = 2;

    /// <summary>Minimum y coordinate of the fish, just above the sea floor.</summary>
    const float MinY = -6.5f;

    /// <summary>Maximum y coordinate of the fish, just below the surface.</summary>
    const float MaxY = -1.5f;

    /// <summary>Returns the area that the camera shows at the depth of a position.</summary>
    public static DartArea GetVisible(Vector3 position) =>
        new(Animal.ScreenLeftPosition(position).X, Animal.ScreenRightPosition(position).X);

    /// <summary>Returns a position with its y coordinate clamped to the area, and its z coordinate set to that of the area.</summary>
    public static Vector3 Clamp(Vector3 position) => new(position.X, Math.Clamp(position.Y, MinY, MaxY), Depth);

    /// <summary>
    /// Returns a random position near the fish, to which it darts. Close to an edge of the area, the position is beyond that edge, and
    /// <see cref="FindWayBack"/> makes the fish turn around.
    /// </summary>
    public Vector3 ChooseTarget(Vector3 fish)
    {
        float x = fish.X + ChooseHorizontalOffset(fish.X);
        float y = fish.Y + ChooseVerticalOffset(fish.Y);
        return new(x, y, Depth);
    }

    /// <summary>
    /// Returns a target on the opposite side of the area if the fish is about to leave the area. Otherwise, returns null.
    /// </summary>
    public Vector3? FindWayBack(Vector3 fish, Vector3 target)
    {
        const float TurnMargin = 1;
        bool isTooFarLeft = fish.X < Left + SideMargin;
        bool isTooFarRight = fish.X > Right - SideMargin;
        bool isTooLow = fish.Y < MinY + TurnMargin;
        bool isTooHigh = fish.Y > MaxY - TurnMargin;
        if (isTooFarLeft) target.X = Right;
        else if (isTooFarRight) target.X = Left;
        if (isTooHigh) target.Y = MinY;
        else if (isTooLow) target.Y = MaxY;
        bool isAtEdge = isTooFarLeft || isTooFarRight || isTooLow || isTooHigh;
        return isAtEdge ? target : null;
    }

    float ChooseHorizontalOffset(float x)
    {
        const float MaxOffset = 6;
        if (x <= Left + SideMargin) return -MaxOffset;
        if (x >= Right - SideMargin) return MaxOffset;
        return GameRandom.Range(-MaxOffset, MaxOffset);
    }

    static float ChooseVerticalOffset(float y)
    {
        const float MaxOffset = 1;
        const float EdgeMargin = .5f;
        if (y >= MaxY - EdgeMargin) return MaxOffset;
        if (y <= MinY + EdgeMargin) return -MaxOffset;
        return GameRandom.Range(-MaxOffset, MaxOffset);
    }
}
