namespace Mobbi.WorldAnimals;

/// <summary>Climb of the girl over the stepped hill, one step at a time. Each step plays a note.</summary>
sealed class TrailClimb(Climber climber, HillTrail trail, GenerationCounter behaviours)
{
    /// <summary>Minimum change of direction for the girl to turn on the spot before jumping, in degrees.</summary>
    const float MinTurnAngle = 130;

    readonly StepJump jump = new(climber);

    /// <summary>Whether the girl has just turned around and then continued without a tap.</summary>
    bool hasContinuedAfterTurn;

    public bool IsJumping => jump.IsJumping;

    /// <summary>Coroutine in which the girl climbs to the next step, or turns around if the next step is blocked.</summary>
    public IEnumerator<Wait> ClimbToNextStep()
    {
        var behaviour = behaviours.StartNew();
        if (!trail.IsNextStepFree()) trail.TurnAround();
        int nextStep = trail.ReachableStep;
        bool isHillBlocked = nextStep < 0;
        if (isHillBlocked) yield break;
        if (trail.IsLevelWith(nextStep))
        {
            yield return Wait.For(WalkAlongLevel(nextStep, behaviour));
            if (!behaviour.IsCurrent) yield break;
            nextStep = trail.ReachableStep;
        }

        var endRotation = trail.GetRotationOn(nextStep);
        bool turnsOnSpot = Angle.Between(climber.Transform.Rotation, endRotation) > MinTurnAngle && !trail.IsOnTop();
        int landingStep = turnsOnSpot ? trail.CurrentStep : nextStep;
        yield return Wait.For(jump.JumpTo(climber.stepTransforms[landingStep].Position, endRotation));
        ArriveOn(landingStep);
        if (trail.IsOnTop())
        {
            climber.CelebrateOnTop();
            yield break;
        }
        hasContinuedAfterTurn = turnsOnSpot && !hasContinuedAfterTurn;
        if (hasContinuedAfterTurn) climber.NextStep();
        else yield return Wait.For(climber.WaitAndInvite(behaviour));
    }

    IEnumerator<Wait> WalkAlongLevel(int step, GenerationCounter.Generation behaviour)
    {
        var target = climber.stepTransforms[step].Position;
        climber.AttachToPegAt(target);
        yield return Wait.For(climber.WalkTo(target, behaviour));
        if (!behaviour.IsCurrent) yield break;
        climber.LeavePeg();
        trail.CurrentStep = step;
    }

    void ArriveOn(int step)
    {
        trail.CurrentStep = step;
        PlayNote(step);
        climber.FollowClimb(step);
    }

    /// <summary>Plays the note of a step. Higher steps have higher notes, and the ground has none.</summary>
    void PlayNote(int step)
    {
        int level = SteppedHill.GetLevel(step);
        if (level > 0) climber.AudioClimbScale(level - 1);
    }
}
