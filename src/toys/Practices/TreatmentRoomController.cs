using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for the controllers of treatment games. Patients slide in one after another, each with an ailment that the player cures with
/// a treatment from the medicine case.
/// </summary>
/// <example section="Washing and doctor" seen="DoctorDoctor/TreatIt">Derive from it, with `AbstractPatient` and `Treatment`</example>
public abstract class TreatmentRoomController<TRoom, TPatient> : RoomController<TRoom>, ITreatmentRoom
    where TRoom : TreatmentRoomController<TRoom, TPatient>
    where TPatient : AbstractPatient
{
    /// <summary>Time for a treatment to fly back to the medicine case, in seconds.</summary>
    const float ReturnSeconds = .5f;

    /// <summary>Delay between the cure of the last injury and the reward, in seconds.</summary>
    const float RecoverySeconds = 1.4f;

    public UiRect patientRect = null!;
    public readonly List<TPatient> patients = [];
    public readonly List<Treatment> treatments = [];

    /// <summary>Plaster in the medicine case. Also stands in for a plaster that the player peels off the patient and drags.</summary>
    public Treatment treatmentPlaster = null!;

    public TreatmentReward reward = null!;
    public UiButton hooverButton = null!;
    public TapCatcher tapCatcher = null!;

    readonly IconWobble iconWobble;
    PatientSlide? slide;
    Treatment? tappedTreatment;
    Coroutine? recovery;

    protected TreatmentRoomController() => iconWobble = new(this);

    public UiRect TippingPoint { get; set; } = null!;
    public TPatient CurrentPatient { get; private set; } = null!;
    public Treatment? ActiveTreatment { get; private set; }

    /// <summary>Whether the current patient has arrived and still needs treatment.</summary>
    public bool IsTreating => slide is { HasEnded: true } && !IsRecovering;

    // Whether the current patient has been cured, and is recovering or waiting for the reward. False if the recovery was interrupted
    // because the player left.
    bool IsRecovering => recovery is { IsRunning: true } or { IsDone: true };

    protected virtual string PromptSound => "default_prompt";

    public override void ResetTimeout()
    {
        StopSignal();
        base.ResetTimeout();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        ResetScene(isFirst: true);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        slide?.Stop();
        recovery?.Stop();
        reward.StopCoroutines();
        PutTreatmentsAway();
    }

    public override void HandleTimeOut()
    {
        PlayAudio(PromptSound);
        StopSignal();
        iconWobble.Start(GetPromptIcons());
    }

    Component[] GetPromptIcons() =>
        reward.IsRunning ? [reward.celebrationStar] : [.. treatments.Select(static treatment => treatment.Transform.Parent!)];

    public void HandleCelebration() => hooverButton.IsInteractable = false;

    public void HandleTreat() => CurrentPatient.patientAnimation.Tickle();

    public void Outro()
    {
        PutTreatmentsAway();
        slide!.SlideOut();
    }

    public void ResetScene(bool isFirst)
    {
        hooverButton.IsInteractable = false;
        recovery?.Stop();
        recovery = null;
        PutTreatmentsAway();
        reward.Clear();
        ResetTimeout();
        SetupPatient(isFirst);
    }

    protected override void Prepare()
    {
        reward.Clear();
        hooverButton.IsInteractable = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        reward.Room = this;
        foreach (var patient in patients) patient.patientAnimation.Room = this;
        // The first patient must exist before the player arrives, because a second finger can reach the medicine case while the scene is
        // still scrolling into view.
        CurrentPatient = patients[0];
        CurrentPatient.Init();
        slide = new(this, patientRect);
        hooverButton.Clicked += Hoover;
        tapCatcher.Add<IdleTimerExempt>();
        tapCatcher.OnTouchOrLenientTap += HandleOffTreatmentTap;
        foreach (var treatment in treatments) Connect(treatment);
    }

    void Connect(Treatment treatment)
    {
        treatment.Room = this;
        treatment.OnTap += _ => HandleTreatmentTap(treatment);
        treatment.OnDragBegin += (_, _) => HandleTreatmentDragBegin(treatment);
        treatment.OnDragEnd += (_, _) => HandleTreatmentDragEnd(treatment);
    }

    protected abstract TPatient TakeNextPatient(bool isFirst);
    protected abstract Ailment PickAilment();

    /// <summary>Called when a patient starts to slide onto the screen.</summary>
    protected abstract void HandlePatientComing();

    /// <summary>Called when a patient has stopped in the middle of the screen.</summary>
    protected abstract void HandlePatientArrived();

    protected abstract void HandleHealed();

    /// <summary>Called when the player has tapped the vacuum cleaner, before it removes all dressings from the patient.</summary>
    protected abstract void HandleHoover();

    /// <summary>Called when the player has picked up a treatment.</summary>
    /// <param name="isDragged">True if the player drags the treatment, false if the player has selected it with a tap.</param>
    protected abstract void HandlePickedUp(Treatment treatment, bool isDragged);

    /// <summary>Called when the player puts down a treatment. Stop the treatment's looping sounds here.</summary>
    protected abstract void HandlePutDown(Treatment treatment);

    /// <summary>Called when a treatment has been applied to the patient.</summary>
    protected abstract void HandleApplied(Treatment treatment);

    /// <summary>Called at regular intervals while the player holds a treatment over the patient.</summary>
    /// <param name="hasLanded">Whether the treatment has just been applied to the patient.</param>
    protected abstract void HandleHeld(Treatment treatment, bool hasLanded);

    /// <summary>
    /// Returns the interval for applying a treatment repeatedly while the player holds it over the patient, in seconds. Null to apply it
    /// only when the player releases it.
    /// </summary>
    protected virtual float? GetApplyInterval(Treatment treatment, bool isDragged) => treatment.Id switch
    {
        Ailment.Eyes => .2f,
        Ailment.Nausea when isDragged => .2f,
        Ailment.Spots when isDragged => .4f,
        _ => null,
    };

    /// <summary>Returns whether the vacuum cleaner can remove the treatment from the patient.</summary>
    protected virtual bool IsRemovable(Treatment treatment) => treatment.Id is Ailment.Scrapes or Ailment.Breaks;

    /// <summary>Applies a treatment that was selected with a tap. Called when the player then taps the patient.</summary>
    protected virtual void ApplyTapped(Treatment treatment)
    {
        // Eye drops are applied at regular intervals while the player holds them.
        if (treatment.Id == Ailment.Eyes) return;
        bool isApplied = Apply(treatment);
        if (!isApplied && treatment.Id == Ailment.Spots) PutDownTapped();
    }

    /// <summary>
    /// Applies a treatment to the patient, and replaces it with a new one in the medicine case. If it misses all of the patient's slots, it
    /// flies back to the case instead.
    /// </summary>
    /// <returns>Whether the treatment was applied.</returns>
    protected bool Apply(Treatment treatment)
    {
        if (!CurrentPatient.TreatWith(treatment))
        {
            treatment.ReturnTreatment(ReturnSeconds);
            return false;
        }
        treatment.NewTreatment();
        if (IsRemovable(treatment) && !reward.IsAwardingTreat) hooverButton.IsInteractable = true;
        HandleApplied(treatment);
        return true;
    }

    /// <summary>Plays a sound. Has no effect if <paramref name="sound"/> is null.</summary>
    protected void PlayIfAny(string? sound)
    {
        if (sound is not null) PlayAudio(sound);
    }

    protected void PutDownTapped()
    {
        tappedTreatment = null;
        SetActiveTreatment(null);
    }

    void SetupPatient(bool isFirst)
    {
        var next = TakeNextPatient(isFirst);
        foreach (var patient in patients) patient.SetShown(patient == next);
        CurrentPatient = next;
        CurrentPatient.Init();
        CurrentPatient.SetAilment(PickAilment());
        slide!.SlideIn(CurrentPatient, HandlePatientComing, HandlePatientArrived);
    }

    void StopSignal()
    {
        iconWobble.Stop();
        foreach (var treatment in treatments) treatment.Transform.Parent!.SetTilt(0);
    }

    void PutTreatmentsAway()
    {
        foreach (var treatment in treatments) treatment.CancelDrag();
        PutDownTapped();
        foreach (var treatment in treatments) treatment.SetTransitionAwayState();
    }

    /// <summary>
    /// Selects a treatment, or no treatment if the argument is null. Puts down the previous treatment, unless another finger is dragging
    /// it.
    /// </summary>
    void SetActiveTreatment(Treatment? treatment)
    {
        if (ActiveTreatment is { } previous && (previous == treatment || !previous.IsDragging)) PutDown(previous);
        ActiveTreatment = treatment;
        foreach (var other in treatments)
        {
            if (treatment is null) other.SetActive();
            else if (other != treatment) other.SetInactive();
        }
    }

    /// <summary>Stops applying a treatment, and stops its sounds.</summary>
    void PutDown(Treatment treatment)
    {
        treatment.Applying?.Stop();
        HandlePutDown(treatment);
    }

    void PickUp(Treatment treatment, bool isDragged)
    {
        SetActiveTreatment(treatment);
        CurrentPatient.patientAnimation.CalmDown();
        if (treatment.Id == Ailment.Nausea) PrepareMedicine(treatment);
        HandlePickedUp(treatment, isDragged);
        if (GetApplyInterval(treatment, isDragged) is { } seconds) treatment.Applying = RunCoroutine(KeepApplying(treatment, seconds));
    }

    void PrepareMedicine(Treatment medicine)
    {
        if (CurrentPatient.AilmentId == Ailment.Nausea) CurrentPatient.PrepareForMedicine();
        medicine.SetRandomVariety();
    }

    IEnumerator<Wait> KeepApplying(Treatment treatment, float seconds)
    {
        while (true)
        {
            bool hasLanded = CurrentPatient.TreatWith(treatment);
            HandleHeld(treatment, hasLanded);
            yield return Wait.Seconds(seconds);
        }
    }

    void HandleTreatmentTap(Treatment treatment)
    {
        ResetTimeout();
        tappedTreatment = treatment;
        PickUp(treatment, isDragged: false);
    }

    void HandleTreatmentDragBegin(Treatment treatment)
    {
        CancelTimeout();
        PickUp(treatment, isDragged: true);
    }

    void HandleTreatmentDragEnd(Treatment treatment)
    {
        ResetTimeout();
        tapCatcher.CancelDrag();
        if (treatment.CanPour) treatment.ReturnTreatment(ReturnSeconds);
        else Apply(treatment);
        CheckForHealed();
        // Another finger may hold another treatment, which is then the active one.
        if (treatment == ActiveTreatment) SetActiveTreatment(null);
        else PutDown(treatment);
    }

    void HandleOffTreatmentTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap when tappedTreatment is not null && tappedTreatment == ActiveTreatment:
                MoveAndApply(tappedTreatment, pointer!.Position);
                break;
            case MobbiTouchInputType.Tap:
                CurrentPatient.patientAnimation.Tickle();
                break;
            case MobbiTouchInputType.DragBegin when !treatmentPlaster.IsDragging:
                PeelPlaster(pointer!);
                break;
        }
    }

    void MoveAndApply(Treatment treatment, Vector2 screenPosition)
    {
        ResetTimeout();
        treatment.MoveToScreenPosition(screenPosition);
        ApplyTapped(treatment);
        CheckForHealed();
    }

    void PeelPlaster(PointerEvent pointer)
    {
        treatmentPlaster.MoveToScreenPosition(pointer.Position);
        if (CurrentPatient.PickUpPlaster(treatmentPlaster.GetCanvasPosition())?.Texture is { } texture)
        {
            treatmentPlaster.SetDraggingTreatmentSprite(texture);
            treatmentPlaster.TransferDrag(pointer);
        }
        else treatmentPlaster.ResetTreatmentLocation();
    }

    void CheckForHealed()
    {
        if (!IsRecovering && CurrentPatient.IsCured) recovery = After(RecoverySeconds, FinishTreatment);
    }

    void FinishTreatment()
    {
        CurrentPatient.Smile();
        reward.AwardStar();
        HandleHealed();
    }

    void Hoover()
    {
        ResetTimeout();
        HandleHoover();
        CurrentPatient.RemoveDressings();
        hooverButton.IsInteractable = false;
    }
}
