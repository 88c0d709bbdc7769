namespace Mobbi.WorldAnimals;

/// <summary>
/// Seat for a character on a sandcastle brick, available while the brick is part of a castle. A character on the seat blocks the pegs below
/// it.
/// </summary>
public sealed class SnapPegForBuildingSystem : BaseSnapPeg
{
    /// <summary>Minimum free height above the pegs for a character to fit, in units.</summary>
    const float Headroom = 1.25f;

    static readonly List<RayHit> hits = SceneCollections.CreateList<RayHit>();

    /// <summary>Pegs of the brick that a character on the seat covers.</summary>
    public Peg[] CorrespondingPegs = [];

    /// <summary>Whether a character on the seat would be visible. On a very high tower, only their shoes would be in view.</summary>
    bool IsInView => Camera.GetCameraOf(this).IsInView(Transform.Position.Add(y: Headroom / 2));

    Brick ParentBrick => field ??= this.RequireInParents<Brick>();

    public override bool IsAvailable => ParentBrick is { IsAttached: true, IsUp: true } && IsInView
        && Array.TrueForAll(CorrespondingPegs, static peg => !peg.IsOccupied && HasHeadroom(peg.Transform));

    public override void AnimalDragDetached(ISnappable item)
    {
        base.AnimalDragDetached(item);
        foreach (var peg in CorrespondingPegs) peg.IsForceOccupied = false;
    }

    public override void AnimalAttachedReleased(ISnappable item)
    {
        base.AnimalAttachedReleased(item);
        foreach (var peg in CorrespondingPegs) peg.IsForceOccupied = true;
    }

    static bool HasHeadroom(Transform peg)
    {
        Physics.RayCastAll(new(peg.Position, peg.Up), hits, Headroom, includeTriggers: false);
        return !hits.Exists(static hit => hit.Collider.GetInParents<Brick>() is not null);
    }
}
