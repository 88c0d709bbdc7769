namespace Mobbi.SchoolDays;

/// <summary>
/// Story time in the classroom. When tapped, the book jumps into the teacher's hands, and all kids sit down on the rug to listen.
/// </summary>
public sealed class StoryTime : Component
{
    /// <summary>Delay between the teacher taking the book and everyone sitting down, in seconds.</summary>
    const float GatherDelay = .4f;

    /// <summary>Duration of the teacher's story, in seconds.</summary>
    const float StorySeconds = 8;

    public BaseProp book = null!;
    public PropHoldPoint TeacherBookHoldPoint = null!;
    public KeyframeCurve propJumpCurve = Utils.JumpCurve;
    public float jumpDuration = 1;

    /// <summary>Figures that sit down for the story, including the teacher.</summary>
    public List<Tottle_CLAS> listeners = [];

    Coroutine? reading;
    Coroutine? jumping;

    /// <summary>Whether the tapped book is on its way to the teacher's hands, or waiting for them to be free.</summary>
    bool isBookOnItsWay;

    /// <summary>Whether the teacher is holding the story book.</summary>
    public bool IsBookInHand => TeacherBookHoldPoint.IsOccupiedBy(book);

    bool IsReadingAloud => reading is { IsRunning: true };

    static SceneController_CLAS Controller => SceneController_CLAS.Instance;

    protected override void OnStarted()
    {
        book.OnTap += _ => HandleBookTap();
        TeacherBookHoldPoint.OnItemAttached += (_, _) => Restart(ref reading, ReadStory());
        TeacherBookHoldPoint.OnItemDetached += (_, _) =>
        {
            if (IsReadingAloud) StopStory();
        };
    }

    void HandleBookTap()
    {
        Controller.ResetTimeout();
        if (IsBookInHand)
        {
            StopStory();
            return;
        }
        isBookOnItsWay = true;
        Restart(ref jumping, JumpToTeacher());
    }

    IEnumerator<Wait> JumpToTeacher()
    {
        // The teacher cannot take the book while waving or cheering.
        yield return Wait.Until(() => TeacherBookHoldPoint.IsAvailable);
        book.IsTouchable = false;
        // The book may still be moving back to its place.
        Tweening.Kill(book.Transform);
        Sound.PlayIfIdle(SFX.default_jump, book.Transform);
        yield return FlyTo(TeacherBookHoldPoint.Transform);
        book.IsTouchable = true;
        isBookOnItsWay = false;
        book.AttachToPoint(TeacherBookHoldPoint);
        if (!IsBookInHand) book.Release();
    }

    Coroutine FlyTo(Transform hand)
    {
        var startPosition = book.Transform.Position;
        var startRotation = book.Transform.Rotation;
        return Over(jumpDuration, progress =>
        {
            var position = Vector3.Lerp(startPosition, hand.Position, progress).Add(y: propJumpCurve.Evaluate(progress));
            var rotation = Quaternion.Normalize(Quaternion.Lerp(startRotation, hand.Rotation, progress));
            book.Transform.SetPose(position, rotation);
        });
    }

    /// <summary>Ends story time: the book returns to its shelf, and all figures get up.</summary>
    public void StopStory()
    {
        jumping?.Stop();
        StopReading();
        if (IsBookInHand || isBookOnItsWay) book.Release();
        book.IsTouchable = true;
        isBookOnItsWay = false;
        foreach (var figure in listeners) figure.GetUpAfterStory();
    }

    /// <summary>Stops the teacher's reading voice. The figures stay seated.</summary>
    public void StopReading()
    {
        reading?.Stop();
        Sound.Stop(VO.sd_classroom_story_loop);
    }

    IEnumerator<Wait> ReadStory()
    {
        Controller.ResetTimeout();
        yield return Wait.Seconds(GatherDelay);
        foreach (var figure in listeners)
            if (figure.Object.IsActive) figure.SitDownForStory(() => HandleSeated(figure));
        yield return Wait.Seconds(StorySeconds);
        Controller.ResetTimeout();
        StopStory();
    }

    void HandleSeated(Tottle_CLAS figure)
    {
        Controller.ResetTimeout();
        if (figure.TottleType == Tottle_CLAS.FigType.Adult && Controller.IsActiveScene)
            Sound.PlayIfIdle(VO.sd_classroom_story_loop, figure.Transform);
    }
}
