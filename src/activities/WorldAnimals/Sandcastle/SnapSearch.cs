namespace Mobbi.WorldAnimals;

/// <summary>Finds the free sandcastle peg for a dragged brick to snap to.</summary>
sealed class SnapSearch(Brick brick)
{
    static readonly List<Collider> overlapResults = SceneCollections.CreateList<Collider>();

    static BrickSystemManager Manager => BrickSystemManager.Instance;

    /// <summary>
    /// Returns the closest pair of a free sandcastle peg and a hole of the brick, or null if all pegs are too far away or blocked.
    /// </summary>
    /// <param name="raisedBy">Height by which the brick is imagined above its position, in units.</param>
    public (Peg Peg, Hole Hole)? FindClosestPair(float raisedBy = 0)
    {
        (Peg, Hole)? closest = null;
        float minDistanceSquared = Manager.SnapDistanceSquared;
        var seenOffset = GetSeenOffset().Add(y: raisedBy);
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
            var seenPosition = hole.Transform.Position + seenOffset;
            float distanceSquared = Vector2.DistanceSquared(peg.Transform.Position.AsVector2(), seenPosition.AsVector2());
            if (distanceSquared >= minDistanceSquared || !HasSpaceAt(GetSnapPosition(peg, hole))) return;
            closest = (peg, hole);
            minDistanceSquared = distanceSquared;
        }
    }

    /// <summary>
    /// Returns the lowest free peg that the brick covers, with its hole, for example if the player has dropped the middle of the brick on
    /// the pegs. Returns null if there is none in view, or if the brick has been pulled off the castle or put down on the beach.
    /// </summary>
    /// <param name="origin">Position from which the player has taken the brick.</param>
    public (Peg Peg, Hole Hole)? FindCoveredPair(Vector3 origin)
    {
        const int Steps = 4;
        // Maximum height above the sand at which the brick counts as put down, in units. No finger stays exactly at the same height.
        const float SandTolerance = .15f;
        if (brick.Transform.Position.Y < brick.InteractionPlaneY + SandTolerance) return null;
        float height = brick.physicsCollider.Bounds.Max.Y - brick.Transform.Position.Y;
        var seenPosition = brick.Transform.Position + GetSeenOffset();
        for (int i = 1; i <= Steps; i++)
            if (FindClosestPair(height * i / Steps) is { } pair) return IsSuitable(GetSnapPosition(pair.Peg, pair.Hole)) ? pair : null;
        return null;

        bool IsSuitable(Vector3 position)
        {
            // On a very high tower, the brick would be above the screen.
            bool isInView = Camera.GetCameraOf(brick).IsInView(position.Add(y: height / 2));
            return isInView && !BrickPull.JumpsBack(origin, seenPosition, position);
        }
    }

    // Returns the offset from the brick to where the player sees it in the plane of the sandcastle. A dragged brick is closer to the
    // camera.
    Vector3 GetSeenOffset()
    {
        if (Camera.Main is not { } camera) return default;
        var castlePlane = DragPlane.CreateThrough(new(0, 0, brick.InteractionPlaneZ));
        return castlePlane.Project(brick.Transform.Position, camera) - brick.Transform.Position;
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
