namespace Mobbi.ConstructionSite;

/// <summary>Checks whether a loose house brick is out of reach for the player and the crane's hook.</summary>
sealed class BrickReach(BuildItKiroBrick brick)
{
    /// <summary>Minimum horizontal distance from the building's centre for a brick to count as beside the base plate, in units.</summary>
    const float PlotHalfWidth = 3.3f;

    /// <summary>Height of the base plate's underside above the origin of the building, in units.</summary>
    const float PlateBottom = -.1f;

    /// <summary>Height of the base plate's top above the origin of the building, in units.</summary>
    const float PlateTop = 1;

    /// <summary>
    /// Minimum distance in front of the building's centre for a brick to count as lying in the row of loose bricks, in units.
    /// </summary>
    const float RowDistance = 1;

    /// <summary>
    /// Maximum distance by which the top of a brick may exceed the bounds for loose bricks and still be within reach, in units.
    /// </summary>
    const float TopReach = 1.3f;

    public bool IsOutOfReach => IsBesidePlot || IsPartlyOffscreen;

    /// <summary>
    /// Whether the brick lies beside or below the base plate, where the family or the sign keeps the player from reaching it.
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

    /// <summary>Whether the top of the brick is off-screen, where neither the player nor the crane's hook can pick the brick up.</summary>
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
