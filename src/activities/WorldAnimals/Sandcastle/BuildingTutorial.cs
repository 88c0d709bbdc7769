namespace Mobbi.WorldAnimals;

/// <summary>Tutorial in which the boy catches a falling brick, carries it to his building and connects it.</summary>
sealed class BuildingTutorial(SandcastleInvitationPlay play)
{
    /// <summary>Speed of the brick falling into the boy's hands, in units per second.</summary>
    const float FallSpeed = 10;

    /// <summary>Progress of the brick's fall at which the boy reaches out for it, from 0 to 1.</summary>
    const float CatchProgress = .5f;

    Transform Boy => play.boysBrickScript.Transform;

    /// <summary>Coroutine that plays the tutorial and then hands over to the player.</summary>
    public IEnumerator<Wait> ShowHowToBuild()
    {
        yield return Wait.Seconds(1);
        play.boysBrickScript.ObjectOfInterest = play.invitationBlock;
        yield return DropBlockIntoHands();
        play.aSource.PlayOneShot(play.wowClip);

        yield return Wait.Seconds(1.5f);
        yield return Wait.For(WalkTo(play.placeBlockPos));
        play.boysAnimator.SetTrigger("PlaceBlock");
        yield return Wait.Seconds(play.blockPlacingAnimationDelay);
        ConnectBlock();

        yield return Wait.Seconds(1.5f);
        Jump();
        yield return Wait.For(WalkTo(play.standingPosition));
        Jump();
        play.HandOverToPlayer();
    }

    Wait DropBlockIntoHands()
    {
        Vector3 start = play.dropStart.LocalPosition;
        Vector3 end = play.dropEnd.LocalPosition;
        return play.Over(Vector3.Distance(start, end) / FallSpeed, progress =>
        {
            play.invitationBlock.LocalPosition = Vector3.Lerp(start, end, progress);
            if (progress > CatchProgress) play.boysAnimator.SetBool("HoldingBlock", true);
        });
    }

    /// <summary>Coroutine in which the boy walks to a target and then turns to match its rotation.</summary>
    IEnumerator<Wait> WalkTo(Transform target)
    {
        var start = Boy.Position;
        var end = target.Position;
        var startRotation = Boy.Rotation;
        var endRotation = target.Rotation;
        var walkRotation = Angle.LookRotation((end - start) with { Y = 0 });
        float duration = Vector3.Distance(start, end) / play.walkMaxSpeed;
        float turnFraction = 1 / (play.turnSpeedMultiplier * play.turnSpeedMultiplier);
        play.boysBrickScript.CurrentWalkSpeed = play.walkMaxSpeed;
        yield return play.Over(duration, progress => Boy.SetPose(Vector3.Lerp(start, end, progress), RotationAt(progress)));
        play.boysBrickScript.CurrentWalkSpeed = 0;

        Quaternion RotationAt(float progress) => progress < 1 - turnFraction
            ? Blend.Lerp(startRotation, walkRotation, progress / turnFraction)
            : Blend.Lerp(walkRotation, endRotation, (progress - 1 + turnFraction) / turnFraction);
    }

    /// <summary>Replaces the brick in the boy's hands with the one on his building.</summary>
    void ConnectBlock()
    {
        play.invitationBlockScript.Appear();
        play.aSource.PlayOneShot(play.blockClick);
        play.boysAnimator.SetBool("HoldingBlock", false);
    }

    void Jump()
    {
        play.boysAnimator.SetTrigger("Jump");
        play.aSource.PlayOneShot(play.jumpClip);
    }
}
