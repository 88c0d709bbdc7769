using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Figure in the heartbeat scene, which moves between the stool, the couch and the X-ray box. It may have swallowed a toy.
/// </summary>
class HeartbeatFig : DoctorFigure
{
    public HeartbeatFigCollisionHandler collisionHandler = null!;

    /// <summary>
    /// Point where the figure enters and leaves the room. Its x coordinate is adapted to the edge of the screen before use.
    /// </summary>
    public Transform OriginalPosition = null!;

    /// <summary>Type of toy that the figure has swallowed, or <c>None</c>.</summary>
    public HeartbeatSceneController.Ailment Ailment { get; set; }

    public void ShowConcern() => PlayReaction(HumanExpression.Surprised, seconds: 2, voice: "vo_character_gasp");

    public void LaughWhileSitting() => PlayReaction(HumanExpression.Laughing2, seconds: 1.5f, voice: "vo_character_laugh");

    /// <summary>Makes the figure walk in from beyond the left edge of the screen, take a seat, and wave.</summary>
    public void WalkIn(float distanceFromScreenEdge, SeatApproach approach)
    {
        AppearAt(Camera.GetCameraOf(this).GetLeftEdge(OriginalPosition.Position, distance: distanceFromScreenEdge));
        StartTask(task => TakeSeat(task, approach, waveAfterwards: true));
    }

    public void WalkToSeat(SeatApproach approach) => StartTask(task => TakeSeat(task, approach, waveAfterwards: false));

    /// <summary>Makes the figure walk off-screen to the right, and then hides it.</summary>
    public void LeaveScene(float distanceFromScreenEdge)
    {
        IsTouchable = false;
        OriginalPosition.Position = Camera.GetCameraOf(this).GetRightEdge(OriginalPosition.Position, distance: distanceFromScreenEdge);
        StartTask(Leave);
    }

    /// <summary>Makes the figure run back into the room once idle. Has no effect if it is then in view or has another task.</summary>
    public void ComeBack(Transform centerStage) => WhenIdle(() =>
    {
        if (!IsBusy && !Camera.GetCameraOf(this).IsInView(Transform.Position, margin: .5f)) StartTask(task => RunTo(task, centerStage));
    });

    public Wait JumpFromAttachPoint(FigureTask task)
    {
        const float JumpHeight = .6f;
        // In the X-ray box, adults jump only slightly, so that their heads do not go through its top.
        const float AdultJumpHeightInBox = .02f;
        bool isInBox = Room.xRayBox.Point.IsOccupiedBy(this);
        bool isAdult = !DDPatientSelector.IsChild(CharacterID);
        float jumpHeight = isInBox && isAdult ? AdultJumpHeightInBox : JumpHeight;
        return HopTo(task, () => GetFloorPosition(Transform.Forward.X, Transform.Forward.Z), seconds: .35f, jumpHeight);
    }

    /// <summary>
    /// Sets whether the figure ignores collisions with other figures and the bounds of the walkable area, so that nothing blocks its way.
    /// </summary>
    void SetIgnoringObstacles(bool value)
    {
        collisionHandler.ShouldIgnoreCollisions = value;
        this.Require<SteeredAiAgent>().IgnoreBounds = value;
    }

    void PlayReaction(Vector3 expression, float seconds, string voice)
    {
        SetTemporaryObjectOfInterest(Viewer, seconds, overrideCurrent: true);
        PushExpression(expression, seconds, overwritePreviousExpressions: true);
        Sound.Play(voice, Transform);
    }

    IEnumerator<Wait> TakeSeat(FigureTask task, SeatApproach approach, bool waveAfterwards)
    {
        try
        {
            SetIgnoringObstacles(true);
            yield return task.WaitUntilReady();
            if (IsAttached) yield return JumpFromAttachPoint(task);
            yield return task.Seek(approach.Target, approach.StoppingDistance);
        }
        finally { SetIgnoringObstacles(false); }
        yield return HopOnto(task, approach.Seat, seconds: .4f, approach.JumpHeight);
        if (waveAfterwards) WaveAtCamera();
    }

    IEnumerator<Wait> Leave(FigureTask task)
    {
        SetIgnoringObstacles(true);
        yield return task.WaitUntilReady();
        if (IsAttached) yield return JumpFromAttachPoint(task);
        yield return task.Seek(OriginalPosition, stoppingDistance: .1f);
        NextFrame(() => this.SetShown(false));
    }

    static IEnumerator<Wait> RunTo(FigureTask task, Transform target)
    {
        yield return task.Seek(target, stoppingDistance: 2, doRun: true);
        yield return task.TurnTo(Viewer);
    }
}
