namespace Mobbi.WinterHoliday;

/// <summary>
/// Tutorial in which a child shows how to build a snowman. A ball of snow falls out of the menu. The child catches it, puts it on the
/// building and returns. During the tutorial, the child cannot be dragged and the vacuum cleaner does not work.
/// </summary>
sealed class SnowmanTutorial(SnowbuildingKid kid)
{
    /// <summary>Walking pace of the child who carries the ball of snow carefully, in seconds per unit of distance.</summary>
    const float CarefulSecondsPerUnit = 1.5f;

    /// <summary>Maximum horizontal distance at which the child can reach the ball of snow, in units.</summary>
    const float ReachDistance = .56f;

    /// <summary>Minimum speed at which the ball of snow counts as falling, in units per second.</summary>
    const float MinFallSpeed = .2f;

    /// <summary>Delay after the player has left before the snowman tutorial can start again, in seconds.</summary>
    const float OfferAgainDelay = 6;

    /// <summary>Maximum number of bricks on the building with which the snowman tutorial can start again.</summary>
    const int FewBricks = 3;

    Coroutine? offerAgainTimeout;
    Coroutine? retry;
    KiroBrick? snowball;

    /// <summary>Whether the child is holding the ball of snow.</summary>
    bool isInHands;

    /// <summary>Whether the snowman tutorial is complete or not necessary.</summary>
    public bool IsComplete { get; set; } = true;

    /// <summary>Whether the child is showing the tutorial.</summary>
    public bool IsUnderWay => !IsComplete && snowball.IsAlive();

    static BrickBuilding Building => BrickBuilding.Instance;

    bool IsMenuVisible => kid.brickUIElement.Require<UiRect>().IsFullyVisible(Camera.GetCameraOf(kid));

    /// <summary>Starts the tutorial as soon as the child is ready. Called when the player arrives.</summary>
    public void Start()
    {
        offerAgainTimeout?.Stop();
        if (IsComplete || IsUnderWay) return;
        if (Building.InvitationToPlayComplete || !IsMenuVisible) Complete();
        else if (kid.IsReady) kid.StartTask(BringBall);
        else kid.After(ref retry, seconds: 2, Start);
    }

    IEnumerator<Wait> BringBall(CharacterTask task)
    {
        var home = kid.Transform.Position;
        yield return Wait.Seconds(.8f);
        snowball = kid.brickUIElement.ItemDrop();
        if (snowball is not { } ball)
        {
            Complete();
            yield break;
        }
        yield return Wait.For(FetchBall(ball, home));
        yield return Wait.Seconds(.45f);
        yield return Wait.For(CarryBallToBuilding(ball, home));
        Complete();
        yield return Wait.Seconds(1);
        yield return task.GoTo(home, speed: 1);
        PlayClip(kid.jumpClip);
        kid.TurnToCamera();
    }

    IEnumerator<Wait> FetchBall(KiroBrick ball, Vector3 home)
    {
        ball.Interactable = false;
        kid.SetTemporaryObjectOfInterest(ball.Transform, timeOut: 2, overrideCurrent: true);
        yield return Wait.Seconds(.1f);
        yield return Wait.For(kid.TurnToObject(ball.Transform, seconds: .3f));
        var besideBall = ball.Transform.Position with { Y = home.Y, Z = home.Z };
        yield return Wait.For(WalkCarefully(besideBall, kid.walkMaxSpeed, () => IsInReach(ball)));
        while (!IsInReach(ball) && CanFallFurther()) yield return Wait.NextFrame;
        yield return Wait.For(CatchBall(ball));

        bool CanFallFurther() => ball.IsAlive() && ball.Rigidbody is { IsDynamic: true } && IsFalling(ball);
    }

    // Whether the child can reach the ball of snow.
    bool IsInReach(KiroBrick ball)
    {
        var offset = ball.Transform.Position - kid.Transform.Position;
        float maxHeight = kid.holdingBlockPos.Position.Y - kid.Transform.Position.Y + .3f;
        return MathF.Abs(offset.X) < ReachDistance && offset.Y < maxHeight;
    }

    static bool IsFalling(KiroBrick ball) => ball.Rigidbody?.Velocity.Y < -MinFallSpeed;

    // Coroutine that moves the ball of snow smoothly into the child's hands, even if it has landed beside them.
    IEnumerator<Wait> CatchBall(KiroBrick ball)
    {
        bool isFalling = IsFalling(ball);
        PlayClip(kid.impressedClip);
        kid.SetTriggerBriefly(isFalling ? "CatchBlock" : "PickUpBlock", resetAfter: .3f);
        ball.Rigidbody?.IsDynamic = false;
        if (!isFalling) yield return Wait.Seconds(.24f);
        var from = ball.Transform.Position;
        yield return Wait.Over(.15f, progress =>
            ball.Transform.SetPose(Vector3.Lerp(from, kid.holdingBlockPos.Position, progress), Quaternion.Identity));
        isInHands = true;
        kid.animator.SetBool("isHoldingBlock", true);
    }

    IEnumerator<Wait> CarryBallToBuilding(KiroBrick ball, Vector3 home)
    {
        var target = kid.tutorialBlockPos.Position;
        var besideBuilding = target with { Y = home.Y, Z = home.Z };
        yield return Wait.For(WalkCarefully(besideBuilding, 1, IsAtBuilding, kid.placeBlockCurve));
        kid.SetTriggerBriefly("PutDownBlock", resetAfter: .3f);
        yield return Wait.Seconds(.35f);
        PutBallOnBuilding(ball, target);

        bool IsAtBuilding() => MathF.Abs(kid.Transform.Position.X - target.X) < ReachDistance;
    }

    /// <summary>Coroutine in which the child walks slowly to a target.</summary>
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
        var offset = (position - kid.Transform.Position).With(y: 0);
        if (offset.LengthSquared() <= 1e-8f) return;
        kid.Transform.Rotation = Blend.Lerp(kid.Transform.Rotation, Angle.LookRotation(offset), MathF.Min(8 * Time.Delta, 1));
    }

    /// <summary>Moves the ball of snow with the child's hands. Called in each frame.</summary>
    public void MoveBallWithHands()
    {
        if (isInHands && snowball.AliveOrNull() is { } ball) ball.Transform.SetPose(kid.holdingBlockPos.Position, Quaternion.Identity);
    }

    void PutBallOnBuilding(KiroBrick ball, Vector3 target)
    {
        ReleaseBall(ball);
        PlayClip(kid.brickClickAudio);
        ball.Transform.SetPose(FindFreeSpot(ball, target), Quaternion.Identity);
        ball.OnPointerUp(null);
        snowball = null;
    }

    // Returns the nearest position at or above the given position that has room for the ball of snow.
    static Vector3 FindFreeSpot(KiroBrick ball, Vector3 position)
    {
        while (true)
        {
            ball.UpdateWorldOutline(position.X, position.Y);
            if (!Building.OutlineCollidesAnchoredBricks(ball.OutlineWorld)) return position;
            position.Y += Building.pegHeight;
        }
    }

    void ReleaseBall(KiroBrick ball)
    {
        isInHands = false;
        kid.animator.SetBool("isHoldingBlock", false);
        ball.Rigidbody?.IsDynamic = true;
        ball.Interactable = true;
    }

    void Complete()
    {
        Building.InvitationToPlayComplete = true;
        IsComplete = true;
    }

    /// <summary>
    /// Ends the tutorial and drops the ball of snow. The tutorial can start again when the player returns. Called when the player leaves.
    /// </summary>
    public void Interrupt()
    {
        retry?.Stop();
        if (snowball.AliveOrNull() is { } ball)
        {
            ReleaseBall(ball);
            ball.OnPointerUp(null);
        }
        snowball = null;
        if (!IsComplete) Building.InvitationToPlayComplete = false;
        kid.After(ref offerAgainTimeout, OfferAgainDelay, OfferAgainIfAbandoned);
    }

    /// <summary>Lets the tutorial start again if the player has not returned and there are few bricks.</summary>
    void OfferAgainIfAbandoned()
    {
        // A child on top of the building cannot come down for the tutorial.
        bool isOnBuilding = kid.SnapPeg is not null;
        if (SnowbuildingKid.IsActiveScene || isOnBuilding || Building.AnchoredKiroBricks.Count > FewBricks) return;
        Building.InvitationToPlayComplete = false;
        IsComplete = false;
    }

    void PlayClip(SoundClip? clip) => kid.aSource.AliveOrNull()?.PlayOneShot(clip);
}
