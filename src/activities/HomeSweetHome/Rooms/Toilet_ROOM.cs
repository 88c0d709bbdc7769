namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a toilet that starts a sequence: a child uses the toilet while the camera looks away, the child and the mother wash their
/// hands, and then they celebrate.
/// </summary>
public sealed class Toilet_ROOM : AbstractTappable
{
    public AttachPoint toiletAttachpoint = null!;

    /// <summary>Position on the floor in front of the toilet.</summary>
    public Transform toiletJumpOffTransform = null!;

    /// <summary>Position at which the mother waits while the child uses the toilet.</summary>
    public Transform motherWaitingPointTransform = null!;

    /// <summary>Position of the mother at the washbasin.</summary>
    public Transform sinkMomTransform = null!;

    /// <summary>Position of the child at the washbasin.</summary>
    public Transform sinkKidTransform = null!;

    public CelebrationConfetti confetti = null!;

    /// <summary>Particle system of the musical notes above the whistling mother.</summary>
    public ParticleSystem whistlingNotes = null!;

    public RoomTottle mother = null!;
    public RoomTottle kid = null!;
    public Sink_ROOM sink = null!;
    public CameraIntrestPoint_ROOM bathroom = null!;

    readonly BathroomStory story;

    /// <summary>Task in which the child walks to the toilet after a tap, or null.</summary>
    FigureTask? walkTask;

    public Toilet_ROOM() => story = new(this);

    public bool IsStoryRunning => story.IsRunning;

    /// <summary>Ends the toilet sequence early. Called when the camera leaves the room.</summary>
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

    /// <summary>Coroutine in which the child jumps off the toilet.</summary>
    internal IEnumerator<Wait> JumpOffToilet(FigureTask task)
    {
        yield return task.HopTo(() => toiletJumpOffTransform, duration: 1);
    }
}
