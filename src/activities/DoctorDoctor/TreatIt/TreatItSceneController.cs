namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the treatment room. The player treats one patient after another with the medicine and bandages in the doctor's case.
/// </summary>
sealed class TreatItSceneController : TreatmentRoomController<TreatItSceneController, Patient>
{
    static readonly Ailment[] ailments = [Ailment.Nausea, Ailment.Spots, Ailment.Scrapes, Ailment.Breaks];

    /// <summary>Sounds of the treatments in the doctor's case, keyed by the ailment that they cure.</summary>
    static readonly Dictionary<Ailment, TreatmentSounds> treatmentSounds = new()
    {
        [Ailment.Eyes] = new() { PickUp = AudioId.sfxSelectEyedropper, PutDown = AudioId.sfxStopEyedropper },
        [Ailment.Nausea] = new()
        {
            Tap = AudioId.sfxSelectCream, Drag = AudioId.sfxSelectMedicine, PutDown = AudioId.sfxStopMedicine,
        },
        [Ailment.Spots] = new() { PickUp = AudioId.sfxSelectCream, Apply = AudioId.sfxApplyCream },
        [Ailment.Scrapes] = new() { PickUp = AudioId.sfxSelectPlasters, Apply = AudioId.sfxApplyPlaster },
        [Ailment.Breaks] = new() { PickUp = AudioId.sfxSelectBandages, Apply = AudioId.sfxApplyBandages },
    };

    /// <summary>The treatment room's controller. Use only from objects of this scene, which never outlive it.</summary>
    public static TreatItSceneController Room => Instance!;

    protected override string PromptSound => AudioId.sfxDefaultPrompt;

    protected override Patient TakeNextPatient(bool isFirst)
    {
        var (_, child) = isFirst ? DDPatientSelector.GetParentAndChild() : DDPatientSelector.GetNext();
        return patients.First(figure => figure.PatientId == child);
    }

    protected override Ailment PickAilment() => GameRandom.Pick(ailments);

    protected override void HandlePatientComing() => PlayAudio(AudioId.sfxTransition);

    protected override void HandlePatientArrived()
    {
        PlayAudio(AudioId.sfxAppearPatient);
        PlayAudio(AudioId.sfxAppearSuitcase);
    }

    protected override void HandleHealed() => PlayAudio(AudioId.sfxHealedPatient);

    protected override void HandleHoover()
    {
        PlayAudio(AudioId.sfxHooverStart);
        After(.8f, () => PlayAudio(AudioId.sfxHooverReaction));
    }

    protected override void HandlePickedUp(Treatment treatment, bool isDragged) =>
        PlayIfAny(treatmentSounds[treatment.Id].GetPickUpSound(isDragged));

    protected override void HandlePutDown(Treatment treatment)
    {
        if (treatmentSounds[treatment.Id].PutDown is { } soundEvent) Sound.RaiseEvent(soundEvent);
    }

    protected override void HandleHeld(Treatment treatment, bool hasLanded)
    {
        if (treatment.Id == Ailment.Spots) HandleApplied(treatment);
    }

    protected override void HandleApplied(Treatment treatment) => PlayIfAny(treatmentSounds[treatment.Id].Apply);

    public static class AudioId
    {
        public const string sfxHooverStart = "treatit_vacuum_ontap";
        public const string sfxHooverReaction = "vo_character_wooo";
        public const string sfxSelectCream = "treatit_cream_select";
        public const string sfxSelectMedicine = "treatit_medicine_loop_start";
        public const string sfxSelectPlasters = "treatit_plasters_select";
        public const string sfxSelectEyedropper = "treatit_dropper_loop_start";
        public const string sfxSelectBandages = "treatit_bandages_select";
        public const string sfxStopEyedropper = "treatit_dropper_loop_stop";
        public const string sfxStopMedicine = "treatit_medicine_loop_stop";
        public const string sfxApplyCream = "treatit_cream_apply";
        public const string sfxApplyPlaster = "treatit_plasters_apply";
        public const string sfxApplyBandages = "treatit_bandages_apply";
        public const string sfxAppearSuitcase = "treatit_medicine_case";
        public const string sfxAppearPatient = "vo_character_uh_oh";
        public const string sfxHealedPatient = "treatit_character_relief";
        public const string sfxAppearStar = "star_appear";
        public const string sfxCelebrate = "checkup_mini_success";
        public const string sfxDefaultPrompt = "default_prompt";
        public const string sfxFireworksShort = "fireworks_short_01";
        public const string sfxCheer = "vo_character_triumph_long";
        public const string sfxTransition = "treatit_treatment_transition";
    }
}
