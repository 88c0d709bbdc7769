namespace Mobbi;

/// <summary>How a brick finds the peg that it should sit on: the nearest one on the screen, as a child sees it, that has room.</summary>
public partial class KiroBrick
{
    static readonly List<Vector2> pegsOnScreen = [];

    /// <summary>A hole of a brick and the peg that fits into it.</summary>
    public sealed class PegAndHolePair(Transform peg, Transform hole)
    {
        public Transform Peg { get; } = peg;

        public Transform Hole { get; } = hole;

        /// <summary>Where the brick stands then.</summary>
        public Vector3 SnapSpot => Peg.Position - Hole.LocalPosition;
    }

    /// <summary>Nothing stands on it. False for bricks that are not part of the building.</summary>
    public virtual bool IsTopBrick()
    {
        if (!IsAnchored) return false;
        var place = Transform.Position;
        UpdateWorldOutline(place.X, place.Y + Building.PegHeight);
        bool isFree = !Building.OutlineCollidesAnchoredBricks(OutlineWorld);
        UpdateWorldOutline();
        return isFree;
    }

    /// <summary>The peg for a brick that is held there; none if all are too far away or have no room above them.</summary>
    public virtual PegAndHolePair? GetSnappingPegAndHolePair(Vector3 position)
    {
        if (Camera.Main is not { } eye) return null;
        var view = new ScreenMap(eye);
        pegsOnScreen.Clear();
        foreach (var brick in Building.AnchoredKiroBricks)
        {
            brick.UpdateWorldOutline();
            if (brick == this) continue;
            foreach (var peg in PegsOf(brick)) pegsOnScreen.Add(view.At(peg.Position));
        }
        PegAndHolePair? best = null;
        float nearest = Building.SnappingScreenSqrDist;
        foreach (var hole in holes)
        {
            var spot = view.At(position + hole.LocalPosition);
            int i = 0;
            foreach (var brick in Building.AnchoredKiroBricks)
            {
                // It may be part of the building itself, when it is only tapped.
                if (brick == this) continue;
                foreach (var peg in PegsOf(brick))
                {
                    float distance = Vector2.DistanceSquared(spot, pegsOnScreen[i++]);
                    if (distance >= nearest || !HasRoomAt(peg.Position - hole.LocalPosition)) continue;
                    (best, nearest) = (new(peg, hole), distance);
                }
            }
        }
        return best;
    }

    /// <summary>Remembers the spot that it stands on, so that a drag from there knows what it leaves.</summary>
    /// <returns>False if there is none.</returns>
    public bool SetPrevSnapPosition()
    {
        if (GetSnappingPegAndHolePair(WithinReach(Transform.Position)) is not { } pair) return false;
        prevSnapPosition = pair.SnapSpot;
        return true;
    }

    /// <summary>Makes a brick part of the building where this one has been put. As a rule it is the brick itself.</summary>
    public void BrickInvitationLocked(KiroBrick brick)
    {
        UpdateWorldOutline();
        Building.AnchorBrick(brick);
        IsClicked = aligned = true;
    }

    /// <summary>The pegs of a brick in the building that this one can sit on.</summary>
    protected virtual Transform[] PegsOf(KiroBrick anchored) => anchored.pegs;

    /// <summary>Whether it could stand on a spot, and be put there from above.</summary>
    protected virtual bool HasRoomAt(Vector3 spot)
    {
        UpdateWorldOutline(spot.X, spot.Y);
        if (Building.OutlineCollidesAnchoredBricks(OutlineWorld)) return false;
        UpdateWorldOutline(spot.X, spot.Y + Building.PegHeight);
        return !Building.OutlineCollidesAnchoredBricks(OutlineWorld);
    }
}
