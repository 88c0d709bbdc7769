namespace Mobbi.FamilyCamping;

/// <summary>
/// Handles dragging a canoe. On the river, it glides over the water and speeds up or slows down the current. Before the trip, it can also
/// be lifted out of the water.
/// </summary>
sealed class CanoeDrag(CanoeController canoe)
{
    /// <summary>Minimum length of an upward drag that lifts the canoe out of the water, in units.</summary>
    const float LiftDistance = .65f;

    /// <summary>Smoothing time for the canoe to follow the pointer, in seconds.</summary>
    const float SmoothTime = .5f;

    /// <summary>Shorter smoothing time during the trip, used while the pointer is not moving up, in seconds.</summary>
    const float QuickSmoothTime = .325f;

    CanoeAdventureController Controller => canoe.controller;

    Transform Transform => canoe.Transform;

    Camera? Camera => canoe.Object.Scene.MainCamera;

    /// <summary>Coroutine that makes the canoe follow the pointer until stopped.</summary>
    public IEnumerator<Wait> FollowPointer(PointerEvent pointer)
    {
        canoe.animator.SetBool("isDragged", true);
        Vector3 velocity = default;
        while (true)
        {
            var position = Transform.Position;
            if (IsPulledOutOfWater(pointer)) canoe.IsInAir = true;
            var (target, smoothTime) = Controller.IsIntroSequecneComplete ? GetTargetOnRiver(pointer) : GetTargetAtBank(pointer);
            var nextPosition = Smooth.Damp(position, target, ref velocity, smoothTime);
            float pull = target.X - nextPosition.X;
            if (!canoe.IsInAir) Controller.AddParallaxSpeed(pull * Time.Delta);
            AnimatePull(pull);
            // A canoe that is already too close can still be dragged away from the other one.
            bool isBlocked = IsTooNear(nextPosition) && !IsTooNear(position);
            Transform.Position = isBlocked ? position with { Y = nextPosition.Y } : nextPosition;
            yield return Wait.NextFrame;
        }
    }

    // Updates the animation of the canoe. The figures cheer only once when the canoe speeds up, because cheering in each frame would
    // restart their animation.
    void AnimatePull(float pull)
    {
        const float MinCheeredPull = .7f;
        bool isCheered = pull > MinCheeredPull;
        bool wasCheered = canoe.animator.GetFloat("dragDirection") > MinCheeredPull;
        if (isCheered && !wasCheered) canoe.EachCanoeCharacterReact(CanoeController.CharacterReaction.Happy);
        canoe.animator.SetFloat("dragDirection", pull);
    }

    (Vector3 Target, float SmoothTime) GetTargetOnRiver(PointerEvent pointer)
    {
        Plane waterSurface = new(Vector3.UnitY, -canoe.basePosition.Y);
        var point = waterSurface.GetPointUnder(pointer, Camera) ?? Transform.Position;
        bool followsQuickly = Controller.IsBothCanoesFullyLoaded && pointer.Delta.Y <= 0;
        return (canoe.ClampToRiver(point), followsQuickly ? QuickSmoothTime : SmoothTime);
    }

    (Vector3 Target, float SmoothTime) GetTargetAtBank(PointerEvent pointer)
    {
        var point = GetPointAtBank(pointer);
        float waterLevel = canoe.basePosition.Y;
        return canoe.IsInAir
            ? (canoe.ClampToRiver(point with { Y = MathF.Max(point.Y, waterLevel) }), 0)
            : (canoe.ClampToRiver(point with { Y = waterLevel }), SmoothTime);
    }

    // Returns whether an upward drag lifts the canoe out of the water, which is only possible at the bank.
    bool IsPulledOutOfWater(PointerEvent pointer)
    {
        if (Controller.IsIntroSequecneComplete) return false;
        var offset = GetPointAtBank(pointer) - Transform.Position;
        return offset.Y > MathF.Abs(offset.X) && offset.Length() > LiftDistance;
    }

    Vector3 GetPointAtBank(PointerEvent pointer) =>
        DragPlane.CreateThrough(canoe.basePosition).GetPointUnder(pointer, Camera) ?? Transform.Position;

    /// <summary>Returns whether the canoe would overlap the other one at a position.</summary>
    public bool IsTooNear(Vector3 position)
    {
        const float MinDistanceAlongRiver = 3;
        const float MinDistanceAcrossRiver = 1;
        var distance = Vector3.Abs(position - canoe.alternateCanoe.Transform.Position);
        return distance.X < MinDistanceAlongRiver && distance.Z < MinDistanceAcrossRiver;
    }
}
