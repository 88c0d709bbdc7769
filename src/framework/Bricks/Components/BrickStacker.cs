namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Makes a dragged brick carry all bricks stacked on it. The dragged brick becomes their <see cref="BuildComponent.ParentModuleBrick"/>,
/// and they become its <see cref="BuildComponent.ModuleBricks"/>. Each brick of the stack is attached to the one directly below.
/// </summary>
sealed class BrickStacker(BrickBuildingController building)
{
    /// <summary>
    /// Maximum distance between a brick and the attach point it stands on, in units. Rules out distant bricks cheaply, before their
    /// distance is measured in screen space.
    /// </summary>
    const float MaxDistance = .3f;

    /// <summary>Picks up a brick together with all bricks stacked on it.</summary>
    public void PickUpStack(BuildComponent brick)
    {
        IEnumerable<BuildComponent> neighbours = brick.IsAnchored ? building.AnchoredBricks : [];
        if (brick.ParentModuleBrick.AliveOrNull() is { } parentBrick) neighbours = neighbours.Union(parentBrick.ModuleBricks);
        // If a brick is taken from a stack that is being dragged, the stack is not part of the building, so its own bricks are the
        // candidates.
        var candidates = neighbours.Union(brick.ModuleBricks).ToList();
        brick.ClearModuleBricks();
        building.RemoveFromAllModuleBricks(brick);
        brick.ParentModuleBrick = null;
        AttachBricksAbove(brick, parentBrick: brick, candidates);
    }

    /// <summary>Finds all bricks stacked on a given brick, and adds them to the stack that the dragged brick carries.</summary>
    /// <param name="brickBelow">Brick on which the candidates may stand.</param>
    /// <param name="parentBrick">Brick that is being dragged.</param>
    public void AttachBricksAbove(BuildComponent brickBelow, BuildComponent parentBrick, IReadOnlyList<BuildComponent> candidates)
    {
        if (Camera.Main is not { } camera) return;
        foreach (var brick in candidates)
        {
            if (!CanStack(brick)) continue;
            if (brick.Attachable is not { } item) continue;
            if (FindAttachPoint(brickBelow, brick, camera) is not { } point) continue;
            // The parent brick is set first. Otherwise, the brick would count as removed from the building when it is detached.
            building.RemoveFromAllModuleBricks(brick);
            brick.ParentModuleBrick = parentBrick;
            parentBrick.AddModuleBrick(brick);
            item.Detach();
            point.ModuleAttach(item);
            AttachBricksAbove(brick, parentBrick, candidates);
        }

        bool CanStack(BuildComponent brick) => brick != brickBelow && brick != parentBrick && brick.IsAlive()
            && !brick.IsDragging && !parentBrick.HasModuleBrick(brick);
    }

    // Returns the attach point on which a brick stands, or null if it does not stand on the brick below.
    BuildAttachPoint? FindAttachPoint(BuildComponent brickBelow, BuildComponent brick, Camera camera)
    {
        var position = brick.Transform.Position;
        foreach (var variation in brickBelow.attachPointVariations)
        {
            var points = variation.BuildAttachPoints;
            if (variation.BaseTypeID != brick.baseTypeID || !IsNear(position, points)) continue;
            if (building.GetModuleBrickNearestAttachPoint(position, points, camera) is { } nearest) return nearest;
        }
        return null;
    }

    static bool IsNear(Vector3 position, List<BuildAttachPoint> points) =>
        points.Exists(point => Vector3.DistanceSquared(position, point.Transform.Position) < MaxDistance * MaxDistance);
}
