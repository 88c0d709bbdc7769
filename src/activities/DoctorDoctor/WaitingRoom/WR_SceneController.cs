namespace Mobbi.DoctorDoctor;

/// <summary>Controller of the waiting room. Three families wait, play and dance until the doctor calls them in one by one.</summary>
sealed class WR_SceneController : WaitingRoomController<WR_SceneController, WR_Tottle>
{
    public WR_NDRadio radio = null!;
    public RockingRide rockingHorse = null!;

    /// <summary>Book that the player can give to a parent.</summary>
    public BaseProp bookBrickProp = null!;

    public DiscoLight discoLight = null!;
    public DiscoBall discoBall = null!;

    /// <summary>The waiting room's controller. Use only from objects of this scene, which never outlive it.</summary>
    public static WR_SceneController Room => Instance!;

    public bool IsRadioPlaying => radio.IsPlaying;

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
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (radio.IsPlaying) radio.ToggleRadio(false);
        radio.MainSceneAudioLoop(false);
    }

    public override void HandleTimeOut()
    {
        float random = GameRandom.NextValue;
        if (random < .3f && Slide.HasKidWaitingToSlide) Slide.HandleTimeout();
        else if (random < .6f) radio.Timeout();
        else rockingHorse.AnimateForward();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        discoBall.OnColorChange += discoLight.FlashColor;
        discoBall.OnTap += endsDance =>
        {
            ResetTimeout();
            if (endsDance) radio.ToggleRadio(false);
        };
        radio.OnTurnOn += HandleOnRadioTurnOn;
        radio.OnTurnOff += HandleOnRadioTurnOff;
        foreach (var point in Places.StoolAttachPoints.Concat(Playroom.GetAllNonDraggablePropsAttachPoints()))
        {
            point.OnItemAttached += (_, _) => PlayAudio(AudioId.BrickClick);
            point.OnItemDetached += (_, _) => PlayAudio(AudioId.BrickUnclick);
        }
    }

    protected override (WR_Tottle, WR_Tottle) GetNextFamily()
    {
        var (carerId, patientId) = DDPatientSelector.GetParentChildPairSequentially();
        return (characters.First(figure => figure.CharId == carerId), characters.First(figure => figure.CharId == patientId));
    }

    protected override void HandleArrival(Family<WR_Tottle> family)
    {
        var (carer, patient) = family;
        carer.AddAttachPoints(Places.StoolAttachPoints);
        bookBrickProp.AddAttachPoint(carer.BookHoldPoint);
        Places.HandleSitOrStanding(carer);
        patient.AddAttachPoints([.. Playroom.GetAllNonDraggablePropsAttachPoints(), .. Places.StoolAttachPoints]);
        Playroom.PlayWithNextPropAvailableOrStandInPosition(patient);
    }

    protected override Texture? GetFamilyPicture(Family<WR_Tottle> family) => family.Patient.KidPicture;

    protected override void HandleFamilyCalled(Family<WR_Tottle> family)
    {
        PlayAudio(AudioId.DoctorCalling);
        WaveToDoctor(Patients.Where(patient => patient.AttachPoint != Slide.bottomAttachpoint));
        WaveToDoctor(Carers);
    }

    protected override void HandleLeaving(Family<WR_Tottle> family)
    {
        DDPatientSelector.SetParentAndChild(family.Carer.CharId, family.Patient.CharId);
        family.Carer.ReleaseBook(bookBrickProp);
        if (radio.IsPlaying) After(1, () => radio.ToggleRadio(false));
    }

    protected override void HandleSpeechBubbleTap()
    {
        PlayAudio(AudioId.CloudTap);
        base.HandleSpeechBubbleTap();
    }

    void HandleOnRadioTurnOn()
    {
        ResetTimeout();
        foreach (var patient in Patients) patient.DiscoDance();
        foreach (var carer in Carers) carer.TryWakingUp();
    }

    void HandleOnRadioTurnOff()
    {
        ResetTimeout();
        discoLight.ResetColor();
        foreach (var patient in Patients) patient.BackFromDisco();
        foreach (var carer in Carers)
        {
            carer.FallAsleep();
            // The carer may have skipped its search for a seat during the disco.
            carer.TryPlayAfterTime();
        }
    }

    public static class AudioId
    {
        public const string RockingHorseLeft = "waitingroom_rockinghorse_left";
        public const string RockingHorseRight = "waitingroom_rockinghorse_right";
        public const string KidDoink = "character_collide_doink";
        public const string Slide = "waitingroom_slide";
        public const string KidWee = "vo_character_weee";
        public const string DoctorCalling = "waitingroom_doctor_calling";
        public const string CloudTap = "cloud_tap";
        public const string Prompt = "default_prompt";
        public const string BrickClick = "brick_click";
        public const string BrickUnclick = "brick_unclick";
        public const string DogBark = "hearingtest_dog";
    }
}
