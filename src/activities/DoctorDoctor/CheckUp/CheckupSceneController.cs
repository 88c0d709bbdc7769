namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the check-up scene. A patient and a parent enter, the player completes three medical checks from the clipboard, and the
/// patient leaves with a teddy bear.
/// </summary>
sealed class CheckupSceneController : RoomController<CheckupSceneController>
{
    /// <summary>
    /// Horizontal offset of a panel from the straight line between its hidden and its shown position, halfway through the transition, in
    /// canvas units.
    /// </summary>
    public const float SwayArc = -640;

    /// <summary>Time that a panel takes to slide in or out, in seconds.</summary>
    public const float SwaySeconds = .65f;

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

    readonly CheckupFamily family;
    readonly ClipboardOptions clipboardOptions;

    public CheckupSceneController()
    {
        family = new(this);
        clipboardOptions = new(options);
    }

    /// <summary>The check-up scene's controller. Use only from objects of this scene, which never outlive it.</summary>
    public static CheckupSceneController Room => Instance!;

    /// <summary>Most recently selected medical check, or null.</summary>
    public CheckupOption? ActiveCheckupOption { get; private set; }

    /// <summary>Current patient, or null before the first one enters.</summary>
    public CheckupTottle? ActiveCheckupTottle => family.Child;

    public bool IsCelebrating { get; private set; }

    /// <summary>Whether the player has left the check-up scene, or is leaving it.</summary>
    public bool HasLeft => SceneChangeObservable.CurrentValue == SceneChangeState.Out;

    bool isOptionActive => options.Exists(static option => option.IsActive);

    /// <summary>Makes the patient cheer as soon as it is idle.</summary>
    public void Cheer() => ActiveCheckupTottle?.WhenIdle(ActiveCheckupTottle.Cheer);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        confettiCelebration.SetConfettiPosition();
        OffscreenMarker.PlaceLeft(screenLeftPosition, distanceBeyond: 1.5f, patientWaitingPoint.Position);
        OffscreenMarker.PlaceRight(screenRightPosition, distanceBeyond: 1.5f, patientWaitingPoint.Position);
        if (IsCelebrating) return;
        if (ActiveCheckupTottle is null) NewPatient();
        if (!family.HasArrived) return;
        foreach (var option in clipboardOptions.completedOptions) option.EnableTick();
        checkupClipboard.RevealClipboard();
        CelebrateIfComplete();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sound.Stop("sfx_dd_checkup_pen_scribbling");
        checkupClipboard.HideClipboard(duration: .2f, transitionMultiplier: 0);
        HideOptions();
    }

    public override void HandleTimeOut()
    {
        PlayAudio(AudioID.DefaultPrompt);
        if (ActiveCheckupOption is { IsActive: true } activeOption)
        {
            activeOption.HandleTimeout();
            return;
        }
        if (!checkupClipboard.IsActive) return;
        foreach (var option in options)
            if (option is { IsClipboardActive: true, IsComplete: false }) option.WobbleOptionIcons();
    }

    /// <summary>Resets all medical checks and shows the clipboard. Called when a new patient has arrived.</summary>
    public void RevealNewClipboardOptions()
    {
        family.HasArrived = true;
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

    /// <inheritdoc cref="CelebrateIfComplete"/>
    public void IncrementCompletedOptions() => CelebrateIfComplete();

    /// <summary>Starts the celebration if all medical checks on the clipboard are complete.</summary>
    internal void CelebrateIfComplete()
    {
        if (!IsCelebrating && clipboardOptions.AreAllComplete) RunCoroutine(Celebration());
    }

    /// <summary>Makes the patient cheer, and then closes the completed medical check and shows the clipboard again.</summary>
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
        if (IsCelebrating || isOptionActive) return;
        // A drag that the end of the medical check has interrupted may have stopped the timer.
        ResetTimeout();
        checkupClipboard.RevealClipboard();
    }

    /// <summary>Resets the unfinished medical checks. Called when the player enters the scene.</summary>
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
        clipboardOptions.SetRandomClipboardOptions();
        base.OnStarted();
    }

    protected override void OnDestroyed()
    {
        Screen.Resized -= PlacePanels;
        base.OnDestroyed();
    }

    void PlacePanels()
    {
        var offset = PanelOffset.ForCurrentScreen();
        checkupClipboard.UpdateTransitionPositions(offset);
        foreach (var option in options) option.UpdateTransitionPositions(offset);
    }

    void HideOptions() => options.ForEach(static option => option.HideOption(duration: .2f, transitionMultiplier: 0));

    void NewPatient()
    {
        IsCelebrating = false;
        ResetTimeout();
        family.Enter();
    }

    IEnumerator<Wait> Celebration()
    {
        const float SignatureDelay = 1.2f;
        const float ReadingSeconds = 1.6f;
        const float HidingSeconds = 1.2f;
        IsCelebrating = true;
        CancelTimeout();
        PlayAudio(AudioID.KidCheer);
        HideOptions();
        checkupClipboard.RevealClipboard();
        yield return Wait.Seconds(SignatureDelay);
        checkupClipboard.RevealSignature();
        yield return Wait.Seconds(ReadingSeconds);
        After(.15f, () => PlayAudio(AudioID.FireworksLong));
        checkupClipboard.HideClipboard(duration: .45f, transitionMultiplier: 0);
        confettiCelebration.PlayAllConfetti(3.5f);
        ActiveCheckupTottle!.SetTappable(false);
        Cheer();
        RunCoroutine(SpawnTeddyBearCoroutine());
        yield return Wait.Seconds(HidingSeconds);
        ResetOptions();
    }

    // Chooses the medical checks for the next patient, and marks all checks as not done.
    void ResetOptions()
    {
        clipboardOptions.SetRandomClipboardOptions();
        checkupClipboard.HandleReset();
        ActiveCheckupOption = null;
        clipboardOptions.ClearTicks();
    }

    // Gives the patient a teddy bear, sends the family home, and calls the next family.
    IEnumerator<Wait> SpawnTeddyBearCoroutine()
    {
        yield return Wait.For(family.SendHome());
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
