namespace Mobbi.UnderTheSea;

/// <summary>Bounds for the bossy fish as it darts away from a tap: the sides of the screen, the sea floor and the surface.</summary>
/// <param name="Left">X coordinate of the left side of the screen.</param>
/// <param name="Right">X coordinate of the right side of the screen.</param>
readonly record struct DartArea(float Left, float Right)
{
    /// <summary>Minimum distance between the fish and the sides of the screen, in units.</summary>
    const float SideMargin = 2;

    /// <summary>Minimum y coordinate of the fish, just above the sea floor.</summary>
    const float MinY = -6.5f;

    /// <summary>Maximum y coordinate of the fish, just below the surface.</summary>
    const float MaxY = -1.5f;

    /// <summary>Returns the part of the sea that is visible at the depth of a position.</summary>
    public static DartArea GetVisible(Vector3 position) =>
        new(Animal.ScreenLeftPosition(position).X, Animal.ScreenRightPosition(position).X);

    /// <summary>Clamps a position to the y range of the area, and moves it to the depth of the visiting animals.</summary>
    public static Vector3 Clamp(Vector3 position) => new(position.X, Math.Clamp(position.Y, MinY, MaxY), PhotosScene.VisitorDepth);

    /// <summary>
    /// Returns a random target near the fish for it to dart to. Near an edge of the area, the target lies beyond that edge, so that
    /// <see cref="FindWayBack"/> makes the fish turn around.
    /// </summary>
    public Vector3 ChooseTarget(Vector3 fish)
    {
        float x = fish.X + ChooseHorizontalOffset(fish.X);
        float y = fish.Y + ChooseVerticalOffset(fish.Y);
        return new(x, y, PhotosScene.VisitorDepth);
    }

    /// <summary>Returns a new target on the opposite side if the fish is about to leave the area, otherwise null.</summary>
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
