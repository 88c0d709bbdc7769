namespace Mobbi.WorldAnimals;

/// <summary>A spot on a brick where a figure stands, once the brick is part of a castle. It covers the pegs below.</summary>
public sealed class SnapPegForBuildingSystem : BaseSnapPeg
{
    /// <summary>How much room a figure needs above it.</summary>
    const float Headroom = 1.25f;

    static readonly List<RayHit> hits = Scratch.List<RayHit>();

    public Peg[] CorrespondingPegs = [];

    /// <summary>On the highest towers nothing but shoes would be seen.</summary>
    bool IsInPicture => Camera.For(this).IsInView(Transform.Position.Add(y: Headroom / 2));

    Brick ParentBrick => field ??= this.RequireAbove<Brick>();

    public override bool IsAvailable => ParentBrick is { IsAttached: true, IsUp: true } && IsInPicture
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
        Physics.RayCastAll(new(peg.Position, peg.Up), hits, Headroom, triggers: false);
        return !hits.Exists(static hit => hit.Collider.GetAbove<Brick>() is not null);
    }
}
