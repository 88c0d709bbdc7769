namespace Mobbi.DoctorDoctor;

/// <summary>The five children come to be cured of all that the case has something against.</summary>
sealed class TreatItSceneController : TreatmentRoomController<TreatItSceneController, Patient>
{
    /// <summary>The controller, for the pieces of its room, which never outlive it.</summary>
    public static TreatItSceneController Room => Instance!;

    protected override string PromptSound => AudioId.sfxDefaultPrompt;

    protected override Patient NextPatient(bool first)
    {
        var (_, child) = first ? DDPatientSelector.GetParentAndChild() : DDPatientSelector.GetNext();
        return patients.First(figure => figure.PatientId == child);
    }

    protected override Ailment PickAilment() => Chance.Pick([Ailment.Nausea, Ailment.Spots, Ailment.Scrapes, Ailment.Breaks]);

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

    protected override void HandleTaken(Treatment treatment, bool isDragged) => PlayAudio(treatment.Id switch
    {
        Ailment.Eyes => AudioId.sfxSelectEyedropper,
        Ailment.Nausea => isDragged ? AudioId.sfxSelectMedicine : AudioId.sfxSelectCream,
        Ailment.Spots => AudioId.sfxSelectCream,
        Ailment.Scrapes => AudioId.sfxSelectPlasters,
        _ => AudioId.sfxSelectBandages,
    });

    protected override void HandlePutDown(Treatment treatment)
    {
        if (treatment.Id == Ailment.Eyes) Sound.Fire(AudioId.sfxStopEyedropper);
        if (treatment.Id == Ailment.Nausea) Sound.Fire(AudioId.sfxStopMedicine);
    }

    protected override void HandleHeld(Treatment treatment, bool hasLanded)
    {
        if (treatment.Id == Ailment.Spots) HandleApplied(treatment);
    }

    protected override void HandleApplied(Treatment treatment) => PlayAudio(treatment.Id switch
    {
        Ailment.Scrapes => AudioId.sfxApplyPlaster,
        Ailment.Breaks => AudioId.sfxApplyBandages,
        Ailment.Spots => AudioId.sfxApplyCream,
        _ => "",
    });

    public static class AudioId
    {
        public const string sfxHooverStart = "treatit_vacuum_ontap", sfxHooverReaction = "vo_character_wooo",
            sfxSelectCream = "treatit_cream_select",
            sfxSelectMedicine = "treatit_medicine_loop_start", sfxSelectPlasters = "treatit_plasters_select",
            sfxSelectEyedropper = "treatit_dropper_loop_start", sfxSelectBandages = "treatit_bandages_select",
            sfxStopEyedropper = "treatit_dropper_loop_stop", sfxStopMedicine = "treatit_medicine_loop_stop",
            sfxApplyCream = "treatit_cream_apply",
            sfxApplyPlaster = "treatit_plasters_apply", sfxApplyBandages = "treatit_bandages_apply",
            sfxAppearSuitcase = "treatit_medicine_case",
            sfxAppearPatient = "vo_character_uh_oh", sfxHealedPatient = "treatit_character_relief", sfxAppearStar = "star_appear",
            sfxCelebrate = "checkup_mini_success", sfxDefaultPrompt = "default_prompt", sfxFireworksShort = "fireworks_short_01",
            sfxCheer = "vo_character_triumph_long", sfxTransition = "treatit_treatment_transition";
    }
}
