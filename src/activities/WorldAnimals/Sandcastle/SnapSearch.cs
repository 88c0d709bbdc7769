namespace Mobbi.WorldAnimals;

/// <summary>Finds the free sandcastle peg for a dragged brick to snap to.</summary>
sealed class SnapSearch(Brick brick)
{
    static readonly List<Collider> overlapResults = SceneCollections.CreateList<Collider>();

    static BrickSystemManager Manager => BrickSystemManager.Instance;

    /// <summary>
    /// Returns the closest pair of a free sandcastle peg and a hole of the brick, or null if all pegs are too far away or blocked.
    /// </summary>
    public (Peg Peg, Hole Hole)? FindClosestPair()
    {
        (Peg, Hole)? closest = null;
        float minDistanceSquared = Manager.SnapDistanceSquared;
        Manager.EachBaseBrick(CompareAllPegs);
        return closest;

        void CompareAllPegs(ImmovableBrick baseBrick)
        {
            if (baseBrick == brick || !baseBrick.IsUp) return;
            foreach (var hole in brick.holes)
                foreach (var peg in baseBrick.AllPegs)
                    if (!peg.IsOccupied) Compare(peg, hole);
        }

        void Compare(Peg peg, Hole hole)
        {
            float distanceSquared = Vector2.DistanceSquared(peg.Transform.Position.AsVector2(), hole.Transform.Position.AsVector2());
            if (distanceSquared >= minDistanceSquared || !HasSpaceAt(GetSnapPosition(peg, hole))) return;
            closest = (peg, hole);
            minDistanceSquared = distanceSquared;
        }
    }

    /// <summary>Returns the brick's position when the given hole sits on the given peg.</summary>
    public Vector3 GetSnapPosition(Peg peg, Hole hole) => peg.Transform.Position - (hole.Transform.Position - brick.Transform.Position);

    /// <summary>Whether the upright brick fits at a position without touching other bricks or characters.</summary>
    public bool HasSpaceAt(Vector3 position)
    {
        var testBox = brick.overlapTestBox;
        var centre = position + testBox.Centre;
        overlapResults.Clear();
        Physics.FindOverlaps(centre with { Z = brick.InteractionPlaneZ }, 2 * testBox.Size, Quaternion.Identity, overlapResults,
            Manager.bricksOverlapTestLayerMask);
        return overlapResults.TrueForAll(other => other.GetInParents<Brick>() == brick);
    }
}
