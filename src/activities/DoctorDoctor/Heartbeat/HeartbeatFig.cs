using static Mobbi.DoctorDoctor.HeartbeatSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Somebody with a toy inside, who goes from stool to couch to X-ray box.</summary>
class HeartbeatFig : DoctorFigure
{
    public HeartbeatFigCollisionHandler collisionHandler = null!;

    /// <summary>Where it comes in and goes out: only height and depth count, and it is moved to the edge of the picture.</summary>
    public Transform OriginalPosition = null!;

    public HeartbeatSceneController.Ailment Ailment { get; set; }

    bool IsPassingThrough
    {
        set => this.Require<SteeredAiAgent>().IgnoreBounds = collisionHandler.ShouldIgnoreCollisions = value;
    }

    public void ShowConcern() => React(HumanExpression.Surprised, 2, "vo_character_gasp");
    public void LaughWhileSitting() => React(HumanExpression.Laughing2, 1.5f, "vo_character_laugh");

    public void WalkIn(float distanceFromScreenEdge, Transform target, float stoppingDistance, AttachPoint seat)
    {
        AppearAt(Camera.For(this).LeftEdge(OriginalPosition.Position, beyond: distanceFromScreenEdge));
        Do(task => TakeSeat(task, target, stoppingDistance, seat, .75f, waves: true));
    }

    public void WalkToSeat(Transform target, float stoppingDistance, AttachPoint seat, float jumpHeight) =>
        Do(task => TakeSeat(task, target, stoppingDistance, seat, jumpHeight, waves: false));

    /// <summary>It is hidden once it is outside.</summary>
    public void LeaveScene(float distanceFromScreenEdge)
    {
        IsTouchable = false;
        OriginalPosition.Position = Camera.For(this).RightEdge(OriginalPosition.Position, beyond: distanceFromScreenEdge);
        Do(Leave);
    }

    /// <summary>Runs back into the picture, if it was left outside with nothing to do.</summary>
    public void ComeBack(Transform centerStage) => WhenIdle(() =>
    {
        if (!IsBusy && !Camera.For(this).IsInView(Transform.Position, .5f)) Do(task => RunTo(task, centerStage));
    });

    public Wait JumpFromAttachPoint(FigureTask task)
    {
        // Grown-ups would hit their heads.
        bool stoops = AttachPoint?.Name == HeartbeatXRayBox.PointName && !DDPatientSelector.IsChild(CharacterID);
        return HopTo(task, () => FloorAt(Transform.Forward.X, Transform.Forward.Z), .35f, stoops ? .02f : .6f);
    }

    void React(Vector3 expression, float seconds, string voice)
    {
        SetTemporaryObjectOfInterest(Viewer, seconds, true);
        PushExpression(expression, seconds, true);
        Sound.Play(voice, Transform);
    }

    IEnumerator<Wait> TakeSeat(FigureTask task, Transform target, float stoppingDistance, AttachPoint seat, float jumpHeight, bool waves)
    {
        try
        {
            IsPassingThrough = true;
            yield return task.Idle();
            if (IsAttached) yield return JumpFromAttachPoint(task);
            yield return task.Seek(target, stoppingDistance);
        }
        finally { IsPassingThrough = false; }
        yield return HopOnto(task, seat, .4f, jumpHeight);
        if (waves) WaveAt(null);
    }

    IEnumerator<Wait> Leave(FigureTask task)
    {
        IsPassingThrough = true;
        yield return task.Idle();
        if (IsAttached) yield return JumpFromAttachPoint(task);
        yield return task.Seek(OriginalPosition, .1f);
        NextFrame(() => this.SetShown(false));
    }

    static IEnumerator<Wait> RunTo(FigureTask task, Transform target)
    {
        yield return task.Seek(target, 2, doRun: true);
        yield return task.TurnTo(Viewer);
    }
}
