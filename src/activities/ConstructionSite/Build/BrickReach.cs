namespace Mobbi.ConstructionSite;

/// <summary>Determines whether a loose brick of a house is within reach of the player and the crane's hook.</summary>
sealed class BrickReach(BuildItKiroBrick brick)
{
    /// <summary>
    /// Horizontal distance from the centre of the building beyond which a brick counts as beside the base plate, in units.
    /// </summary>
    const float PlotHalfWidth = 3.3f;

    /// <summary>Height of the base plate's lower side, relative to the origin of the building, in units.</summary>
    const float PlateBottom = -.1f;

    /// <summary>Height of the base plate's upper side, relative to the origin of the building, in units.</summary>
    const float PlateTop = 1;

    /// <summary>Distance in front of the building's centre from which bricks may lie on the ground, in units.</summary>
    const float RowDistance = 1;

    /// <summary>How far the top of a brick may be outside the limits for loose bricks and still be within reach, in units.</summary>
    const float TopReach = 1.3f;

    public bool IsOutOfReach => IsBesidePlot || IsPartlyOffscreen;

    /// <summary>
    /// Whether the brick is beside the building plot, where it would lie behind the family or the sign, out of the player's reach.
    /// </summary>
    bool IsBesidePlot
    {
        get
        {
            var offset = brick.Transform.Position - BrickBuilding.Instance.Transform.Position;
            bool isBelowPlate = offset.Y < PlateBottom;
            bool isBesidePlate = offset.Y < PlateTop && MathF.Abs(offset.X) > PlotHalfWidth;
            return offset.Z > -RowDistance && (isBelowPlate || isBesidePlate);
        }
    }

    /// <summary>
    /// Whether the brick has fallen over at the edge of the screen, with its top outside. Neither the player nor the crane's hook could
    /// pick it up there.
    /// </summary>
    bool IsPartlyOffscreen
    {
        get
        {
            var game = BuildItController.Instance;
            float topX = brick.hookPoint.Position.X;
            return topX < game.LowBound - TopReach || topX > game.HighBound + TopReach;
        }
    }
}
