namespace Mobbi;

/// <summary>Drag of a brick: moves it above the floor, onto pegs, and in front of obstacles.</summary>
sealed class BrickDrag(KiroBrick brick)
{
    /// <summary>Minimum squared distance between the snap positions of two different pegs, in square units.</summary>
    const float MinDistanceSquaredBetweenPegs = 1e-10f;

    // Offset from the grabbed point to the position of the brick.
    Vector3 dragOffset;

    // Position on the building from which the player has taken the brick, or null if it was loose.
    Vector3? origin;

    // Position to which the pointer drags the brick.
    Vector3 draggedPosition;
    VelocityTracker velocityTracker;

    // Latest position at which the dragged brick has snapped to a peg.
    Vector3 prevSnapPosition;
    SnapMotion snapMotion;

    /// <summary>Velocity of the dragged brick, in units per second. Measured from scratch after the brick has left a peg.</summary>
    public Vector3 Velocity => velocityTracker.Velocity;

    static BrickBuilding Building => BrickBuilding.Instance;

    public void BeginTouch(PointerEvent pointer)
    {
        dragOffset = default;
        if (GetPointUnder(pointer, DragPlane.CreateThrough(brick.Transform.Position)) is { } touchedPoint)
            dragOffset = (brick.Transform.Position - touchedPoint) with { Z = 0 };
    }

    /// <summary>Starts dragging the brick.</summary>
    public void BeginDrag()
    {
        draggedPosition = brick.Transform.Position;
        origin = brick.IsClicked ? draggedPosition : null;
        velocityTracker = new(draggedPosition);
        snapMotion = new(brick.snapSmoothTime, brick.clickSmoothTime, snapsWhenDown: true);
        if (!brick.IsClicked) snapMotion.Begin();
    }

    /// <summary>Whether the brick would jump back up to the building from which the player has pulled it.</summary>
    public bool JumpsBack(Vector3 dropPosition, Vector3 snapPosition) =>
        origin is { } start && BrickPull.JumpsBack(start, dropPosition, snapPosition);

    /// <summary>Moves the dragged brick along with the pointer. Must be called once per frame.</summary>
    public void MoveWithPointer(PointerEvent pointer)
    {
        draggedPosition = GetTargetPosition(pointer, Building.Plane, draggedPosition);
        if (brick.GetSnappingPegAndHolePair(draggedPosition) is { } pair)
        {
            MoveOntoPeg(pair.SnapPosition);
            velocityTracker = new(brick.Transform.Position);
            return;
        }
        bool leavesPeg = snapMotion.IsAbovePeg || brick.IsClicked;
        if (leavesPeg) Unsnap();
        brick.Transform.Position = AvoidBuilding(pointer, draggedPosition);
        velocityTracker.Update(brick.Transform.Position);
    }

    void MoveOntoPeg(Vector3 position)
    {
        bool isNewPeg = Vector3.DistanceSquared(position, prevSnapPosition) >= MinDistanceSquaredBetweenPegs;
        if (isNewPeg)
        {
            if (brick.IsClicked) Unsnap();
            snapMotion.Begin();
            prevSnapPosition = position;
        }
        if (snapMotion.TrySnap(brick.Transform, position)) Snap();
        var (nextPosition, nextRotation) =
            snapMotion.AdvancePose(brick.Transform, position, Quaternion.Identity, hoverHeight: Building.pegHeight);
        brick.Transform.SetPose(nextPosition, nextRotation);
    }

    void Snap()
    {
        brick.IsClicked = true;
        Building.PlayClickedAudio(brick.Transform);
    }

    void Unsnap()
    {
        brick.IsClicked = false;
        snapMotion.Begin();
        Building.PlayUnclickedAudio(brick.Transform);
    }

    // Returns the dragged position, moved in front of the building if the brick would collide with it.
    Vector3 AvoidBuilding(PointerEvent pointer, Vector3 position)
    {
        if (!brick.CollidesAt(position)) return position;
        if (Building.looseDepth is not null) return GetTargetPosition(pointer, Building.LooseBrickPlane, position);
        return AvoidHumanBricks(pointer, position);
    }

    // Returns the dragged position in the plane of the first figure that is not in the way. If both are, the position is in front of them.
    Vector3 AvoidHumanBricks(PointerEvent pointer, Vector3 position)
    {
        const int MaxHumanBricks = 2;
        // The array may have a derived element type, which a writable span would not accept.
        ReadOnlySpan<IHumanBrick> humanBricks = Building.humanBricks;
        foreach (var humanBrick in humanBricks[..Math.Min(humanBricks.Length, MaxHumanBricks)])
        {
            position = GetTargetPosition(pointer, humanBrick.DraggingPlane, position);
            if (!IsInTheWay(humanBrick, position)) return position;
        }
        return humanBricks.Length < MaxHumanBricks ? position : GetTargetPosition(pointer, Building.BackupDraggingPlane, position);
    }

    // Whether a figure in front of the building would collide with the brick. Figures on the building are part of it.
    bool IsInTheWay(IHumanBrick humanBrick, Vector3 position)
    {
        if (Building.AnchoredHumanBricks.Contains(humanBrick)) return false;
        humanBrick.UpdateWorldOutline();
        return GeometryClasses.DoOutlinesCollide(humanBrick.OutlineWorld, brick.GetOutlineAt(position));
    }

    /// <summary>Returns the position in a plane to which a pointer drags the brick.</summary>
    /// <param name="fallback">Position to return if the pointer does not hit the plane. By default, the brick's current position.</param>
    public Vector3 GetTargetPosition(PointerEvent pointer, Plane plane, Vector3? fallback = null)
    {
        var target = GetPointUnder(pointer, plane) + dragOffset;
        return brick.ClampToDragArea(target ?? fallback ?? brick.Transform.Position);
    }

    public static Vector3? GetPointUnder(PointerEvent pointer, Plane plane) => plane.GetPointUnder(pointer, Camera.Main);

    /// <summary>Sets the position at which the brick is connected, so that a drag can detect when the brick leaves its peg.</summary>
    public void SetSnapPosition(Vector3 position) => prevSnapPosition = position;
}
