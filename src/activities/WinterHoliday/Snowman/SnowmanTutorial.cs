namespace Mobbi.WinterHoliday;

/// <summary>
/// Shows how to build: a child goes to where a ball falls out of the menu, catches it, carries it to its place on the building and comes
/// back. Until then no finger can take the child, and the vacuum sleeps.
/// </summary>
sealed class SnowmanTutorial(SnowbuildingKid kid)
{
    /// <summary>Seconds for each unit of a careful way.</summary>
    const float CarefulSecondsPerUnit = 1.5f;

    /// <summary>Near enough to put the ball down.</summary>
    const float ReachDistance = .56f;

    /// <summary>After so many seconds away, with so few bricks on the building, it is shown again.</summary>
    const float ForgetDelay = 6;
    const int FewBricks = 3;

    Coroutine? forgetting;
    Coroutine? retry;
    KiroBrick? ball;
    bool isInHands;

    public bool IsBrought { get; set; } = true;

    public bool IsUnderWay => !IsBrought && ball.IsAlive();

    static BrickBuilding Building => BrickBuilding.Instance;

    bool IsMenuVisible => kid.brickUIElement.Require<UiRect>().IsFullyVisible(Camera.For(kid));

    /// <summary>The child is seen now, and shows it as soon as it has time.</summary>
    public void Begin()
    {
        forgetting?.Stop();
        if (IsBrought || IsUnderWay) return;
        if (Building.InvitationToPlayComplete || !IsMenuVisible) Finish();
        else if (kid.IsReady) kid.Do(Bring);
        else kid.After(ref retry, 2, Begin);
    }

    /// <summary>What the child carries falls, and it may begin anew the next time.</summary>
    public void End()
    {
        retry?.Stop();
        if (ball.OrNull() is { } brick)
        {
            LetGoOf(brick);
            brick.OnPointerUp(null);
        }
        ball = null;
        if (!IsBrought) Building.InvitationToPlayComplete = false;
        kid.After(ref forgetting, ForgetDelay, () =>
        {
            // Up on the building nobody could get it down to begin.
            if (SnowbuildingKid.IsActiveScene || kid.SnapPeg is not null || Building.AnchoredKiroBricks.Count > FewBricks) return;
            Building.InvitationToPlayComplete = false;
            IsBrought = false;
        });
    }

    /// <summary>Keeps the ball in the hands, wherever they have moved.</summary>
    public void Follow()
    {
        if (isInHands && ball.OrNull() is { } brick) brick.Transform.SetPose(kid.holdingBlockPos.Position, Quaternion.Identity);
    }

    void Finish()
    {
        Building.InvitationToPlayComplete = true;
        IsBrought = true;
    }

    void Play(SoundClip? clip) => kid.aSource.OrNull()?.PlayOneShot(clip);

    void LetGoOf(KiroBrick brick)
    {
        isInHands = false;
        kid.animator.SetBool("isHoldingBlock", false);
        brick.Rigidbody?.IsDynamic = true;
        brick.Interactable = true;
    }

    IEnumerator<Wait> Bring(CharacterTask task)
    {
        var home = kid.Transform.Position;
        yield return Wait.Seconds(.8f);
        ball = kid.brickUIElement.ItemDrop();
        if (ball is not { } brick)
        {
            Finish();
            yield break;
        }
        brick.Interactable = false;
        kid.SetTemporaryObjectOfInterest(brick.Transform, 2, overrideCurrent: true);
        yield return Wait.Seconds(.1f);
        yield return Wait.For(kid.TurnToObject(brick.Transform, .3f));
        yield return Wait.For(WalkCarefully(brick.Transform.Position with { Y = home.Y, Z = home.Z }, kid.walkMaxSpeed, () =>
            IsInReach(brick)));
        yield return Wait.For(Catch(brick));
        yield return Wait.Seconds(.45f);
        var target = kid.tutorialBlockPos.Position;
        yield return Wait.For(WalkCarefully(target with { Y = home.Y, Z = home.Z }, 1, () =>
            MathF.Abs(kid.Transform.Position.X - target.X) < ReachDistance, kid.placeBlockCurve));
        kid.Trigger("PutDownBlock", .3f);
        yield return Wait.Seconds(.35f);
        LetGoOf(brick);
        Play(kid.brickClickAudio);
        brick.Transform.SetPose(FreeSpotFor(brick, target), Quaternion.Identity);
        brick.OnPointerUp(null);
        ball = null;
        Finish();
        yield return Wait.Seconds(1);
        yield return task.GoTo(home, speed: 1);
        Play(kid.jumpClip);
        kid.TurnToCamera();
    }

    // Whatever has become of it on its way down, by now it is at the child's feet.
    IEnumerator<Wait> Catch(KiroBrick brick)
    {
        bool falls = brick.Rigidbody?.Velocity.Y < -.2f;
        Play(kid.impressedClip);
        kid.Trigger(falls ? "CatchBlock" : "PickUpBlock", .3f);
        brick.Rigidbody?.IsDynamic = false;
        if (!falls) yield return Wait.Seconds(.24f);
        var from = brick.Transform.Position;
        yield return Wait.Over(.15f, progress =>
            brick.Transform.SetPose(Vector3.Lerp(from, kid.holdingBlockPos.Position, progress), Quaternion.Identity));
        isInHands = true;
        kid.animator.SetBool("isHoldingBlock", true);
    }

    // There, or on top of what has been built there meanwhile.
    static Vector3 FreeSpotFor(KiroBrick brick, Vector3 position)
    {
        while (true)
        {
            brick.UpdateWorldOutline(position.X, position.Y);
            if (!Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)) return position;
            position.Y += Building.pegHeight;
        }
    }

    // It lies in the child's arms, or nearly.
    bool IsInReach(KiroBrick brick)
    {
        var offset = brick.Transform.Position - kid.Transform.Position;
        return MathF.Abs(offset.X) < ReachDistance && offset.Y < kid.holdingBlockPos.Position.Y - kid.Transform.Position.Y + .3f;
    }

    IEnumerator<Wait> WalkCarefully(Vector3 target, float legs, Func<bool> isThere, KeyCurve? bend = null)
    {
        var from = kid.Transform.Position;
        float seconds = Vector3.Distance(from, target) * CarefulSecondsPerUnit;
        kid.CurrentWalkSpeed = legs;
        try
        {
            yield return kid.Over(seconds, progress =>
            {
                var position = Vector3.Lerp(from, target, progress).Add(z: -(bend?.Evaluate(progress) ?? 0));
                var offset = (position - kid.Transform.Position).With(y: 0);
                if (offset.LengthSquared() > 1e-8f) kid.Transform.Rotation = Blend.Lerp(kid.Transform.Rotation, Angle.LookRotation(offset),
                    MathF.Min(8 * Time.Delta, 1));
                kid.Transform.Position = position;
            }, asLongAs: () => !isThere());
        }
        finally
        {
            kid.CurrentWalkSpeed = 0;
        }
        while (!isThere() && ball.IsAlive() && ball.Rigidbody is { IsDynamic: true, Velocity.Y: < -.2f }) yield return Wait.Frame;
    }
}
