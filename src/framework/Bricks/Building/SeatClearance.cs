namespace Mobbi;

/// <summary>
/// Checks which seats of a building have enough room for a character, based on the outline of the building's first character.
/// </summary>
sealed class SeatClearance(BrickBuilding building)
{
    /// <summary>
    /// Minimum fraction of a character's height that must be visible, measured from the feet, so that its face can be seen.
    /// </summary>
    const float MinVisibleFraction = .75f;

    CollisionOutline humanBrickLocalOutline = new([]);

    /// <summary>Sets the character whose outline defines the required room. Null if there are no characters.</summary>
    public void SetHumanBrickOutline(IHumanBrick? humanBrick) => humanBrickLocalOutline = new(humanBrick?.PolygonCollider2d?.Corners ?? []);

    /// <summary>Whether a character on a seat would be visible and would not collide with bricks or other characters.</summary>
    public bool HasRoomAt(Transform seat)
    {
        var outline = humanBrickLocalOutline.GetCornersAt(seat.Position.AsVector2());
        return building.IsInSight(outline, MinVisibleFraction) && !building.OutlineCollidesAnchoredBricks(outline);
    }
}
