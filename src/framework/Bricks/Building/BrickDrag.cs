namespace Mobbi;

/// <summary>How a finger holds a brick, and where it brings it: above the floor, and before whatever the building has in the way.</summary>
sealed class BrickDrag(KiroBrick brick)
{
    /// <summary>Spots that are nearer than this, squared, are one.</summary>
    const float SameSpotTolerance = 1e-10f;

    // From the point that the finger touches to the brick, and where that was to come last.
    Vector3 dragOffset;
    Vector3 target;
    VelocityTracker hand;

    // The spot on a peg to which it was brought last.
    Vector3 prevSnapPosition;
    SnapMotion approach;

    static BrickBuilding Building => BrickBuilding.Instance;

    public static Vector3? PointUnder(PointerEvent pointer, Plane plane) => plane.PointUnder(pointer, Camera.Main);

    public void Take(PointerEvent pointer) => dragOffset = PointUnder(pointer, DragPlane.Through(brick.Transform.Position)) is { } touched
        ? (brick.Transform.Position - touched) with { Z = 0 } : default;

    /// <param name="otherwise">Where it stays if the finger points past the plane; without it, where it is.</param>
    public Vector3 TargetPosition(PointerEvent pointer, Plane plane, Vector3? otherwise = null) =>
        brick.ClampToReach(PointUnder(pointer, plane) + dragOffset ?? otherwise ?? brick.Transform.Position);

    /// <summary>The brick stands on this spot already, so a drag from there knows what it leaves.</summary>
    public void SetCurrentSpot(Vector3 position) => prevSnapPosition = position;

    /// <summary>A drag begins.</summary>
    public void Begin()
    {
        target = brick.Transform.Position;
        hand = new(target);
        approach = new(brick.snapSmoothTime, brick.clickSmoothTime, clicksWhenDown: true) { IsUnderWay = !brick.IsClicked };
    }

    /// <summary>Carries the brick along with the finger. Call it once a frame.</summary>
    /// <returns>How fast it goes.</returns>
    public Vector3 Carry(PointerEvent pointer)
    {
        target = TargetPosition(pointer, Building.Plane, target);
        if (brick.GetSnappingPegAndHolePair(target) is { } pair)
        {
            SnapOnto(pair.SnapSpot);
            hand = new(brick.Transform.Position);
        }
        else
        {
            if (approach.IsAligned || brick.IsClicked) LeavePeg();
            brick.Transform.Position = AvoidBuilding(pointer, target);
            hand.Update(brick.Transform.Position);
        }
        return hand.Velocity;
    }

    void SnapOnto(Vector3 position)
    {
        if (Vector3.DistanceSquared(position, prevSnapPosition) >= SameSpotTolerance)
        {
            if (brick.IsClicked) LeavePeg();
            approach.IsUnderWay = true;
            prevSnapPosition = position;
        }
        if (approach.TrySnap(brick.Transform, position))
        {
            brick.IsClicked = true;
            Building.PlayClickedAudio(brick.Transform);
        }
        var (point, rotation) = approach.Next(brick.Transform, position, Quaternion.Identity, hover: Building.pegHeight);
        brick.Transform.SetPose(point, rotation);
    }

    void LeavePeg()
    {
        brick.IsClicked = false;
        approach.IsUnderWay = true;
        Building.PlayUnclickedAudio(brick.Transform);
    }

    // Where the building is in the way, the brick passes before it and before those who stand there.
    Vector3 AvoidBuilding(PointerEvent pointer, Vector3 target)
    {
        var people = Building.humanBricks;
        brick.UpdateWorldOutline(target.X, target.Y);
        if (!Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)) return target;
        if (Building.looseDepth is not null) return TargetPosition(pointer, Building.LoosePlane, target);
        if (people.Length == 0) return target;
        for (int i = 0; i < 2; i++)
        {
            var person = people[i];
            target = TargetPosition(pointer, person.DraggingPlane, target);
            if (Building.AnchoredHumanBricks.Contains(person)) return target;
            brick.UpdateWorldOutline(target.X, target.Y);
            person.UpdateWorldOutline();
            if (people.Length < 2 || !GeometryClasses.DoOutlinesCollide(person.OutlineWorld, brick.OutlineWorld)) return target;
        }
        return TargetPosition(pointer, Building.BackupDraggingPlane, target);
    }
}
