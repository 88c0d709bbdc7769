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
    public static void PickUpStack(BuildComponent piece, BrickBuildingController building)
    {
        IEnumerable<BuildComponent> neighbours = piece.IsAnchored ? building.AnchoredBricks : [];
        if (piece.ParentModuleBrick.AliveOrNull() is { } carrier) neighbours = neighbours.Union(carrier.ModuleBricks);
        // If a piece is taken from a stack that is being dragged, the stack is not part of the building, so its own pieces are the
        // candidates.
        var candidates = neighbours.Union(piece.ModuleBricks).ToList();
        piece.ClearModuleBricks();
        building.RemoveFromAllModuleBricks(piece);
        piece.ParentModuleBrick = null;
        piece.AttachModuleBricks(piece, candidates);
    }

    /// <summary>Attaches all candidates that stand on one building piece to the dragged piece, so that they move with it.</summary>
    /// <param name="support">Building piece on which the candidates may stand.</param>
    /// <param name="carrier">Building piece that is being dragged.</param>
    public static void AttachPiecesAbove(BuildComponent support, BuildComponent carrier, IReadOnlyList<BuildComponent> candidates,
        BrickBuildingController building, Camera camera)
    {
        foreach (var piece in candidates)
        {
            if (!CanStack(piece)) continue;
            if (piece.Attachable is not { } item) continue;
            if (FindAttachPoint(support, piece, building, camera) is not { } point) continue;
            // The carrier is set first. Otherwise, the piece would count as removed from the building when it is detached.
            building.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = carrier;
            carrier.AddModuleBrick(piece);
            item.Detach();
            point.ModuleAttach(item);
            piece.AttachModuleBricks(carrier, candidates);
        }

        bool CanStack(BuildComponent piece) => piece != support && piece != carrier && piece.IsAlive()
            && !piece.IsDragging && !carrier.Carries(piece);
    }

    // Returns the attach point of the support on which another building piece stands, or null.
    static BuildAttachPoint? FindAttachPoint(BuildComponent support, BuildComponent piece, BrickBuildingController building, Camera camera)
    {
        var position = piece.Transform.Position;
        foreach (var variation in support.attachPointVariations)
        {
            var points = variation.BuildAttachPoints;
            if (variation.BaseTypeID != piece.baseTypeID || !IsNear(position, points)) continue;
            if (building.GetModuleBrickNearestAttachPoint(position, points, camera) is { } nearest) return nearest;
        }
        return null;
    }

    static bool IsNear(Vector3 position, List<BuildAttachPoint> points) =>
        points.Exists(point => Vector3.DistanceSquared(position, point.Transform.Position) < MaxDistance * MaxDistance);
}
