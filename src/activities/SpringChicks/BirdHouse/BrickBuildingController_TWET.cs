using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Controller for the bird house on the tree stump. Reports each brick, egg or figure that is added, and finds the highest free attach
/// point.
/// </summary>
public sealed class BrickBuildingController_TWET : BrickBuildingController
{
    /// <summary>Raised when a brick, egg or figure has been attached to the bird house.</summary>
    public event Action<BuildComponent>? OnBrickAdded;

    public override void AddAnchoredBrick(BuildComponent brick)
    {
        base.AddAnchoredBrick(brick);
        OnBrickAdded?.Invoke(brick);
    }

    /// <summary>
    /// Returns the highest attach point on the bird house with room for an object, or null if there is none. Of several on the same brick,
    /// picks the middle one.
    /// </summary>
    public BuildAttachPoint? GetHighestAttachPoint(IAttachable prop, BuildComponent.BaseType baseType)
    {
        List<BuildAttachPoint> freePoints = [];
        foreach (var brick in AnchoredBricks.OrderBy(static brick => brick.Transform.Position.Y))
        {
            var variation = brick.attachPointVariations.FirstOrDefault(variation => variation.BaseTypeID == baseType);
            var pointsOnBrick = variation?.BuildAttachPoints.FindAll(point => point.CanAttach(prop));
            if (pointsOnBrick is { Count: > 0 }) freePoints = pointsOnBrick;
        }
        return freePoints.Count > 0 ? freePoints[freePoints.Count / 2] : null;
    }
}
