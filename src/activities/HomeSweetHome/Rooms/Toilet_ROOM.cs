namespace Mobbi.HomeSweetHome;

/// <summary>
/// Component for a toilet that starts a sequence: a child uses the toilet while the camera looks away, the child and the mother wash their
/// hands, and then they celebrate.
/// </summary>
public sealed class Toilet_ROOM : AbstractTappable
{
    /// <summary>
    /// Offset of the camera while the child uses the toilet. During this time, the camera shows the mother, who is whistling.
    /// </summary>
    static readonly Vector3 cameraOffset = new(1.1f, -1.25f, 3.6f);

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

    Coroutine? story;

    /// <summary>Task in which the child walks to the toilet after a tap, or null.</summary>
    FigureTask? walkTask;

    public bool IsStoryRunning => story is { IsRunning: true };

    static SceneController_ROOM House => SceneController_ROOM.Instance;

    bool IsOnScreen => House.IsActiveScene && House.IsThisTheCurrentIntrestPoint(bathroom);

    /// <summary>Ends the toilet sequence early. Called when the camera leaves the room.</summary>
    public void EndStory()
    {
        walkTask?.Stop();
        if (IsStoryRunning)
        {
            story!.Stop();
            mother.StopAllTasks();
            kid.StopAllTasks();
        }
        if (toiletAttachpoint.IsOccupiedBy(kid)) kid.StartTask(StepDown);
    }

    protected override void OnStarted() => toiletAttachpoint.OnItemAttached += HandleItemAttached;

    protected override void HandleTap()
    {
        Sound.PlayIfIdle(SFX.hh_bathroom_toilet_splash, Transform);
        if (IsStoryRunning || kid.IsBusy) return;
        // Starts the sequence if the child is already sitting on the toilet.
        if (toiletAttachpoint.IsOccupiedBy(kid)) StartStoryIfInView();
        else if (toiletAttachpoint.IsAvailable) walkTask = kid.StartTask(RunToSeat);
    }

    void HandleItemAttached(IAttachable item, AttachPoint seat)
    {
        if (item == kid && !IsStoryRunning) NextFrame(StartStoryIfInView);
    }

    // Starts the toilet sequence. If the camera has left the room in the meantime, the child stands up instead.
    void StartStoryIfInView()
    {
        if (House.IsThisTheCurrentIntrestPoint(bathroom)) Restart(ref story, PlayStory());
        else EndStory();
    }

    IEnumerator<Wait> RunToSeat(FigureTask task)
    {
        // The child drops all props, because it cannot jump while holding them.
        foreach (var prop in kid.HeldProps) prop.Detach();
        if (kid.IsAttached) yield return task.HopTo(() => toiletJumpOffTransform);
        yield return task.Seek(toiletJumpOffTransform, stoppingDistance: .5f, doRun: true);
        yield return task.JumpOnto(toiletAttachpoint);
    }

    IEnumerator<Wait> PlayStory()
    {
        try
        {
            // No hints are given during the sequence.
            House.CancelTimeout();
            foreach (var tottle in new[] { kid, mother }) tottle.SetInteractable(false);
            mother.StartTask(task => StandAt(task, mother, motherWaitingPointTransform, kid.Transform));
            yield return Wait.Seconds(.5f);
            if (!toiletAttachpoint.IsOccupiedBy(kid)) yield break;
            ShowWhistlingMother();
            yield return Wait.Seconds(2);
            PlaySound(SFX.hh_bathroom_pee_oneshot);
            yield return Wait.Seconds(2);
            PlaySound(SFX.hh_bathroom_toilet_flush);
            yield return Wait.Seconds(2);
            whistlingNotes.Stop();
            House.MoveCameraAside(bathroom);
            yield return kid.StartTask(StepDown).WaitForEnd();
            Celebrate();
            yield return Wait.Seconds(1.5f);
            mother.StartTask(task => StandAt(task, mother, sinkMomTransform, sink.Transform));
            yield return kid.StartTask(task => StandAt(task, kid, sinkKidTransform, sink.Transform)).WaitForEnd();
            yield return Wait.For(sink.WashHands());
            Celebrate();
            yield return Wait.Seconds(1);
        }
        finally
        {
            // The controller is null if the whole scene is being destroyed.
            if (SceneController_ROOM.Instance is { IsActiveAndEnabled: true }) ReturnToNormal();
        }
    }

    void ShowWhistlingMother()
    {
        House.MoveCameraAside(bathroom, cameraOffset);
        mother.SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 6, overrideCurrent: true);
        whistlingNotes.Play();
        PlaySound(VO.or_checkup_idle_whistle);
    }

    // Returns the camera to its normal position in the room, and lets the player use the figures again.
    void ReturnToNormal()
    {
        whistlingNotes.Stop();
        House.ResetTimeout();
        House.MoveCameraAside(bathroom);
        foreach (var tottle in new[] { kid, mother })
        {
            tottle.SetInteractable(true);
            tottle.WhenIdle(tottle.TurnToCamera);
        }
    }

    IEnumerator<Wait> StepDown(FigureTask task)
    {
        yield return task.HopTo(() => toiletJumpOffTransform, duration: 1);
    }

    static IEnumerator<Wait> StandAt(FigureTask task, RoomTottle tottle, Transform target, Transform look)
    {
        if (tottle.IsAttached) yield return task.HopTo(() => target);
        else yield return task.Seek(target, stoppingDistance: .2f);
        yield return task.TurnTo(look);
    }

    void PlaySound(string sound)
    {
        if (IsOnScreen) Sound.PlayIfIdle(sound, Transform);
    }

    void Celebrate()
    {
        foreach (var tottle in new[] { mother, kid }) tottle.WhenIdle(() => tottle.Celebrate());
        if (!IsOnScreen) return;
        confetti.HandleOnTransitionComplete();
        confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
    }
}
