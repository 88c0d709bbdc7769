namespace Mobbi.DoctorDoctor;

/// <summary>One child after another slides in with something wrong, and the child finds the cure in the case.</summary>
sealed class TreatItSceneController : RoomController<TreatItSceneController>
{
    static readonly Vector2 patientIntroPosition = new(-1800, 0), patientOutroPosition = new(1200, 0);

    public UiRect patient = null!, tippingPoint = null!;
    public readonly List<Patient> patients = [];
    public readonly List<Treatment> treatments = [];
    public Treatment treatmentPlaster = null!;
    public TreatItReward reward = null!;
    public UiButton hoover = null!;
    public TapCatcher tapCatcher = null!;

    Treatment? tapped;
    Routine? slide, wobble, application, healing;
    bool healed;

    /// <summary>The controller, for the pieces of its room, which never outlive it.</summary>
    public static TreatItSceneController Room => Instance!;

    public Patient Ailed { get; private set; } = null!;
    public Treatment? ActiveTreatment { get; private set; }

    /// <summary>The patient stands still, and is not cured yet.</summary>
    public bool IsTreating => slide is { IsRunning: false } && healing is not { IsRunning: true } && !healed;

    public override void ResetTimeout()
    {
        StopSignal();
        base.ResetTimeout();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        ResetScene(first: true);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Timed.Stop(slide, healing);
        reward.StopRoutines();
        PutTreatmentsAway();
    }

    public override void HandleTimeOut()
    {
        PlayAudio(AudioId.sfxDefaultPrompt);
        StopSignal();
        Component[] icons = reward.IsUnderWay ? [reward.celebrationStar] : [.. treatments.Select(static item => item.Transform.Parent!)];
        float time = 0;
        Over(ref wobble, .95f, share =>
        {
            for (int i = 0; i < icons.Length; i++, time += Time.Delta) icons[i].Tilt((1 - share) * MathF.Sin((i % 2 == 0 ? 2 : -2) * time) * 45);
        });
    }

    public void Outro()
    {
        PutTreatmentsAway();
        Restart(ref slide, patient.Sway(patientOutroPosition, default, .3f));
    }

    public void ResetScene(bool first)
    {
        healed = hoover.IsInteractable = false;
        healing?.Stop();
        PutTreatmentsAway();
        reward.Clear();
        ResetTimeout();
        SetupPatient(first);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // A second finger can reach the case while the first one draws this page into sight, and nobody has come in yet.
        Ailed = patients[0];
        Ailed.Init();
        patient.AnchoredPosition = patientOutroPosition;
        hoover.Clicked += Hoover;
        tapCatcher.OnTouch += HandleOffTreatmentTap;
        foreach (var treatment in treatments)
        {
            treatment.OnTap += _ => HandleTreatmentTap(treatment);
            treatment.OnDragBegin += (_, _) => HandleTreatmentDragBegin(treatment);
            treatment.OnDragEnd += (_, _) => HandleTreatmentDragEnd(treatment);
        }
    }

    void SetupPatient(bool first)
    {
        var (_, child) = first ? DDPatientSelector.GetParentAndChild() : DDPatientSelector.GetNext();
        foreach (var figure in patients) figure.SetShown(figure.PatientId == child);
        Ailed = patients.First(figure => figure.PatientId == child);
        Ailed.Init();
        Ailed.SetAilment(Chance.Pick([Ailment.Nausea, Ailment.Spots, Ailment.Scrapes, Ailment.Breaks]));
        PlayAudio(AudioId.sfxTransition);
        patient.AnchoredPosition = patientIntroPosition;
        Restart(ref slide, patient.Sway(default, default, .6f, () =>
        {
            PlayAudio(AudioId.sfxAppearPatient);
            PlayAudio(AudioId.sfxAppearSuitcase);
        }));
    }

    void StopSignal()
    {
        wobble?.Stop();
        foreach (var treatment in treatments) treatment.Transform.Parent!.Tilt(0);
    }

    void PutTreatmentsAway()
    {
        foreach (var treatment in treatments) treatment.CancelDrag();
        SetActiveTreatment(tapped = null);
        foreach (var treatment in treatments) treatment.SetTransitionAwayState();
    }

    /// <summary>Whatever was being applied ends, with its sound.</summary>
    void SetActiveTreatment(Treatment? treatment)
    {
        application?.Stop();
        if (ActiveTreatment?.Id == Ailment.Eyes) Sound.Fire(AudioId.sfxStopEyedropper);
        if (ActiveTreatment?.Id == Ailment.Nausea) Sound.Fire(AudioId.sfxStopMedicine);
        ActiveTreatment = treatment;
        foreach (var other in treatments)
            if (treatment is null) other.SetActive();
            else if (other != treatment) other.SetInactive();
    }

    void Take(Treatment treatment, bool isDragged)
    {
        SetActiveTreatment(treatment);
        Ailed.life.CalmDown();
        if (treatment.Id == Ailment.Nausea)
        {
            if (Ailed.AilmentId == Ailment.Nausea) Ailed.PrepareForMedicine();
            treatment.SetRandomVariety();
        }
        PlayAudio(treatment.Id switch
        {
            Ailment.Eyes => AudioId.sfxSelectEyedropper,
            Ailment.Nausea => isDragged ? AudioId.sfxSelectMedicine : AudioId.sfxSelectCream,
            Ailment.Spots => AudioId.sfxSelectCream,
            Ailment.Scrapes => AudioId.sfxSelectPlasters,
            _ => AudioId.sfxSelectBandages,
        });
        if (treatment.Id == Ailment.Eyes || isDragged && treatment.Id is Ailment.Nausea or Ailment.Spots) application = Run(KeepApplying(treatment));
    }

    IEnumerator<Wait> KeepApplying(Treatment treatment)
    {
        while (true)
        {
            if (treatment.Id == Ailment.Spots) PlayAudio(AudioId.sfxApplyCream);
            Ailed.TreatWith(treatment);
            yield return Wait.Seconds(treatment.Id == Ailment.Spots ? .4f : .2f);
        }
    }

    void HandleTreatmentTap(Treatment treatment)
    {
        ResetTimeout();
        Take(tapped = treatment, isDragged: false);
    }

    void HandleTreatmentDragBegin(Treatment treatment)
    {
        CancelTimeout();
        Take(treatment, isDragged: true);
    }

    void HandleTreatmentDragEnd(Treatment treatment)
    {
        ResetTimeout();
        tapCatcher.CancelDrag();
        if (treatment.isTipper) treatment.ReturnTreatment(.5f);
        else Apply(treatment);
        CheckForHealed();
        SetActiveTreatment(null);
    }

    /// <summary>A hit brings a fresh item, a miss sends it home.</summary>
    bool Apply(Treatment treatment)
    {
        if (!Ailed.TreatWith(treatment))
        {
            treatment.ReturnTreatment(.5f);
            return false;
        }
        treatment.NewTreatment();
        if (treatment.Id is Ailment.Scrapes or Ailment.Breaks && !reward.starLeaving) hoover.IsInteractable = true;
        PlayAudio(treatment.Id switch
        {
            Ailment.Scrapes => AudioId.sfxApplyPlaster,
            Ailment.Breaks => AudioId.sfxApplyBandages,
            Ailment.Spots => AudioId.sfxApplyCream,
            _ => "",
        });
        return true;
    }

    void HandleOffTreatmentTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && tapped is not null && tapped == ActiveTreatment)
        {
            ResetTimeout();
            tapped.SetToPosition(pointer!.Position);
            if (tapped.Id != Ailment.Eyes && !Apply(tapped) && tapped.Id == Ailment.Spots) SetActiveTreatment(tapped = null);
            CheckForHealed();
        }
        else if (type == MobbiTouchInputType.Tap) Ailed.life.Tickle();
        else if (type == MobbiTouchInputType.DragBegin && !treatmentPlaster.IsDragging) PeelPlaster(pointer!);
    }

    void PeelPlaster(PointerEvent pointer)
    {
        treatmentPlaster.SetToPosition(pointer.Position);
        if (Ailed.PickUpPlaster(treatmentPlaster.InSteps())?.Picture is { } picture)
        {
            treatmentPlaster.SetDraggingTreatmentSprite(picture);
            treatmentPlaster.TakeOver(pointer);
        }
        else treatmentPlaster.ResetTreatmentLocation();
    }

    void CheckForHealed()
    {
        if (!healed && Ailed.IsCured && healing is not { IsRunning: true }) healing = After(1.4f, Healed);
    }

    void Healed()
    {
        healed = true;
        Ailed.Smile();
        reward.AwardStar();
        PlayAudio(AudioId.sfxHealedPatient);
    }

    void Hoover()
    {
        Answer(AudioId.sfxHooverStart);
        Ailed.RemoveDressings();
        hoover.IsInteractable = false;
        After(.8f, () => PlayAudio(AudioId.sfxHooverReaction));
    }

    public static class AudioId
    {
        public const string sfxHooverStart = "treatit_vacuum_ontap", sfxHooverReaction = "vo_character_wooo", sfxSelectCream = "treatit_cream_select",
            sfxSelectMedicine = "treatit_medicine_loop_start", sfxSelectPlasters = "treatit_plasters_select",
            sfxSelectEyedropper = "treatit_dropper_loop_start", sfxSelectBandages = "treatit_bandages_select",
            sfxStopEyedropper = "treatit_dropper_loop_stop", sfxStopMedicine = "treatit_medicine_loop_stop", sfxApplyCream = "treatit_cream_apply",
            sfxApplyPlaster = "treatit_plasters_apply", sfxApplyBandages = "treatit_bandages_apply", sfxAppearSuitcase = "treatit_medicine_case",
            sfxAppearPatient = "vo_character_uh_oh", sfxHealedPatient = "treatit_character_relief", sfxAppearStar = "star_appear",
            sfxCelebrate = "checkup_mini_success", sfxDefaultPrompt = "default_prompt", sfxFireworksShort = "fireworks_short_01",
            sfxCheer = "vo_character_triumph_long", sfxTransition = "treatit_treatment_transition";
    }
}
