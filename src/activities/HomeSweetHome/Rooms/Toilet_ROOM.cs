namespace Mobbi.HomeSweetHome;

/// <summary>
/// Toilet that starts a scripted sequence when a kid sits on it. The camera looks away while the kid uses the toilet. Then the kid and the
/// mother wash their hands and celebrate.
/// </summary>
public sealed class Toilet_ROOM : AbstractTappable
{
    public AttachPoint toiletAttachpoint = null!;

    /// <summary>Position in front of the toilet, where the kid jumps on and off.</summary>
    public Transform toiletJumpOffTransform = null!;

    /// <summary>Position where the mother waits while the kid uses the toilet.</summary>
    public Transform motherWaitingPointTransform = null!;

    /// <summary>Mother's position at the washbasin.</summary>
    public Transform sinkMomTransform = null!;

    /// <summary>Kid's position at the washbasin.</summary>
    public Transform sinkKidTransform = null!;

    public CelebrationConfetti confetti = null!;

    /// <summary>Particle system for the musical notes above the whistling mother.</summary>
    public ParticleSystem whistlingNotes = null!;

    public RoomTottle mother = null!;
    public RoomTottle kid = null!;
    public Sink_ROOM sink = null!;
    public CameraIntrestPoint_ROOM bathroom = null!;

    readonly BathroomStory story;

    /// <summary>Latest task that sent the kid to the toilet after a tap, or null if there has been none.</summary>
    FigureTask? walkTask;

    public Toilet_ROOM() => story = new(this);

    public bool IsStoryRunning => story.IsRunning;

    /// <summary>Aborts the toilet sequence. Called when the camera leaves the room.</summary>
    public void EndStory()
    {
        walkTask?.Stop();
        story.Stop();
        if (toiletAttachpoint.IsOccupiedBy(kid)) kid.StartTask(JumpOffToilet);
    }

    protected override void OnStarted() => toiletAttachpoint.OnItemAttached += HandleItemAttached;

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.hh_bathroom_toilet_splash, Transform);
        if (IsStoryRunning || kid.IsBusy) return;
        // Starts the sequence if the child is already sitting on the toilet.
        if (toiletAttachpoint.IsOccupiedBy(kid)) StartStoryIfInView();
        else if (toiletAttachpoint.IsAvailable) walkTask = kid.StartTask(RunToToilet);
    }

    void HandleItemAttached(IAttachable item, AttachPoint seat)
    {
        if (item == kid && !IsStoryRunning) NextFrame(StartStoryIfInView);
    }

    // Starts the toilet sequence. If the camera has left the room in the meantime, the child stands up instead.
    void StartStoryIfInView()
    {
        if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(bathroom)) story.Start();
        else EndStory();
    }

    IEnumerator<Wait> RunToToilet(FigureTask task)
    {
        // The child drops all props, because it cannot jump while holding them.
        foreach (var prop in kid.HeldProps) prop.Detach();
        if (kid.IsAttached) yield return task.HopTo(() => toiletJumpOffTransform);
        yield return task.Seek(toiletJumpOffTransform, stoppingDistance: .5f, doRun: true);
        yield return task.JumpOnto(toiletAttachpoint);
    }

    /// <summary>Coroutine that makes the kid jump off the toilet.</summary>
    internal IEnumerator<Wait> JumpOffToilet(FigureTask task)
    {
        yield return task.HopTo(() => toiletJumpOffTransform, duration: 1);
    }
}
