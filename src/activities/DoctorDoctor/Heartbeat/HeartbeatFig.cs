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

    public void WalkIn(float distanceFromScreenEdge, Transform goal, float stoppingDistance, AttachPoint seat)
    {
        AppearAt(Camera.Of(this).LeftEdge(OriginalPosition.Position, beyond: distanceFromScreenEdge));
        Do(errand => TakeSeat(errand, goal, stoppingDistance, seat, .75f, waves: true));
    }

    public void GoOnto(Transform goal, float stoppingDistance, AttachPoint seat, float jumpHeight) =>
        Do(errand => TakeSeat(errand, goal, stoppingDistance, seat, jumpHeight, waves: false));

    /// <summary>It is hidden once it is outside.</summary>
    public void LeaveScene(float distanceFromScreenEdge)
    {
        IsTouchable = false;
        OriginalPosition.Position = Camera.Of(this).RightEdge(OriginalPosition.Position, beyond: distanceFromScreenEdge);
        Do(Leave);
    }

    /// <summary>Runs back into the picture, if it was left outside with nothing to do.</summary>
    public void ComeBack(Transform centerStage) => WhenIdle(() =>
    {
        if (!IsBusy && !Camera.Of(this).IsInPicture(Transform.Position, .5f)) Do(errand => RunTo(errand, centerStage));
    });

    public Wait JumpFromAttachPoint(FigureTask errand)
    {
        // Grown-ups would hit their heads.
        bool stoops = AttachPoint?.Name == HeartbeatXRayBox.PointName && !DDPatientSelector.IsChild(CharacterID);
        return HopTo(errand, () => FloorAt(Transform.Forward.X, Transform.Forward.Z), .35f, stoops ? .02f : .6f);
    }

    void React(Vector3 expression, float seconds, string voice)
    {
        SetTemporaryObjectOfInterest(Viewer, seconds, true);
        PushExpression(expression, seconds, true);
        Sound.Play(voice, Transform);
    }

    IEnumerator<Wait> TakeSeat(FigureTask errand, Transform goal, float stoppingDistance, AttachPoint seat, float jumpHeight, bool waves)
    {
        try
        {
            IsPassingThrough = true;
            yield return errand.Idle();
            if (IsAttached) yield return JumpFromAttachPoint(errand);
            yield return errand.Seek(goal, stoppingDistance);
        }
        finally { IsPassingThrough = false; }
        yield return HopOnto(errand, seat, .4f, jumpHeight);
        if (waves) WaveAt(null);
    }

    IEnumerator<Wait> Leave(FigureTask errand)
    {
        IsPassingThrough = true;
        yield return errand.Idle();
        if (IsAttached) yield return JumpFromAttachPoint(errand);
        yield return errand.Seek(OriginalPosition, .1f);
        NextFrame(() => this.SetShown(false));
    }

    static IEnumerator<Wait> RunTo(FigureTask errand, Transform place)
    {
        yield return errand.Seek(place, 2, doRun: true);
        yield return errand.TurnTo(Viewer);
    }
}
