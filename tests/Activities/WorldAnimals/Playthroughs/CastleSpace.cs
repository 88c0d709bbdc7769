namespace Mobbi.WorldAnimals.Tests;

/// <summary>Finds free positions for bricks on the sandcastle.</summary>
sealed class CastleSpace(ImmovableBrick castle)
{
    // Maximum y coordinate for new bricks. Higher ones would be partly above the screen.
    const float MaxY = 3.5f;

    /// <summary>Returns the first brick that fits on the castle, and its world position there. Null if none fits.</summary>
    public (Brick Brick, Vector3 Position)? FindFittingBrick(List<Brick> bricks)
    {
        foreach (var brick in bricks)
            if (FindFreePosition(brick) is { } position) return (brick, position);
        return null;
    }

    /// <summary>Returns the lowest position where a brick fits onto a free peg of the castle, or null if there is none.</summary>
    Vector3? FindFreePosition(Brick brick)
    {
        var holeOffset = GetHoleOffset(brick);
        foreach (var peg in castle.AllPegs.Where(static peg => !peg.IsOccupied).OrderBy(static peg => peg.Transform.Position.Y))
        {
            var position = peg.Transform.Position - holeOffset;
            if (position.Y < MaxY && brick.HasSpaceAt(position)) return position;
        }
        return null;
    }

    /// <summary>
    /// Returns the offset of a brick's first hole from the brick's origin when upright. A leaning brick is set upright as soon as it is
    /// touched.
    /// </summary>
    static Vector3 GetHoleOffset(Brick brick) => Vector3.Transform(
        brick.holes[0].Transform.Position - brick.Transform.Position,
        Quaternion.Inverse(brick.Transform.Rotation));
}
