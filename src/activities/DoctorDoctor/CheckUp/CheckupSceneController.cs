namespace Mobbi.DoctorDoctor;

/// <summary>A family comes in, the child picks three checks on the clipboard, and a teddy sees the patient off.</summary>
sealed class CheckupSceneController : RoomController<CheckupSceneController>
{
    /// <summary>How far panels bow to the left on their way, and how long that takes.⧉2</summary>
    public const float SwayArc = -640;
    public const float SwaySeconds = .65f;

    const int maxClipbordOptions = 3;
    const float minAspect = 1.33f;
    const float maxAspect = 2.22f;
    const float minOffset = 0;
    const float maxOffset = 440;

    public ConfettiCelebration confettiCelebration = null!;
    public BaseProp teddyBear = null!;
    public Transform screenLeftPosition = null!;
    public Transform screenRightPosition = null!;
    public Transform patientWaitingPoint = null!;
    public AttachPoint stoolAttachPoint = null!;
    public CheckupClipboard checkupClipboard = null!;
    public readonly List<CheckupTottle> checkupTottles = [];
    public readonly List<CheckupParent> checkupParents = [];
    public readonly List<CheckupOption> options = [];

    CheckupParent activeCheckupParent = null!;
    bool hasPatientArrived;

    /// <summary>The controller, for the pieces of its room, which never outlive it.</summary>
    public static CheckupSceneController Room => Instance!;

    public CheckupOption? ActiveCheckupOption { get; private set; }
    public CheckupTottle? ActiveCheckupTottle { get; private set; }
    public bool IsCelebrating { get; private set; }

    /// <summary>The child is on the way elsewhere, or there.</summary>
    public bool HasLeft => SceneChangeObservable.CurrentValue == SceneChangeState.Out;

    bool isOptionActive => options.Exists(static option => option.IsActive);
    List<CheckupOption> completedOptions => options.FindAll(static option => option.IsComplete);

    public void Cheer() => ActiveCheckupTottle?.WhenIdle(ActiveCheckupTottle.Cheer);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confettiCelebration.SetConfettiPosition();
        OffscreenMarker.PlaceLeft(screenLeftPosition, beyond: 1.5f, patientWaitingPoint.Position);
        OffscreenMarker.PlaceRight(screenRightPosition, beyond: 1.5f, patientWaitingPoint.Position);
        if (IsCelebrating) return;
        if (ActiveCheckupTottle is null) NewPatient();
        if (!hasPatientArrived) return;
        foreach (var option in completedOptions) option.EnableTick();
        checkupClipboard.RevealClipboard();
        IncrementCompletedOptions();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sound.Stop("sfx_dd_checkup_pen_scribbling");
        checkupClipboard.HideClipboard(.2f, 0);
        HideOptions();
    }

    public override void HandleTimeOut()
    {
        PlayAudio(AudioID.DefaultPrompt);
        if (ActiveCheckupOption is { IsActive: true } active) active.HandleTimeout();
        else if (checkupClipboard.IsActive)
            foreach (var option in options)
                if (option is { IsClipboardActive: true, IsComplete: false }) option.WobbleOptionIcons();
    }

    public void RevealNewClipboardOptions()
    {
        hasPatientArrived = true;
        foreach (var option in options) option.ResetOption();
        checkupClipboard.RevealClipboard();
    }

    public void SetSelectedOption(CheckupOption option)
    {
        if (isOptionActive || IsCelebrating || option.IsComplete || !IsActiveScene) return;
        PlayAudio(AudioID.ClipboardSelection);
        ActiveCheckupOption = option;
        checkupClipboard.HideClipboard(SwaySeconds, SwayArc);
        option.RevealOption();
        ActiveCheckupTottle?.Excited();
    }

    /// <summary>Only the options know whether they are complete, so no count can fall behind when the child leaves.</summary>
    public void IncrementCompletedOptions()
    {
        if (!IsCelebrating && completedOptions.Count >= maxClipbordOptions) Run(Celebration());
    }

    public void OptionCompleted(CheckupOption finished)
    {
        Cheer();
        After(1.8f, () =>
        {
            finished.HideOption(SwaySeconds, SwayArc);
            BringBackClipboard();
        });
    }

    public void BringBackClipboard()
    {
        if (!IsCelebrating && !isOptionActive) checkupClipboard.RevealClipboard();
    }

    /// <summary>A check that was not finished begins anew.</summary>
    protected override void Prepare()
    {
        foreach (var option in options)
            if (!option.IsComplete) option.ResetOption();
    }

    protected override void OnStarted()
    {
        PlacePanels();
        Screen.Resized += PlacePanels;
        checkupClipboard.HandleReset();
        foreach (var option in options) option.ResetOption();
        SetRandomClipboardOptions();
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= PlacePanels;
        base.OnDestroyed();
    }

    // A wide picture has more room for them beside the patient.
    void PlacePanels()
    {
        float aspect = Math.Clamp((float)Screen.Width / Screen.Height, minAspect, maxAspect);
        Vector2 offset = new(Utils.RemapValue(aspect, minAspect, maxAspect, minOffset, maxOffset), 0);
        checkupClipboard.UpdateTransitionPositions(offset);
        foreach (var option in options) option.UpdateTransitionPositions(offset);
    }

    /// <summary>The checks that the last patient has not had, and one that it has.</summary>
    void SetRandomClipboardOptions()
    {
        var done = completedOptions;
        var next = options.FindAll(static option => !option.IsComplete);
        Chance.Shuffle(next);
        if (done.Count > 0) next.Add(Chance.Pick(done));
        foreach (var option in options) option.IsClipboardActive = next.IndexOf(option) is >= 0 and < maxClipbordOptions;
    }

    void HideOptions() => options.ForEach(static option => option.HideOption(.2f, 0));

    void NewPatient()
    {
        hasPatientArrived = false;
        IsCelebrating = false;
        var pair = ActiveCheckupTottle is null ? DDPatientSelector.GetParentAndChild() : DDPatientSelector.GetNext();
        if (pair.Child == ActiveCheckupTottle?.CharacterID) pair = DDPatientSelector.GetNext();
        ResetTimeout();
        ActiveCheckupTottle = checkupTottles.First(child => child.CharacterID == pair.Child);
        activeCheckupParent = checkupParents.First(parent => parent.CharacterID == pair.Parent);
        ActiveCheckupTottle.AppearAt(screenLeftPosition.Position);
        activeCheckupParent.AppearAt(screenLeftPosition.Position.Add(z: .5f));
        ActiveCheckupTottle.EnterScene();
        activeCheckupParent.EnterScene(stoolAttachPoint);
    }

    IEnumerator<Wait> Celebration()
    {
        IsCelebrating = true;
        CancelTimeout();
        PlayAudio(AudioID.KidCheer);
        HideOptions();
        checkupClipboard.RevealClipboard();
        yield return Wait.Seconds(1.2f);
        checkupClipboard.RevealSignature();
        yield return Wait.Seconds(1.6f);
        After(.15f, () => PlayAudio(AudioID.FireworksLong));
        checkupClipboard.HideClipboard(.45f, 0);
        confettiCelebration.PlayAllConfetti(3.5f);
        ActiveCheckupTottle!.SetTappable(false);
        Cheer();
        Run(SpawnTeddyBearCoroutine(ActiveCheckupTottle, activeCheckupParent));
        yield return Wait.Seconds(1.2f);
        SetRandomClipboardOptions();
        checkupClipboard.HandleReset();
        ActiveCheckupOption = null;
        foreach (var option in options)
        {
            option.IsComplete = false;
            option.DisableTick();
        }
    }

    IEnumerator<Wait> SpawnTeddyBearCoroutine(CheckupTottle child, CheckupParent parent)
    {
        yield return Wait.Until(() => child.IsIdle);
        var previous = child.Transform.Position.Add(z: -.75f);
        var from = previous.Add(y: 5);
        var to = previous with { Y = child.teddyBearHoldPoint.Transform.Position.Y };
        var bear = teddyBear.Object.Copy(at: from, rotation: Angle.Euler(new Vector3(28.5f, 4.2f, -18.8f)), isActive: true)
            .Require<BaseProp>();
        bear.IsTouchable = false;
        child.CatchState();
        yield return Over(.6f, t => bear.Transform.Position = Blend.Lerp(from, to, t));
        child.CatchTeddyBear(bear);
        child.WhenIdle(() =>
        {
            child.ExitScene(screenRightPosition);
            parent.ExitScene();
        });
        yield return Wait.Seconds(2.5f);
        NewPatient();
    }

    public static class AudioID
    {
        public const string BricksDrop = "checkup_bricks_drop";
        public const string Progress = "checkup_progress";
        public const string KidCheer = "kids_cheer";
        public const string KidCheerSmall = "checkup_mini_success";
        public const string FireworksLong = "fireworks_long";
        public const string Raspberry = "checkup_raspberry";
        public const string MeasuringStickAdjust = "checkup_ruler_adjustment";
        public const string MeasuringStickLand = "character_collide_doink";
        public const string BloodPressurePump = "checkup_blood_pressure_pump";
        public const string ClipboardAppear = "checkup_clipboard_appear";
        public const string ClipboardSelection = "checkup_clipboard_click";
        public const string ClipboardTick = "checkup_clipboard_tick";
        public const string UIAppear = "checkup_ui_appear";
        public const string UIDisappear = "checkup_ui_disappear";
        public const string ScribblingStart = "checkup_pen_scribbling_start";
        public const string ScribblingStop = "checkup_pen_scribbling_stop";
        public const string DefaultPrompt = "default_prompt";
        public const string DefaultAppear = "item_transition";
        public const string HandwashingUI = "checkup_handwash_ui";
        public const string HandwashingSoapUI = "checkup_handwash_ui_soap";
        public const string HandwashingWipeUI = "checkup_handwash_ui_towel";
        public const string HandwashingWipeRub = "checkup_handwash_towel_rub";
        public const string HandwashingWashingLoopStart = "checkup_hand_washing_loop_start";
        public const string HandwashingWashingLoopStop = "checkup_hand_washing_loop_stop";
    }
}
