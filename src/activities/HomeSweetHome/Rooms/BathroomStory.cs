namespace Mobbi.HomeSweetHome;

/// <summary>
/// Scripted toilet sequence in the bathroom. A kid uses the toilet while the camera shows the whistling mother. Then both wash their hands
/// and celebrate.
/// </summary>
sealed class BathroomStory(Toilet_ROOM toilet)
{
    /// <summary>Camera offset that shows the mother and keeps the toilet out of view.</summary>
    static readonly Vector3 cameraOffset = new(1.1f, -1.25f, 3.6f);

    Coroutine? events;

    public bool IsRunning => events is { IsRunning: true };

    static SceneController_ROOM House => SceneController_ROOM.Instance;

    RoomTottle Mother => toilet.mother;

    RoomTottle Kid => toilet.kid;

    RoomTottle[] Figures => [Kid, Mother];

    bool IsOnScreen => House.IsActiveScene && House.IsThisTheCurrentIntrestPoint(toilet.bathroom);

    public void Start() => toilet.Restart(ref events, Play());

    public void Stop()
    {
        if (!IsRunning) return;
        events!.Stop();
        Mother.StopAllTasks();
        Kid.StopAllTasks();
    }

    IEnumerator<Wait> Play()
    {
        try
        {
            // Disables the idle hints during the story.
            House.CancelTimeout();
            foreach (var tottle in Figures) tottle.SetInteractable(false);
            Mother.StartTask(task => StandAt(task, toilet.motherWaitingPointTransform, Kid.Transform));
            yield return Wait.Seconds(.5f);
            if (!toilet.toiletAttachpoint.IsOccupiedBy(Kid)) yield break;
            ShowWhistlingMother();
            yield return Wait.Seconds(2);
            PlaySound(SFX.hh_bathroom_pee_oneshot);
            yield return Wait.Seconds(2);
            PlaySound(SFX.hh_bathroom_toilet_flush);
            yield return Wait.Seconds(2);
            toilet.whistlingNotes.Stop();
            House.MoveCameraAside(toilet.bathroom);
            yield return Kid.StartTask(toilet.JumpOffToilet).WaitForEnd();
            Celebrate();
            yield return Wait.Seconds(1.5f);
            Mother.StartTask(task => StandAt(task, toilet.sinkMomTransform, toilet.sink.Transform));
            yield return Kid.StartTask(task => StandAt(task, toilet.sinkKidTransform, toilet.sink.Transform)).WaitForEnd();
            foreach (var tottle in Figures) tottle.animator.LiftArms(.5f);
            yield return Wait.For(toilet.sink.WashHands());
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
        House.MoveCameraAside(toilet.bathroom, cameraOffset);
        Mother.SetTemporaryObjectOfInterest(Camera.GetCameraOf(toilet).Transform, timeOut: 6, overrideCurrent: true);
        toilet.whistlingNotes.Play();
        PlaySound(VO.or_checkup_idle_whistle);
    }

    static IEnumerator<Wait> StandAt(FigureTask task, Transform target, Transform lookTarget)
    {
        if (task.Figure.IsAttached) yield return task.HopTo(() => target);
        else yield return task.Seek(target, stoppingDistance: .2f);
        yield return task.TurnTo(lookTarget);
    }

    void PlaySound(string sound)
    {
        if (IsOnScreen) Sound.PlayIfIdle(sound, toilet.Transform);
    }

    void Celebrate()
    {
        foreach (var tottle in new[] { Mother, Kid }) tottle.WhenIdle(() => tottle.Celebrate());
        if (!IsOnScreen) return;
        toilet.confetti.HandleOnTransitionComplete();
        toilet.confetti.RevealConfetti();
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
    }

    // Returns the camera to its normal position in the room, and lets the player use the figures again.
    void ReturnToNormal()
    {
        toilet.whistlingNotes.Stop();
        House.ResetTimeout();
        House.MoveCameraAside(toilet.bathroom);
        foreach (var tottle in Figures)
        {
            tottle.animator.LiftArms(0);
            tottle.SetInteractable(true);
            tottle.WhenIdle(tottle.TurnToCamera);
        }
    }
}
