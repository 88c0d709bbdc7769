namespace Mobbi.WorldAnimals;

/// <summary>
/// Girl who climbs up one side of a stepped hill and down the other, one step with each tap. She turns around if another character is in
/// her way, and cheers at the top.
/// </summary>
public sealed class Climber : Human
{
    /// <summary>Delay between a jump and the girl's turn to the camera, in seconds.</summary>
    const float TurnToCameraDelay = 1.5f;

    public TransitionData transitionData = null!;

    /// <summary>
    /// Waypoints of the girl's path over the hill: the arrival point, the steps up to the top, and the steps down the other side. All of
    /// them face forwards.
    /// </summary>
    public Transform[] stepTransforms = [];

    public Giraffe babyDeer = null!;
    public Giraffe adultDeer = null!;

    /// <summary>Pegs on the steps of the hill, for the girl or for an animal placed in her way.</summary>
    public List<BaseSnapPeg> snapPegsOnStepsTrail = [];

    public SoundSource jumpScale = null!;

    /// <summary>Notes played by the steps of the hill, from the lowest to the highest.</summary>
    public SoundClip[] audioScaleClip = [];

    public SoundClip jumpClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip sadClip = null!;

    /// <summary>Distance between the camera and the girl during the close-up, in units.</summary>
    public float camZoomDistace = 2;

    /// <summary>Duration of the close-up of the girl, in seconds.</summary>
    public float camZoomDuration = 8;

    /// <summary>Smoothing time of the camera's movement to the girl, in seconds.</summary>
    public float camZoomSmoothTime = 1.25f;

    /// <summary>Smoothing time of the camera's return after the close-up, in seconds.</summary>
    public float camZoomResetSmoothTime = 2;

    public SceneObject topPoint = null!;

    readonly GenerationCounter behaviourCounter = new();
    readonly HillTrail trail;
    readonly HelpRequest helpRequest;
    readonly SummitCelebration celebration;
    readonly TrailClimb climb;
    Coroutine? helpRequestRoutine;

    /// <summary>Whether the player has tapped the girl since the last jump.</summary>
    bool tappedClimber;

    public Climber()
    {
        trail = new(this);
        helpRequest = new(this, behaviourCounter);
        celebration = new(this, behaviourCounter);
        climb = new(this, trail, behaviourCounter);
    }

    /// <summary>Index of the step where the girl is standing, or -1 if she is elsewhere.</summary>
    public int CurrentStepIndex => trail.CurrentStep;

    /// <summary>Current climbing direction: 1 from left to right, -1 from right to left.</summary>
    public int ClimbSequenceDirection => trail.Direction;

    bool CanClimbTrail => SnapPeg is not { } peg || snapPegsOnStepsTrail.Contains(peg);

    Transform ViewCamera => Camera.GetCameraOf(this).Transform;

    public bool IsThisScene() => transitionData.IsActiveScene;

    public void OnTransitionAway() => ResetCamera();

    /// <summary>Makes the girl walk into the scene. When the player returns to the scene, she just waves.</summary>
    public void InviteToPlay()
    {
        if (!Object.IsActive)
        {
            Object.IsActive = true;
            RunCoroutine(Arrive());
            return;
        }
        if (CanClimbTrail && !isInAir) RunCoroutine(TurnAndWave());
    }

    IEnumerator<Wait> Arrive()
    {
        var behaviour = behaviourCounter.StartNew();
        Transform.SetPose(ScreenLeftPosition(Transform).Add(x: -.5f), GetSideRotation(1));
        yield return Wait.For(WalkTo(stepTransforms[0].Position, behaviour));
        if (!behaviour.IsCurrent) yield break;
        trail.CurrentStep = 0;
        TurnToCamera();
        LookAtCamera(3);
        yield return Wait.Seconds(1.5f);
        if (!behaviour.IsCurrent) yield break;
        WaveAt(ViewCamera);
        yield return Wait.Seconds(1.8f);
        if (!behaviour.IsCurrent) yield break;
        NextStep();
        Restart(ref helpRequestRoutine, helpRequest.Run());
    }

    IEnumerator<Wait> TurnAndWave()
    {
        var behaviour = behaviourCounter.StartNew();
        bool isFacingAway = Vector3.Dot(Transform.Forward with { Y = 0 }, ViewCamera.Position - Transform.Position) < 0;
        if (isFacingAway)
        {
            var from = Transform.Rotation;
            var to = Angle.Euler(0, 180, 0);
            SetTriggerBriefly("Jump", resetAfter: .15f);
            yield return Wait.Seconds(.25f);
            yield return Over(.3f, progress => Transform.Rotation = Blend.Lerp(from, to, Tween.QuadOut(progress, 0, 1, 1)),
                asLongAs: () => behaviour.IsCurrent);
        }
        yield return Wait.Seconds(1);
        if (behaviour.IsCurrent) WaveAt(ViewCamera);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInAir) return;
        helpRequestRoutine?.Stop();
        SetExpression(1, HumanExpression.Smiling);
        ResetCamera();
        if (CanClimbTrail)
        {
            tappedClimber = true;
            NextStep();
        }
        else if (SnapPeg is { IsMountPegForHuman: true } saddle) saddle.GetInParents<Animal>()?.OnTap(eventData);
    }

    /// <summary>Makes the girl climb to the next step, or turn around if the next step is blocked.</summary>
    public void NextStep() => RunCoroutine(climb.ClimbToNextStep());

    /// <summary>Coroutine in which the girl walks straight to a position. It ends early if she starts a new behaviour.</summary>
    internal IEnumerator<Wait> WalkTo(Vector3 target, GenerationCounter.Generation behaviour)
    {
        var start = Transform.Position;
        if (Vector3.DistanceSquared(start, target) > .01f) Transform.Rotation = Angle.LookRotation((target - start) with { Y = 0 });
        ResetNeckRotations();
        CurrentWalkSpeed = walkMaxSpeed;
        yield return Over(Vector3.Distance(start, target) / walkMaxSpeed,
            progress => Transform.Position = Vector3.Lerp(start, target, progress),
            asLongAs: () => behaviour.IsCurrent);
        if (behaviour.IsCurrent) CurrentWalkSpeed = 0;
    }

    /// <summary>Detaches the girl from her current peg, and attaches her to the peg of the step at a position. Does not move her.</summary>
    internal void AttachToPegAt(Vector3 position)
    {
        LeavePeg();
        if (ClosestSnapPeg(position) is { AttachedItem: null } peg) peg.Attach(this);
    }

    internal void LeavePeg() => DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);

    /// <summary>Plays the note of a step.</summary>
    /// <param name="scaleCount">Index of the note in <see cref="audioScaleClip"/>.</param>
    public void AudioClimbScale(int scaleCount) => jumpScale.PlayOneShot(audioScaleClip[scaleCount]);

    /// <summary>Zooms in on the girl after a jump if the player has tapped her and she is climbing up.</summary>
    internal void FollowClimb(int step)
    {
        bool leadsUp = (SteppedHill.TopStep - step) * ClimbSequenceDirection > 0;
        if (tappedClimber && leadsUp) CameraZoom(ClimbSequenceDirection);
        tappedClimber = false;
    }

    /// <summary>Zooms in on the girl and the top of the hill.</summary>
    /// <param name="climbSequenceDirection">Climbing direction, 1 or -1. If it is 0, the camera does not move.</param>
    public void CameraZoom(int climbSequenceDirection)
    {
        if (!IsThisScene() || climbSequenceDirection == 0) return;
        Vector3 head = HeadTransform.Position;
        Vector3 top = topPoint.Transform.Position;
        Vector3 focus = new(top.X - MathF.Sign(climbSequenceDirection), (head.Y + top.Y) / 2, head.Z);
        CameraEffects.Instance.AliveOrNull()?.ZoomFocus(focus, camZoomDistace, camZoomDuration, camZoomSmoothTime, camZoomResetSmoothTime);
    }

    internal void ResetCamera()
    {
        if (IsThisScene()) CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    /// <summary>Coroutine in which the girl turns to the camera, and waves if not tapped for some seconds.</summary>
    internal IEnumerator<Wait> WaitAndInvite(GenerationCounter.Generation behaviour)
    {
        yield return Wait.Seconds(TurnToCameraDelay);
        if (!behaviour.IsCurrent) yield break;
        TurnToCamera();
        yield return Wait.Seconds(GameRandom.Range(5, 10f) - TurnToCameraDelay);
        if (behaviour.IsCurrent) InviteToPlay();
    }

    internal void CelebrateOnTop()
    {
        ResetCamera();
        RunCoroutine(celebration.Run());
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        // The player cannot interrupt a jump with a drag.
        if (climb.IsJumping) return;
        helpRequestRoutine?.Stop();
        SetExpression(1, HumanExpression.Smiling);
        behaviourCounter.Cancel();
        base.OnBeginDrag(eventData);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        bool isOnTrail = SnapPeg is not null && snapPegsOnStepsTrail.Contains(SnapPeg);
        trail.CurrentStep = isOnTrail ? ClosestStepIndex(SnapPeg!.Transform.Position) : -1;
        base.DragEnd(eventData);
        if (IsOnTop()) CelebrateOnTop();
    }

    public override void Land()
    {
        base.Land();
        babyDeer.FreakOut(Transform);
        adultDeer.FreakOut(Transform);
    }

    public bool IsOnTop() => trail.IsOnTop();

    /// <summary>Whether the girl can jump to the next step: there is one in the current direction, and no animal is in the way.</summary>
    public bool CanJumpOnNextStep() => trail.IsNextStepFree();

    /// <summary>Returns the index of the hill's step nearest to a position.</summary>
    public int ClosestStepIndex(Vector3 position) => trail.GetClosestStep(position);

    /// <summary>Returns the peg of the hill's step at a position, or null.</summary>
    public BaseSnapPeg? ClosestSnapPeg(Vector3 position) => trail.FindPegAt(position);

    /// <summary>Stops the girl from asking for help on the first step.</summary>
    internal void StopHelpRequest() => helpRequestRoutine?.Stop();

    /// <summary>Changes the girl's facial expression for a while, after which she smiles again.</summary>
    /// <param name="duration">Duration of the expression, in seconds.</param>
    /// <param name="expression">One of the values of <see cref="HumanExpression"/>.</param>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration);

    internal void LookAtCamera(float seconds) => SetTemporaryObjectOfInterest(ViewCamera, seconds, overrideCurrent: true);

    internal void Say(SoundClip clip) => PlayOnce(clip);

    // Does nothing, because the girl's eyes are part of the face texture.
    public override void OpenEyes() { }

    public override void CloseEyes() { }
}
