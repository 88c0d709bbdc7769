namespace Mobbi.WorldAnimals;

/// <summary>
/// Climbs a trail of steps, one for each tap, up the hill and down its other side. Whoever stands in the way makes it turn round. On the
/// top it cheers.
/// </summary>
public sealed class Climber : Human
{
    /// <summary>Seconds until it turns to the child after a jump.</summary>
    const float turnToCameraDelay = 1.5f;

    /// <summary>Of a jump: seconds for the crouch and the flight, and its height.⧉3</summary>
    const float CrouchTime = .4f;

    const float FlightTime = .5f;
    const float JumpHeight = 1;

    /// <summary>A way to go is level if its ends differ by less, in units.</summary>
    const float Level = .05f;

    /// <summary>Whoever is nearer to the way of a jump is in it.</summary>
    const float ObstacleDistance = .33f;

    /// <summary>Square of the distance within which a peg belongs to a step.</summary>
    const float StepDistanceSquared = .1f;

    /// <summary>From here on, in degrees, it turns on the spot before it jumps.</summary>
    const float MinTurnAngle = 130;

    /// <summary>The notes of the steps from the first one on; the sixth is the top.</summary>
    static readonly int[] notes = [0, 1, 2, 3, 4, 5, 4, 3, 2, 1, 0];

    readonly RunToken climbToken = new();
    Coroutine? invitation;
    int invitationCount;
    int simulatedTapCounter;
    bool tappedClimber;
    bool isJumping;

    public TransitionData transitionData = null!;

    /// <summary>Where it arrives, then the steps up to the top and down the other side. They face the way up and on.</summary>
    public Transform[] stepTransforms = [];

    public Giraffe babyDeer = null!;
    public Giraffe adultDeer = null!;

    /// <summary>One on each step: the climber stands there, or an animal that the child has put in its way.</summary>
    public List<BaseSnapPeg> snapPegsOnStepsTrail = [];

    public SoundSource jumpScale = null!;
    public SoundClip[] audioScaleClip = [];
    public SoundClip jumpClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip sadClip = null!;

    /// <summary>How near the camera comes for a climb, for how long, and how softly.⧉4</summary>
    public float camZoomDistace = 2;

    public float camZoomDuration = 8;
    public float camZoomSmoothTime = 1.25f;
    public float camZoomResetSmoothTime = 2;

    public SceneObject topPoint = null!;

    /// <summary>The spot on which it stands; -1 off the trail.</summary>
    public int CurrentStepIndex { get; private set; } = -1;

    /// <summary>1 as it goes on, -1 as it goes back.</summary>
    public int ClimbSequenceDirection { get; private set; } = 1;

    bool IsOffPegsOrOnTrail => SnapPeg is not { } peg || snapPegsOnStepsTrail.Contains(peg);

    Transform Child => Camera.For(this).Transform;

    public bool IsThisScene() => transitionData.IsActiveScene;

    /// <summary>Lets it come, the first time; later it only waves.</summary>
    public void InviteToPlay()
    {
        if (!Object.IsActive)
        {
            Object.IsActive = true;
            Run(Arrive());
        }
        else if (IsOffPegsOrOnTrail && !isInAir) Run(TurnAndWave());
    }

    public void OnTransitionAway() => ResetCamera();

    public void NextStep() => Run(JumpOn());

    public int ClosestStepIndex(Vector3 position)
    {
        int closest = -1;
        float min = float.PositiveInfinity;
        for (int i = 0; i < stepTransforms.Length; i++)
            if (Vector3.DistanceSquared(position, stepTransforms[i].Position) is var distance && distance < min)
            {
                closest = i;
                min = distance;
            }
        return closest;
    }

    /// <summary>The peg that belongs to a step.</summary>
    public BaseSnapPeg? ClosestSnapPeg(Vector3 position) =>
        snapPegsOnStepsTrail.MinBy(peg => Vector3.DistanceSquared(peg.Transform.Position, position)) is { } peg
        && Vector3.DistanceSquared(peg.Transform.Position, position) < StepDistanceSquared ? peg : null;

    public bool IsOnTop() => CurrentStepIndex >= 0
        && Array.TrueForAll(stepTransforms, target => target.Position.Y <= stepTransforms[CurrentStepIndex].Position.Y);

    /// <summary>Whether it can go on the way that it goes: neither off the trail nor into somebody.</summary>
    public bool CanJumpOnNextStep()
    {
        if (ClimbSequenceDirection > 0 ? CurrentStepIndex >= stepTransforms.Length - 2 : CurrentStepIndex < 2) return false;
        Vector3 from = Transform.Position;
        Vector3 to = stepTransforms[CurrentStepIndex + ClimbSequenceDirection].Position;
        return !snapPegsOnStepsTrail.Exists(peg =>
            peg.AttachedItem is { } item && item != this && IsNearPath(peg.Transform.Position, from, to));
    }

    /// <summary>Shows a face for a while, and smiles again.</summary>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration);

    public void AudioClimbScale(int scaleCount) => jumpScale.PlayOneShot(audioScaleClip[scaleCount]);

    /// <summary>Comes near for the rest of the way up.</summary>
    public void CameraZoom(int climbSequenceDirection)
    {
        if (!IsThisScene() || climbSequenceDirection == 0) return;
        Vector3 head = HeadTransform.Position;
        Vector3 top = topPoint.Transform.Position;
        CameraEffects.Instance.OrNull()?.ZoomFocus(new(top.X - MathF.Sign(climbSequenceDirection), (head.Y + top.Y) / 2, head.Z),
            camZoomDistace, camZoomDuration, camZoomSmoothTime, camZoomResetSmoothTime);
    }

    // Its eyes are part of its face.
    public override void OpenEyes() { }

    public override void CloseEyes() { }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInAir) return;
        invitation?.Stop();
        SetExpression(1, HumanExpression.Smiling);
        ResetCamera();
        if (IsOffPegsOrOnTrail)
        {
            tappedClimber = true;
            NextStep();
        }
        else if (SnapPeg is { IsMountPegForHuman: true } saddle) saddle.GetAbove<Animal>()?.OnTap(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        // Nothing stops it in the middle of a jump.
        if (isJumping) return;
        invitation?.Stop();
        SetExpression(1, HumanExpression.Smiling);
        climbToken.Cancel();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        CurrentStepIndex = SnapPeg is { } peg && snapPegsOnStepsTrail.Contains(peg)
            ? ClosestStepIndex(peg.Transform.Position) : -1;
        base.DragEnd(eventData);
        if (IsOnTop() && !IsClumsyTap(eventData)) CelebrateOnTop();
    }

    public override void Land()
    {
        base.Land();
        babyDeer.FreakOut(Transform);
        adultDeer.FreakOut(Transform);
    }

    static bool IsNearPath(Vector3 position, Vector3 from, Vector3 to)
    {
        var foot =
            GeometryClasses.GetPlaneAndRayIntersectionPoint(new((from - to).Normalized(), -Vector3.Dot((from - to).Normalized(), position)),
                new(from, (to - from).Normalized()));
        bool isBeyond = Vector3.Dot(from - foot, to - foot) > 0;
        float distance = isBeyond
            ? MathF.Min(Vector3.Distance(position, from), Vector3.Distance(position, to)) : Vector3.Distance(position, foot);
        return distance < ObstacleDistance;
    }

    void ResetCamera()
    {
        if (IsThisScene()) CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    void LookAtChild(float seconds) => SetTemporaryObjectOfInterest(Child, seconds, true);

    /// <summary>Leaves its peg for the one of another step.</summary>
    void TakePegAt(Vector3 position)
    {
        LeavePeg();
        if (ClosestSnapPeg(position) is { AttachedItem: null } peg) peg.Attach(this);
    }

    void LeavePeg() => DetachFromBaseSnapPeg(SnapPeg, false);

    void CelebrateOnTop()
    {
        ResetCamera();
        Run(Celebrate());
    }

    IEnumerator<Wait> WalkTo(Vector3 target, RunToken.RunOf run)
    {
        var start = Transform.Position;
        if (Vector3.DistanceSquared(start, target) > .01f) Transform.Rotation = Angle.LookRotation((target - start) with { Y = 0 });
        ResetNeckRotations();
        CurrentWalkSpeed = walkMaxSpeed;
        yield return Over(Vector3.Distance(start, target) / walkMaxSpeed,
            progress => Transform.Position = Vector3.Lerp(start, target, progress),
            asLongAs: () => run.IsNewest);
        if (run.IsNewest) CurrentWalkSpeed = 0;
    }

    IEnumerator<Wait> JumpOn()
    {
        var run = climbToken.Next();
        int target = CurrentStepIndex;
        if (!CanJumpOnNextStep()) ClimbSequenceDirection = -ClimbSequenceDirection;
        if (CanJumpOnNextStep()) target += ClimbSequenceDirection;
        // It is off the trail, and somebody bars the way there.
        if (target < 0) yield break;
        if (MathF.Abs(Transform.Position.Y - stepTransforms[target].Position.Y) < Level)
        {
            TakePegAt(stepTransforms[target].Position);
            yield return Wait.For(WalkTo(stepTransforms[target].Position, run));
            if (!run.IsNewest) yield break;
            LeavePeg();
            CurrentStepIndex = target;
            if (CanJumpOnNextStep()) target += ClimbSequenceDirection;
        }

        var from = Transform.Rotation;
        var to = RotationToStep(target);
        bool turnsAbout = Angle.Between(from, to) > MinTurnAngle && !IsOnTop();
        if (turnsAbout) target = CurrentStepIndex;
        var start = Transform.Position;
        var end = stepTransforms[target].Position;
        isJumping = true;
        try
        {
            Trigger("Jump", .2f);
            IsInAir = true;
            TakePegAt(end);
            yield return Wait.Seconds(CrouchTime);
            PlayOnce(jumpClip);
            yield return Over(FlightTime, progress => Transform.SetPose(Curves.Throw(start, end, JumpHeight, progress),
                Blend.Lerp(from, to, Tween.QuadOut(progress, 0, 1, 1))));
        }
        finally
        {
            isJumping = false;
            IsInAir = false;
        }
        CurrentStepIndex = target;
        if (target > 0 && target <= notes.Length) AudioClimbScale(notes[target - 1]);
        bool leadsUp = ClimbSequenceDirection > 0 ? target <= 5 : target >= 7;
        if (tappedClimber && leadsUp) CameraZoom(ClimbSequenceDirection);
        tappedClimber = false;

        if (IsOnTop()) CelebrateOnTop();
        else if (turnsAbout && simulatedTapCounter < 1)
        {
            simulatedTapCounter++;
            NextStep();
        }
        else
        {
            simulatedTapCounter = 0;
            yield return Wait.Seconds(turnToCameraDelay);
            if (!run.IsNewest) yield break;
            TurnToCamera();
            yield return Wait.Seconds(Chance.Range(5, 10f) - turnToCameraDelay);
            if (run.IsNewest) InviteToPlay();
        }
    }

    Quaternion RotationToStep(int step)
    {
        var ahead = stepTransforms[step].Rotation;
        return ClimbSequenceDirection > 0 ? ahead : Quaternion.Concatenate(ahead, Angle.Euler(0, 180, 0));
    }

    IEnumerator<Wait> Arrive()
    {
        var run = climbToken.Next();
        Transform.SetPose(ScreenLeftPosition(Transform).Add(x: -.5f), SideRotation(1));
        yield return Wait.For(WalkTo(stepTransforms[0].Position, run));
        if (!run.IsNewest) yield break;
        CurrentStepIndex = 0;
        TurnToCamera();
        LookAtChild(3);
        yield return Wait.Seconds(1.5f);
        if (!run.IsNewest) yield break;
        WaveAt(Child);
        yield return Wait.Seconds(1.8f);
        if (!run.IsNewest) yield break;
        NextStep();
        Restart(ref invitation, WaitSadly());
    }

    IEnumerator<Wait> TurnAndWave()
    {
        var run = climbToken.Next();
        if (Vector3.Dot(Transform.Forward with { Y = 0 }, Child.Position - Transform.Position) < 0)
        {
            var from = Transform.Rotation;
            var to = Angle.Euler(0, 180, 0);
            Trigger("Jump", .15f);
            yield return Wait.Seconds(.25f);
            yield return Over(.3f, progress => Transform.Rotation = Blend.Lerp(from, to, Tween.QuadOut(progress, 0, 1, 1)),
                asLongAs: () => run.IsNewest);
        }
        yield return Wait.Seconds(1);
        if (run.IsNewest) WaveAt(Child);
    }

    IEnumerator<Wait> WaitSadly()
    {
        yield return Wait.Seconds(4);
        SetExpression(12, HumanExpression.Sad);
        yield return Wait.Seconds(1.5f);
        PlayOnce(sadClip);
        SetTemporaryObjectOfInterest(topPoint.Transform, 2, true);
        yield return Wait.Seconds(2);
        LookAtChild(2);
        yield return Wait.Seconds(2);
        if (invitationCount == 1 && !isInAir)
        {
            invitationCount = 0;
            animator.SetTrigger("Jump");
            yield return Wait.For(HopImpatiently());
        }
        SetTemporaryObjectOfInterest(topPoint.Transform, 2, true);
        yield return Wait.Seconds(4);
        if (CurrentStepIndex != 1) yield break;
        invitationCount++;
        Restart(ref invitation, WaitSadly());
    }

    IEnumerator<Wait> HopImpatiently()
    {
        var run = climbToken.Current;
        var low = Transform.Position;
        var high = low with { Y = snapPegsOnStepsTrail[1].Transform.Position.Y - .3f };
        yield return Wait.Seconds(.5f);
        yield return Over(.4f, progress => Transform.Position = Vector3.Lerp(low, high, progress), asLongAs: () => run.IsNewest);
        yield return Over(.2f, progress => Transform.Position = Vector3.Lerp(high, low, progress), asLongAs: () => run.IsNewest);
    }

    IEnumerator<Wait> Celebrate()
    {
        var run = climbToken.Next();
        TurnToCamera();
        if (IsThisScene()) CameraEffects.Instance.OrNull()?.ZoomFocus(HeadTransform.Position, 5, 9);
        foreach (string joy in (string[])["Happy", "Jump", "Happy"])
        {
            LookAtChild(4);
            animator.SetTrigger(joy);
            if (joy == "Happy")
            {
                invitation?.Stop();
                SetExpression(3.5f, HumanExpression.Excited);
                PlayOnce(happyClip);
                yield return Wait.Seconds(1.5f);
            }
            yield return Wait.Seconds(1);
            if (!run.IsNewest) break;
        }
        ResetCamera();
    }
}
