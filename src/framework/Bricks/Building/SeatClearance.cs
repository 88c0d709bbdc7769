namespace Mobbi;

/// <summary>
/// Checks which seats of a building have enough space for a figure. The outline of the building's first figure determines the required
/// space.
/// </summary>
sealed class SeatClearance(BrickBuilding building)
{
    /// <summary>Minimum visible fraction of a figure's height, measured from its feet, so that its face is visible.</summary>
    const float MinVisibleFraction = .75f;

    CollisionOutline humanBrickLocalOutline = new([]);

    /// <summary>Sets the figure whose outline determines the required space, or null if there are no figures.</summary>
    public void SetHumanBrickOutline(IHumanBrick? humanBrick) => humanBrickLocalOutline = new(humanBrick?.PolygonCollider2d?.Corners ?? []);

    /// <summary>Whether a figure on a seat would be visible and would not collide with the building.</summary>
    public bool HasRoomAt(Transform seat)
    {
        var outline = humanBrickLocalOutline.GetCornersAt(seat.Position.AsVector2());
        return building.IsInSight(outline, MinVisibleFraction) && !building.OutlineCollidesAnchoredBricks(outline);
    }
}
