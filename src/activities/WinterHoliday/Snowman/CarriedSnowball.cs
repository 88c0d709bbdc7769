namespace Mobbi.WinterHoliday;

/// <summary>Snowball that a kid carries to the snowman to show the player how to build.</summary>
sealed class CarriedSnowball(SnowbuildingKid kid, KiroBrick snowball)
{
    /// <summary>Pace of the kid's careful walk, in seconds per unit of distance.</summary>
    const float CarefulSecondsPerUnit = 1.5f;

    /// <summary>Horizontal reach of the kid for the snowball, in units.</summary>
    const float ReachDistance = .56f;

    /// <summary>Vertical reach of the kid for the snowball, in units above the kid's hands.</summary>
    const float HandReach = .3f;

    /// <summary>Minimum downward speed for the snowball to count as falling, in units per second.</summary>
    const float MinFallSpeed = .2f;

    bool isInHands;
    bool isPlaced;

    /// <summary>Whether the snowball still has to be placed on the snowman.</summary>
    public bool IsPending => !isPlaced && snowball.IsAlive();

    /// <summary>Coroutine in which the kid walks to the snowball and catches it, or picks it up if it has already landed.</summary>
    /// <param name="home">Start position of the kid, who also stops at this height and depth.</param>
    public IEnumerator<Wait> Fetch(Vector3 home)
    {
        const float ReactionDelay = .1f;
        snowball.Interactable = false;
        kid.SetTemporaryObjectOfInterest(snowball.Transform, timeOut: 2, overrideCurrent: true);
        yield return Wait.Seconds(ReactionDelay);
        yield return Wait.For(kid.TurnToObject(snowball.Transform, seconds: .3f));
        var besideSnowball = snowball.Transform.Position with { Y = home.Y, Z = home.Z };
        yield return Wait.For(WalkCarefully(besideSnowball, kid.walkMaxSpeed, IsInReach));
        while (!IsInReach() && CanFallFurther()) yield return Wait.NextFrame;
        yield return Wait.For(CatchSnowball());

        bool CanFallFurther() => snowball.IsAlive() && snowball.Rigidbody is { IsDynamic: true } && IsFalling();
    }

    // Whether the child can reach the snowball.
    bool IsInReach()
    {
        var offset = snowball.Transform.Position - kid.Transform.Position;
        float maxHeight = kid.holdingBlockPos.Position.Y - kid.Transform.Position.Y + HandReach;
        return MathF.Abs(offset.X) < ReachDistance && offset.Y < maxHeight;
    }

    bool IsFalling() => snowball.Rigidbody?.Velocity.Y < -MinFallSpeed;

    // Coroutine that moves the snowball smoothly into the child's hands, even if it has landed beside them.
    IEnumerator<Wait> CatchSnowball()
    {
        // Time until the child's hands reach a snowball on the ground, in seconds.
        const float BendSeconds = .24f;
        const float CatchSeconds = .15f;
        bool isFalling = IsFalling();
        kid.PlayOnce(kid.impressedClip);
        kid.SetTriggerBriefly(isFalling ? "CatchBlock" : "PickUpBlock", resetAfter: .3f);
        snowball.Rigidbody?.IsDynamic = false;
        if (!isFalling) yield return Wait.Seconds(BendSeconds);
        var from = snowball.Transform.Position;
        yield return Wait.Over(CatchSeconds, progress =>
            snowball.Transform.SetPose(Vector3.Lerp(from, kid.holdingBlockPos.Position, progress), Quaternion.Identity));
        isInHands = true;
        kid.animator.SetBool("isHoldingBlock", true);
    }

    /// <summary>Coroutine in which the kid carries the snowball to the snowman and puts it down there.</summary>
    /// <param name="home">Start position of the kid, who also stops at this height and depth.</param>
    public IEnumerator<Wait> CarryToBuilding(Vector3 home)
    {
        const float PutDownDelay = .35f;
        var target = kid.tutorialBlockPos.Position;
        var besideBuilding = target with { Y = home.Y, Z = home.Z };
        yield return Wait.For(WalkCarefully(besideBuilding, 1, IsAtBuilding, kid.placeBlockCurve));
        kid.SetTriggerBriefly("PutDownBlock", resetAfter: .3f);
        yield return Wait.Seconds(PutDownDelay);
        PutOnBuilding(target);

        bool IsAtBuilding() => MathF.Abs(kid.Transform.Position.X - target.X) < ReachDistance;
    }

    /// <summary>Coroutine in which the kid walks slowly to a target.</summary>
    /// <param name="hasArrived">Condition that ends the walk early.</param>
    IEnumerator<Wait> WalkCarefully(Vector3 target, float animationSpeed, Func<bool> hasArrived, KeyframeCurve? depthCurve = null)
    {
        var from = kid.Transform.Position;
        float seconds = Vector3.Distance(from, target) * CarefulSecondsPerUnit;
        kid.CurrentWalkSpeed = animationSpeed;
        try
        {
            yield return kid.Over(seconds, progress =>
            {
                float towardsViewer = depthCurve?.Evaluate(progress) ?? 0;
                var position = Vector3.Lerp(from, target, progress).Add(z: -towardsViewer);
                TurnTowards(position);
                kid.Transform.Position = position;
            }, asLongAs: () => !hasArrived());
        }
        finally
        {
            kid.CurrentWalkSpeed = 0;
        }
    }

    void TurnTowards(Vector3 position)
    {
        // Rate at which the child turns, as a fraction of the remaining angle per second.
        const float TurnRate = 8;
        const float MinDistanceSquared = 1e-8f;
        var offset = (position - kid.Transform.Position).With(y: 0);
        if (offset.LengthSquared() <= MinDistanceSquared) return;
        kid.Transform.Rotation = Blend.Lerp(kid.Transform.Rotation, Angle.LookRotation(offset), MathF.Min(TurnRate * Time.Delta, 1));
    }

    /// <summary>Keeps the snowball in the kid's hands. Called every frame.</summary>
    public void MoveWithHands()
    {
        if (isInHands && snowball.IsAlive()) snowball.Transform.SetPose(kid.holdingBlockPos.Position, Quaternion.Identity);
    }

    void PutOnBuilding(Vector3 target)
    {
        Release();
        kid.PlayOnce(kid.brickClickAudio);
        snowball.Transform.SetPose(FindFreeSpot(target), Quaternion.Identity);
        snowball.OnPointerUp(null);
        isPlaced = true;
    }

    // Returns the nearest position at or above the given position that has room for the snowball.
    Vector3 FindFreeSpot(Vector3 position)
    {
        while (true)
        {
            snowball.UpdateWorldOutline(position.X, position.Y);
            if (!BrickBuilding.Instance.OutlineCollidesAnchoredBricks(snowball.OutlineWorld)) return position;
            position.Y += BrickBuilding.Instance.pegHeight;
        }
    }

    /// <summary>Drops the snowball unless it is already on the snowman.</summary>
    public void Drop()
    {
        if (!IsPending) return;
        Release();
        snowball.OnPointerUp(null);
    }

    void Release()
    {
        isInHands = false;
        kid.animator.SetBool("isHoldingBlock", false);
        snowball.Rigidbody?.IsDynamic = true;
        snowball.Interactable = true;
    }
}
