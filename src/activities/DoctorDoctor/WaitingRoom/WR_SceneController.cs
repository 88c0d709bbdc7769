namespace Mobbi.DoctorDoctor;

/// <summary>Three families wait and play. Now and then the doctor calls the one that has waited longest, and another comes in.</summary>
sealed class WR_SceneController : RoomController<WR_SceneController>
{
    const int Families = 3;

    public WR_ParentsWaitingManager ParentsWaitingManager = null!;
    public WR_PlayroomManager PlayroomManager = null!;
    public Transform adultRespawnPosition = null!, kidRespawnPosition = null!, doctorRespawnPoint = null!, doctorStandingPoint = null!;

    /// <summary>Where the free floor before the toys begins.</summary>
    public Transform aisle = null!;

    public readonly List<WR_Tottle> characters = [];
    public WR_TottleDoctor doctor = null!;
    public WR_NDRadio radio = null!;
    public WR_NDRockingHorse rockingHorse = null!;
    public BaseProp bookBrickProp = null!;
    public WR_DiscoLightFx discoLight = null!;
    public WR_DiscoBall discoBall = null!;

    Routine? doctorEnteringCoroutine, callRoutine, populating, stoolCheck;

    /// <summary>The controller, for the pieces of its room, which never outlive it.</summary>
    public static WR_SceneController Room => Instance!;

    /// <summary>In the order in which they came.</summary>
    public List<WR_KidAndParentPair> kidAndParentPairs { get; } = [];

    public WR_KidAndParentPair? CurrentParentAndKidPair { get; private set; }
    public bool HasDoctorCalled { get; private set; }
    public bool IsRadioPlaying => radio.IsPlaying;
    public WR_NDSlide Slide => PlayroomManager.Slide;

    IEnumerable<WR_Tottle> kidsInScene => kidAndParentPairs.Select(static family => family.Kid);
    IEnumerable<WR_Tottle> adultsInScene => kidAndParentPairs.Select(static family => family.Parent);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        DDPatientSelector.Reset();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        radio.MainSceneAudioLoop(true);
        radio.EnableTouchAfterTime(6);
        if (populating is not { IsRunning: true }) populating = Run(PopulateScene());
        After(ref doctorEnteringCoroutine, 20, GoDoctor);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (radio.IsPlaying) radio.ToggleRadio(false);
        radio.MainSceneAudioLoop(false);
        doctorEnteringCoroutine?.Stop();
    }

    public override void HandleTimeOut()
    {
        float chance = Chance.Share;
        if (chance < .3f && Slide.HasKidWaitingToSlide) Slide.HandleTimeout();
        else if (chance < .6f) radio.Timeout();
        else rockingHorse.AnimateForward();
    }

    public void DoctorParentAndKidLeave()
    {
        if (CurrentParentAndKidPair is not { IsLeaving: false } family) return;
        callRoutine?.Stop();
        doctor.Leave(doctorRespawnPoint);
        DDPatientSelector.SetParentAndChild(family.Parent.CharId, family.Kid.CharId);
        family.Parent.ReleaseBook(bookBrickProp);
        family.IsLeaving = true;
        family.Kid.LeaveWithDoctor(doctorRespawnPoint, CleanFamilyFromScene);
        family.Parent.LeaveWithDoctor(doctorRespawnPoint, CleanFamilyFromScene);
        HasDoctorCalled = false;
        if (radio.IsPlaying) After(1, () => radio.ToggleRadio(false));
    }

    /// <summary>The two nearest who have nothing to do race for it.</summary>
    public void StoolAvailableWarning(AttachPoint stool)
    {
        if (stoolCheck is not { IsRunning: true }) stoolCheck = After(10, CheckForAvailableStool);
        var candidates = adultsInScene.Where(static parent => !parent.IsHoldingProp).Concat(kidsInScene)
            .Where(static fig => fig is { IsAttached: false, IsIdle: true, IsLeavingScene: false, IsBusy: false })
            .OrderBy(fig => Vector3.DistanceSquared(fig.Transform.Position, stool.Transform.Position));
        foreach (var fig in candidates.Take(2)) fig.TryToGrabStool(stool);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        discoBall.OnColorChange += discoLight.FlashColor;
        doctor.SpeechBubble.Tapped += HandleSpeechBubbleTap;
        radio.OnTurnOn += HandleOnRadioTurnOn;
        radio.OnTurnOff += HandleOnRadioTurnOff;
        foreach (var point in ParentsWaitingManager.StoolAttachPoints.Concat(PlayroomManager.GetAllNonDraggablePropsAttachPoints()))
        {
            point.OnItemAttached += (_, _) => PlayAudio(AudioId.BrickClick);
            point.OnItemDetached += (_, _) => PlayAudio(AudioId.BrickUnclick);
        }
    }

    IEnumerator<Wait> PopulateScene()
    {
        while (kidAndParentPairs.Count < Families)
        {
            RespawnKidAndAdult();
            yield return Wait.Seconds(2);
        }
    }

    void RespawnKidAndAdult()
    {
        var pair = DDPatientSelector.GetParentChildPairSequentially();
        var (parent, kid) = (Spawn(pair.Parent, adultRespawnPosition), Spawn(pair.Child, kidRespawnPosition));
        parent.AddAttachPoints(ParentsWaitingManager.StoolAttachPoints);
        bookBrickProp.AddAttachPoint(parent.BookHoldPoint);
        ParentsWaitingManager.HandleSitOrStanding(parent);
        kid.AddAttachPoints([.. PlayroomManager.GetAllNonDraggablePropsAttachPoints(), .. ParentsWaitingManager.StoolAttachPoints]);
        PlayroomManager.PlayWithNextPropAvailableOrStandInPosition(kid);
        kidAndParentPairs.Add(new(kid, parent));

        WR_Tottle Spawn(CharacterId id, Transform place)
        {
            var fig = characters.First(template => template.CharId == id).Object
                .Copy(at: place.Position, turned: place.Rotation, isActive: true).Get<WR_Tottle>()!;
            AddTimeoutHandlers(fig);
            return fig;
        }
    }

    void GoDoctor()
    {
        // A call from the last visit is still on: the next one follows it.
        if (CurrentParentAndKidPair is not null) return;
        CurrentParentAndKidPair = kidAndParentPairs[0];
        doctor.AppearAt(doctorRespawnPoint.Position);
        doctor.GoToCallingPosition(CurrentParentAndKidPair.Kid, doctorStandingPoint, () =>
        {
            PlayAudio(AudioId.DoctorCalling);
            HasDoctorCalled = true;
            WavesToDoctor(kidsInScene.Where(static kid => kid.AttachPoint is not WR_SlideBottomAttachPoint));
            WavesToDoctor(adultsInScene);
        });
        After(ref callRoutine, 12, DoctorParentAndKidLeave);
    }

    void WavesToDoctor(IEnumerable<WR_Tottle> figures)
    {
        foreach (var fig in figures.OrderBy(static _ => Chance.Share).Take(Chance.Between(1, 3))) fig.WaveAt(doctor.HeadTransform);
    }

    void CleanFamilyFromScene()
    {
        var family = CurrentParentAndKidPair!;
        if (++family.NumFamilyOutScene < 2) return;
        kidAndParentPairs.Remove(family);
        family.Kid.Object.Destroy();
        family.Parent.Object.Destroy();
        CurrentParentAndKidPair = null;
        if (IsActiveScene) After(ref doctorEnteringCoroutine, 30, GoDoctor);
        Run(Utils.DoNextFrame(RespawnKidAndAdult));
    }

    void CheckForAvailableStool()
    {
        stoolCheck = null;
        if (!IsActiveScene) return;
        foreach (var stool in ParentsWaitingManager.StoolAttachPoints)
            if (stool.IsAvailable) StoolAvailableWarning(stool);
    }

    void HandleSpeechBubbleTap()
    {
        Answer(AudioId.CloudTap);
        DoctorParentAndKidLeave();
    }

    void HandleOnRadioTurnOn()
    {
        ResetTimeout();
        foreach (var kid in kidsInScene) kid.DiscoDance();
        foreach (var parent in adultsInScene) parent.TryWakingUp();
    }

    void HandleOnRadioTurnOff()
    {
        ResetTimeout();
        discoLight.ResetColor();
        foreach (var kid in kidsInScene) kid.BackFromDisco(willLeaveScene: false);
        foreach (var parent in adultsInScene)
        {
            parent.FallAsleep();
            // It may have been too busy with the disco to look for a place.
            parent.TryPlayAfterTime();
        }
    }

    public static class AudioId
    {
        public const string RockingHorseLeft = "waitingroom_rockinghorse_left", RockingHorseRight = "waitingroom_rockinghorse_right",
            KidDoink = "character_collide_doink", Slide = "waitingroom_slide", KidWee = "vo_character_weee",
            DoctorCalling = "waitingroom_doctor_calling", CloudTap = "cloud_tap", Prompt = "default_prompt",
            BrickClick = "brick_click", BrickUnclick = "brick_unclick", DogBark = "hearingtest_dog";
    }
}
