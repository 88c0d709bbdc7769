namespace Mobbi;

/// <summary>
/// Drag of a character along the ground, where it can also stay. Decides whether the player has brought the character to a drop target or
/// only moved it past one.
/// </summary>
/// <param name="area">Screen area covered by the character.</param>
/// <param name="targets">All drop targets, including those that do not accept the character.</param>
/// <param name="wasAttached">Whether the player has dragged the character away from a drop target.</param>
sealed class GroundDrag(DropArea area, PointerEvent pointer, IReadOnlyCollection<Component> targets, bool wasAttached)
{
    /// <summary>Maximum distance between the character and a drop target behind it, relative to the character's height.</summary>
    const float Reach = 1.5f;

    /// <summary>Maximum height of a drop target behind the character on the screen, relative to the character's height.</summary>
    const float MaxHeight = .7f;

    /// <summary>Minimum length of a drag that counts as far, in fingertips.</summary>
    const float MinFarDrag = 2;

    /// <summary>Maximum difference in height and depth between drop targets of the same row, in units.</summary>
    const float RowTolerance = .3f;

    // Whether the pointer is below the character, because the ground stops the character, but not the pointer.
    bool IsPointerBelow => pointer.Position.Y < area.Centre.Y - (area.Height + Pointers.FingertipPixels) / 2;

    bool IsFar => Vector2.Distance(pointer.Position, pointer.PressPosition) > MinFarDrag * Pointers.FingertipPixels;

    /// <summary>Whether the character goes to a drop target that it covers on the screen.</summary>
    public bool HasReached(Component target) => !IsPointerBelow && (IsPointedAt(target) || IsJustBehind(target));

    // Whether the player has brought the pointer to a drop target. If the character was only moved a little, the pointer must be closer,
    // and must not have been at another drop target from the start, such as a peg of a building plate.
    bool IsPointedAt(Component target)
    {
        if (IsFar) return IsAt(target, pointer.Position, maxFingertips: 1 / 2f);
        return IsAt(target, pointer.Position) && !targets.Any(other => other.IsAlive() && IsAt(other, pointer.PressPosition));
    }

    bool IsAt(Component target, Vector2 pixel, float maxFingertips = 1 / 3f) =>
        Vector2.Distance(area.GetPixel(target), pixel) < maxFingertips * Pointers.FingertipPixels;

    // Whether the player has put the character in front of a low drop target, such as a chair. If the character already stood in front of
    // the same row of drop targets, such as the seats of a train, the player only moves it along the row.
    bool IsJustBehind(Component target) =>
        IsWithinReach(target) && (wasAttached || !targets.Any(other => other.IsAlive() && IsInRow(other, target) && WasBehind(other)));

    // Targets at the height of the character's head are too high, such as the seats of a train.
    bool IsWithinReach(Component target)
    {
        float maxPixelY = area.Centre.Y + (MaxHeight - .5f) * area.Height;
        return area.GetPixel(target).Y < maxPixelY && area.GetDistanceInHeights(target) < Reach;
    }

    static bool IsInRow(Component target, Component other)
    {
        var distance = Vector3.Abs(target.Transform.Position - other.Transform.Position);
        return MathF.Max(distance.Y, distance.Z) < RowTolerance;
    }

    // Whether a drop target was behind the character before the drag.
    bool WasBehind(Component target) => area.Covers(target, movement: new(pointer.Position.X - pointer.PressPosition.X, 0));
}
