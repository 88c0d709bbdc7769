namespace Mobbi.SchoolDays;

/// <summary>A tap on the book, and it jumps into the teacher's hands. All gather on the rug and listen until the story is over.</summary>
public sealed class StoryTime : Component
{
    const float GatherDelay = .4f;
    const float Length = 8;

    public BaseProp book = null!;
    public PropHoldPoint TeacherBookHoldPoint = null!;
    public KeyCurve propJumpCurve = Utils.JumpCurve;
    public float jumpDuration = 1;

    /// <summary>With the teacher and the child in the wheelchair.</summary>
    public List<Tottle_CLAS> listeners = [];

    Coroutine? reading;
    Coroutine? jumping;

    public bool IsReading => TeacherBookHoldPoint.IsOccupiedBy(book);

    static SceneController_CLAS Room => SceneController_CLAS.Instance;

    /// <summary>The book goes home, and all get up.</summary>
    public void Stop()
    {
        jumping?.Stop();
        StopReading();
        if (IsReading || jumping is not null) book.Release();
        book.IsTouchable = true;
        jumping = null;
        foreach (var figure in listeners) figure.LeaveCircle();
    }

    /// <summary>Nobody reads on, and all stay where they are.</summary>
    public void StopReading()
    {
        reading?.Stop();
        Sound.Stop(VO.sd_classroom_story_loop);
    }

    protected override void OnStarted()
    {
        book.OnTap += _ =>
        {
            Room.ResetTimeout();
            if (IsReading) Stop();
            else Restart(ref jumping, JumpToTeacher());
        };
        TeacherBookHoldPoint.OnItemAttached += (_, _) => Restart(ref reading, Read());
        TeacherBookHoldPoint.OnItemDetached += (_, _) =>
        {
            if (reading is { IsRunning: true }) Stop();
        };
    }

    IEnumerator<Wait> JumpToTeacher()
    {
        // Whoever waves or cheers takes no book.
        yield return Wait.Until(() => TeacherBookHoldPoint.IsAvailable);
        var hand = TeacherBookHoldPoint.Transform;
        book.IsTouchable = false;
        // It may be on its way home.
        Tweening.Kill(book.Transform);
        Sound.PlayIfIdle(SFX.default_jump, book.Transform);
        var position = book.Transform.Position;
        var rotation = book.Transform.Rotation;
        yield return Over(jumpDuration, progress => book.Transform.SetPose(
            Vector3.Lerp(position, hand.Position, progress).Add(y: propJumpCurve.Evaluate(progress)),
            Quaternion.Normalize(Quaternion.Lerp(rotation, hand.Rotation, progress))));
        book.IsTouchable = true;
        jumping = null;
        book.AttachToPoint(TeacherBookHoldPoint);
        if (!IsReading) book.Release();
    }

    IEnumerator<Wait> Read()
    {
        Room.ResetTimeout();
        yield return Wait.Seconds(GatherDelay);
        foreach (var figure in listeners)
            if (figure.Object.IsActive) figure.JoinCircle(() =>
            {
                Room.ResetTimeout();
                if (figure.TottleType == Tottle_CLAS.FigType.Adult && Room.IsActiveScene)
                    Sound.PlayIfIdle(VO.sd_classroom_story_loop, figure.Transform);
            });
        yield return Wait.Seconds(Length);
        Room.ResetTimeout();
        Stop();
    }
}
