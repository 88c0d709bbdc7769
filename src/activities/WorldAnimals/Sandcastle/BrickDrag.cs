namespace Mobbi.WorldAnimals;

/// <summary>Drag of a brick, which snaps to free pegs of the sandcastle. On release, the brick is connected or thrown.</summary>
sealed class BrickDrag(Brick brick, SnapSearch snapSearch)
{
    /// <summary>Impulse on a thrown brick for each screen height of pointer movement per frame.</summary>
    const float ThrowForce = 115;

    /// <summary>Minimum movement of the pointer in the last two frames of a flick, in screen heights.</summary>
    const float MinFlick = .01f;

    /// <summary>Coroutine that makes the brick follow a pointer until the pointer is released.</summary>
    public IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        var origin = brick.Transform.Position;
        var body = brick.SetUpRigidbody(isKinematic: true);
        // The dragged brick passes through other bricks, but still receives touches.
        brick.physicsCollider.IsTrigger = true;
        // In front of the castle, the brick starts at the same position on the screen, so that it stays under the finger.
        var plane = DragPlane.CreateThrough(new(0, 0, brick.InteractionPlaneZ - 1));
        var camera = Camera.GetCameraOf(brick);
        var start = plane.Project(origin, camera);
        var grabPoint = plane.GetPointUnder(pointer, camera) ?? start;
        var offset = start - grabPoint;
        (Peg Peg, Hole Hole)? target = null;
        var lastPointerPosition = pointer.Position;
        var earlierPointerPosition = lastPointerPosition;
        try
        {
            while (pointer == brick.TouchEventData && pointer.IsDown)
            {
                earlierPointerPosition = lastPointerPosition;
                lastPointerPosition = pointer.Position;
                var position = (plane.GetPointUnder(pointer, camera) ?? grabPoint) + offset;
                brick.Transform.SetPose(position with { Y = MathF.Max(position.Y, brick.InteractionPlaneY) }, Quaternion.Identity);
                target = snapSearch.FindClosestPair();
                if (target is var (peg, hole)) brick.Transform.Position = snapSearch.GetSnapPosition(peg, hole);
                yield return Wait.NextFrame;
            }
            // A brick that is flicked over the castle flies on. The pointer is often lifted in a frame without movement.
            bool isFlicked = Vector2.Distance(pointer.Position, earlierPointerPosition) > MinFlick * Screen.Height;
            if (!isFlicked) target ??= snapSearch.FindCoveredPair(origin);
            if (target is { Peg: { IsOccupied: false, ParentBrick.BaseBrick: { } baseBrick } } pair)
            {
                brick.Transform.Position = snapSearch.GetSnapPosition(pair.Peg, pair.Hole);
                brick.SnapOnto(baseBrick);
            }
            else Throw(body, pointer.Position - lastPointerPosition);
        }
        finally
        {
            brick.physicsCollider.IsTrigger = false;
        }
    }

    /// <summary>Throws the brick in the direction of the pointer's movement.</summary>
    /// <param name="pointerMovement">Movement of the pointer in the last frame, in pixels.</param>
    void Throw(PhysicsBody body, Vector2 pointerMovement)
    {
        BrickSystemManager.Instance.AddBrick(brick);
        body.IsDynamic = true;
        body.AddImpulse((pointerMovement / Screen.Height * ThrowForce).AsVector3());
    }
}
