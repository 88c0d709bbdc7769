namespace Mobbi.Zelt.BrickBuilding;

/// <summary>
/// Lets a piece that is picked up take along what stands on it, and what stands on that. They all hang on each other, and know the one in
/// the hand as the one that carries them.
/// </summary>
static class StackPickUp
{
    /// <summary>
    /// What is further away from a place does not stand on it. Nearly all pieces are, and the screen need not be asked for them; seen from
    /// far away, it could not tell.
    /// </summary>
    const float MaxDistance = .3f;

    /// <summary>Takes a piece off what carries it, and finds out anew what it carries itself.</summary>
    public static void PickUpStack(BuildComponent piece, BrickBuildingController building)
    {
        IEnumerable<BuildComponent> around = piece.IsAnchored ? building.AnchoredBricks : [];
        if (piece.ParentModuleBrick.OrNull() is { } carrier) around = around.Union(carrier.ModuleBricks);
        // A stack that somebody has in his hands stands in no building, and comes out of them whole.
        var candidates = around.Union(piece.ModuleBricks).ToList();
        piece.ForgetModuleBricks();
        building.RemoveFromAllModuleBricks(piece);
        piece.ParentModuleBrick = null;
        piece.AttachModuleBricks(piece, candidates);
    }

    /// <param name="lower">What the others may stand on.</param>
    /// <param name="carrier">The one that is picked up.</param>
    public static void Attach(BuildComponent lower, BuildComponent carrier, IReadOnlyList<BuildComponent> candidates,
        BrickBuildingController building, Camera camera)
    {
        foreach (var piece in candidates)
        {
            if (piece == lower || piece == carrier || !piece.IsAlive() || piece.IsDragging || carrier.Carries(piece)) continue;
            if (piece.Attachable is not { } item || FindPlace(lower, piece, building, camera) is not { } place) continue;
            // It hears who carries it before it changes places, or it would take that for leaving the building.
            building.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = carrier;
            carrier.AddModuleBrick(piece);
            item.Detach();
            place.ModuleAttach(item);
            piece.AttachModuleBricks(carrier, candidates);
        }
    }

    static BuildAttachPoint? FindPlace(BuildComponent lower, BuildComponent piece, BrickBuildingController building, Camera camera)
    {
        var position = piece.Transform.Position;
        foreach (var variation in lower.attachPointVariations)
            if (variation.BaseTypeID == piece.baseTypeID && IsNear(position, variation.BuildAttachPoints)
                && building.GetModuleBrickNearestAttachPoint(position, variation.BuildAttachPoints, camera) is { } point)
                return point;
        return null;
    }

    static bool IsNear(Vector3 position, List<BuildAttachPoint> points)
    {
        foreach (var point in points)
            if (Vector3.DistanceSquared(position, point.Transform.Position) < MaxDistance * MaxDistance) return true;
        return false;
    }
}
