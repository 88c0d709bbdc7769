namespace Mobbi.Zelt.BrickBuilding;

// What stands on it and comes along.
public partial class BuildComponent
{
    public void AddModuleBrick(BuildComponent piece)
    {
        if (!moduleBricks.Contains(piece)) moduleBricks.Add(piece);
    }

    public void RemoveModuleBrick(BuildComponent piece) => moduleBricks.Remove(piece);

    /// <summary>The quick way to look for one of <see cref="ModuleBricks"/>.</summary>
    internal bool Carries(BuildComponent piece) => piece.ParentModuleBrick == this && moduleBricks.Contains(piece);

    /// <summary>Finds out who stands on this piece, and who on those, and lets the one that is picked up carry them all.</summary>
    /// <param name="parent">The one that is picked up.</param>
    public void AttachModuleBricks(BuildComponent parent, IReadOnlyList<BuildComponent> candidates)
    {
        if (brickBuildingController.OrNone() is not { } building || Camera.Main is not { } camera) return;
        for (int i = 0; i < candidates.Count; i++)
        {
            var piece = candidates[i];
            if (piece == this || piece == parent || !piece.IsAlive() || piece.IsDragging) continue;
            if (parent.Carries(piece)) continue;
            if (piece.Attachable is not { } item || FindPlaceOf(piece, building, camera) is not { } place) continue;
            // It hears who carries it before it changes places, or it would take that for leaving the building.
            building.RemoveFromAllModuleBricks(piece);
            piece.ParentModuleBrick = parent;
            parent.AddModuleBrick(piece);
            item.Detach();
            place.ModuleAttach(item);
            piece.AttachModuleBricks(parent, candidates);
        }
    }

    void GatherModule()
    {
        if (brickBuildingController.OrNone() is not { } building) return;
        var candidates = new List<BuildComponent>();
        if (IsAnchored) candidates.AddRange(building.AnchoredBricks);
        if (ParentModuleBrick.OrNone() is { } carrier)
            foreach (var piece in carrier.moduleBricks)
                if (!candidates.Contains(piece)) candidates.Add(piece);
        // A stack that somebody has in his hands stands in no building, and comes out of them whole.
        foreach (var piece in moduleBricks)
        {
            if (!candidates.Contains(piece)) candidates.Add(piece);
            piece.ParentModuleBrick = null;
        }
        moduleBricks.Clear();
        building.RemoveFromAllModuleBricks(this);
        ParentModuleBrick = null;
        AttachModuleBricks(this, candidates);
    }

    BuildAttachPoint? FindPlaceOf(BuildComponent piece, BrickBuildingController building, Camera camera)
    {
        foreach (var variation in attachPointVariations)
            if (variation.BaseTypeID == piece.baseTypeID && IsNear(piece.Transform.Position, variation.BuildAttachPoints)
                && building.GetModuleBrickNearestAttachPoint(piece.Transform.Position, variation.BuildAttachPoints, camera) is { } point)
                return point;
        return null;
    }

    // Nearly all others stand somewhere else, and the screen need not be asked for that. Seen from far away, it could not tell either.
    static bool IsNear(Vector3 place, List<BuildAttachPoint> points)
    {
        const float Reach = .3f;
        foreach (var point in points)
            if (Vector3.DistanceSquared(place, point.Transform.Position) < Reach * Reach) return true;
        return false;
    }
}
