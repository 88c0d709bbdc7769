namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Picks up stacks of building pieces: a dragged piece carries all pieces on top of it. Each of them is attached to the piece below it, and
/// becomes a child of the dragged piece.
/// </summary>
static class StackPickUp
{
    /// <summary>
    /// Maximum distance between an attach point and a building piece that can stand on it, in units. Rules out distant pieces early,
    /// without a projection to the screen.
    /// </summary>
    const float MaxDistance = .3f;

    /// <summary>Detaches a building piece from the one below it, and updates which pieces it carries.</summary>
    public static void PickUpStack(BuildComponent component, BrickBuildingController building)
    {
        IEnumerable<BuildComponent> neighbours = component.IsAnchored ? building.AnchoredBricks : [];
        if (component.ParentModuleBrick.AliveOrNull() is { } carrier) neighbours = neighbours.Union(carrier.ModuleBricks);
        // If a piece is taken from a stack that is being dragged, the stack is not part of the building, so its own pieces are the
        // candidates.
        var candidates = neighbours.Union(component.ModuleBricks).ToList();
        component.ClearModuleBricks();
        building.RemoveFromAllModuleBricks(component);
        component.ParentModuleBrick = null;
        component.AttachModuleBricks(component, candidates);
    }

    /// <summary>Attaches all candidates that stand on one building piece to the dragged piece, so that they move with it.</summary>
    /// <param name="support">Building piece on which the candidates may stand.</param>
    /// <param name="carrier">Building piece that is being dragged.</param>
    public static void AttachComponentsAbove(BuildComponent support, BuildComponent carrier, IReadOnlyList<BuildComponent> candidates,
        BrickBuildingController building, Camera camera)
    {
        foreach (var component in candidates)
        {
            if (!CanStack(component)) continue;
            if (component.Attachable is not { } item) continue;
            if (FindAttachPoint(support, component, building, camera) is not { } point) continue;
            // The carrier is set first. Otherwise, the piece would count as removed from the building when it is detached.
            building.RemoveFromAllModuleBricks(component);
            component.ParentModuleBrick = carrier;
            carrier.AddModuleBrick(component);
            item.Detach();
            point.ModuleAttach(item);
            component.AttachModuleBricks(carrier, candidates);
        }

        bool CanStack(BuildComponent component) => component != support && component != carrier && component.IsAlive()
            && !component.IsDragging && !carrier.Carries(component);
    }

    // Returns the attach point of the support on which another building piece stands, or null.
    static BuildAttachPoint? FindAttachPoint(BuildComponent support, BuildComponent component,
        BrickBuildingController building, Camera camera)
    {
        var position = component.Transform.Position;
        foreach (var variation in support.attachPointVariations)
        {
            var points = variation.BuildAttachPoints;
            if (variation.BaseTypeID != component.baseTypeID || !IsNear(position, points)) continue;
            if (building.GetModuleBrickNearestAttachPoint(position, points, camera) is { } nearest) return nearest;
        }
        return null;
    }

    static bool IsNear(Vector3 position, List<BuildAttachPoint> points) =>
        points.Exists(point => Vector3.DistanceSquared(position, point.Transform.Position) < MaxDistance * MaxDistance);
}
