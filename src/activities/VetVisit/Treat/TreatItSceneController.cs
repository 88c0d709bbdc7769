using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Treatment room scene controller. The player treats one pet after another with the remedies in a suitcase.</summary>
sealed class TreatItSceneController : TreatmentRoomController<TreatItSceneController, Patient>
{
    static readonly Ailment[] ailments = Enum.GetValues<Ailment>();

    /// <summary>Sounds of the remedies in the suitcase, keyed by the ailment that each one cures.</summary>
    static readonly Dictionary<Ailment, TreatmentSounds> remedySounds = new()
    {
        [Ailment.Eyes] = new() { Drag = SFX.avet_treatpet_syringe_loop },
        [Ailment.Nausea] = new() { Drag = SFX.avet_treatpet_dropper_loop },
        [Ailment.Spots] = new() { PickUp = SFX.avet_treatpet_pickup_fleameds, Apply = SFX.avet_treatpet_fleameds },
        [Ailment.Scrapes] = new() { Apply = SFX.avet_treatpet_plaster },
        [Ailment.Breaks] = new() { PickUp = SFX.avet_treatpet_pickup_icebag, Apply = SFX.avet_treatpet_water_puddle },
    };

    /// <summary>Patient after the current one, whose pictures are rendered in advance. Null before the first patient.</summary>
    Patient? nextPatient;

    protected override string PromptSound => SFX.rem_mobbi_prompt_01;

    /// <summary>Returns the name of the sound that a pet makes before or after treatment.</summary>
    /// <param name="isTreated">Whether the pet has been treated.</param>
    public static string GetPatientAudio(Patient patient, bool isTreated)
    {
        string voice = Pets.GetSoundName(AVETPatientSelector.GetSpecies(patient.charId));
        return $"sfx_avet_treatpet_{voice}_ui_{(isTreated ? "treated" : "untreated")}";
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopPouring();
        PrepareFirstPatient();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PrepareFirstPatient();
    }

    // The first patient after the player enters has already been selected.
    protected override Patient TakeNextPatient(bool isFirst)
    {
        var patient = GetPatient(AVETPatientSelector.GetNext().Child);
        nextPatient = patients[(patients.IndexOf(patient) + 1) % patients.Count];
        patient.PreloadPictures();
        foreach (var other in patients)
            if (other != patient && other != nextPatient) other.ReleasePictures();
        return patient;
    }

    protected override Ailment PickAilment() => GameRandom.Pick(ailments);

    protected override void HandlePatientComing() => PlayAudio(SFX.avet_treatpet_pettransition);

    protected override void HandlePatientArrived()
    {
        PlayAudio(GetPatientAudio(CurrentPatient, isTreated: false));
        nextPatient!.PreloadPictures();
    }

    protected override void HandleHealed() => PlayAudio(GetPatientAudio(CurrentPatient, isTreated: true));

    protected override void HandleHoover() => PlayAudio(SFX.rem_hoover_oneshot);

    protected override void HandlePickedUp(Treatment treatment, bool isDragged)
    {
        var sounds = remedySounds[treatment.Id];
        if (isDragged || sounds.Tap is null) PlayAudio(SFX.avet_treatpet_generic_pickup_item);
        PlayIfAny(sounds.GetPickUpSound(isDragged));
    }

    protected override void HandlePutDown(Treatment treatment)
    {
        if (remedySounds[treatment.Id].Drag is { } pouringSound) Sound.Stop(pouringSound);
    }

    protected override void HandleHeld(Treatment treatment, bool hasLanded)
    {
        if (hasLanded) HandleApplied(treatment);
    }

    protected override void HandleApplied(Treatment treatment) => PlayIfAny(remedySounds[treatment.Id].Apply);

    protected override float? GetApplyInterval(Treatment treatment, bool isDragged) =>
        treatment.Id == Ailment.Breaks && isDragged ? .4f : base.GetApplyInterval(treatment, isDragged);

    protected override bool IsRemovable(Treatment treatment) => treatment.Id == Ailment.Scrapes;

    protected override void ApplyTapped(Treatment treatment)
    {
        if (!Apply(treatment) && treatment.Id is Ailment.Spots or Ailment.Eyes) PutDownTapped();
    }

    Patient GetPatient(AVETPatientSelector.CharacterId pet) => patients.First(patient => patient.charId == pet);

    /// <summary>Selects the first patient and renders its pictures before the player enters the treatment room.</summary>
    void PrepareFirstPatient() => GetPatient(AVETPatientSelector.SelectRandomPet()).PreloadPictures();

    static void StopPouring()
    {
        Sound.Stop(SFX.avet_treatpet_syringe_loop);
        Sound.Stop(SFX.avet_treatpet_dropper_loop);
    }
}
