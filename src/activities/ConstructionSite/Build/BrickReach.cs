namespace Mobbi.ConstructionSite;

/// <summary>Determines whether a loose brick of a house is out of reach of the player and the crane's hook.</summary>
sealed class BrickReach(BuildItKiroBrick brick)
{
    /// <summary>
    /// Horizontal distance from the centre of the building beyond which a brick counts as beside the base plate, in units.
    /// </summary>
    const float PlotHalfWidth = 3.3f;

    /// <summary>Height of the underside of the base plate, relative to the origin of the building, in units.</summary>
    const float PlateBottom = -.1f;

    /// <summary>Height of the top of the base plate, relative to the origin of the building, in units.</summary>
    const float PlateTop = 1;

    /// <summary>Minimum distance between the building's centre and the loose bricks that lie in front of it, in units.</summary>
    const float RowDistance = 1;

    /// <summary>How far the top of a brick may be outside the limits for loose bricks and still be within reach, in units.</summary>
    const float TopReach = 1.3f;

    public bool IsOutOfReach => IsBesidePlot || IsPartlyOffscreen;

    /// <summary>Whether the brick lies beside the building, where the family or the sign blocks the player from reaching it.</summary>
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
    /// Whether the top of the brick is off the screen, so that neither the player nor the crane's hook can pick the brick up.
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
