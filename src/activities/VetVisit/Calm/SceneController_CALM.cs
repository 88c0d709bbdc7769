using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// Quiet room scene controller. The player calms one frightened pet after another by sending it to a cradle, a shower or a box of treats.
/// Switching to a different prop earns a heart, but using the same one again and again costs hearts. Once the player has three hearts, the
/// vet checks the pet, and it leaves.
/// </summary>
sealed class SceneController_CALM : RoomController<SceneController_CALM>
{
    /// <summary>Names of the music events, indexed by the number of hearts earned. The music gets calmer with each heart.</summary>
    static readonly string[] musicEvents = ["stress_level_05_music", "stress_level_04_music", "stress_level_03_music", "happy_music"];

    /// <summary>Name of the music event for entering the quiet room.</summary>
    const string EntryMusic = "calmcomfort_music";

    /// <summary>Prefabs for the pets, in the order of their visits to the quiet room.</summary>
    public CALM_Tottle[] pets = [];

    public TottleDoctor_CALM doctor = null!;
    public HeartsUI_CALM heartsUI = null!;
    public HeartbeatBrick_CALM heartbeatBrick = null!;

    /// <summary>Prefab for the heart that flies from the pet to the heart brick.</summary>
    public SceneObject heartPrefab = null!;
    public VetProp_CALM[] props = [];
    public AttachPoint tableAttachPoint = null!;
    public ShowerProp_CALM showerProp = null!;

    /// <summary>Spot that the pet jumps onto the examination table from.</summary>
    public Transform jumpOnSpot = null!;

    /// <summary>Spot that the pet jumps to when it leaves the examination table.</summary>
    public Transform jumpOffSpot = null!;
    public Transform entrySpot = null!;
    public Transform exitSpot = null!;
    public int maxHearts = 3;

    readonly HeartDisplay heartDisplay;
    VetProp_CALM? lastTappedProp;
    Coroutine? visits;
    Coroutine? interaction;
    Coroutine? earning;

    /// <summary>Name of the latest music event, without its "play_" or "stop_" prefix.</summary>
    string music = EntryMusic;
    int currentPetIndex;

    public SceneController_CALM() => heartDisplay = new(this);

    /// <summary>Whether the pet is sitting on the examination table, ready to be sent to a prop.</summary>
    public bool PetReady { get; private set; }

    public CALM_Tottle? CurrentPet { get; private set; }

    /// <summary>How many times in a row the player has reused the same prop for the current pet.</summary>
    public int RepeatCount { get; private set; }

    /// <summary>Number of hearts that the player has earned for the current pet.</summary>
    public int HeartCount { get; private set; }

    protected override void Prepare()
    {
        foreach (var prop in props) prop.ResetProp();
        doctor.ResetToIdle();
        doctor.Transform.SetPose(doctor.waitingSpot.Position, doctor.waitingSpot.Rotation);
        RemovePet();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        currentPetIndex = 0;
        ResetHearts();
        PlayMusic(EntryMusic);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        OffscreenMarker.PlaceRight(exitSpot, distanceBeyond: 3);
        OffscreenMarker.PlaceLeft(entrySpot, distanceBeyond: 2.2f);
        Restart(ref visits, RunVisits());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CoroutineExtensions.Stop(visits, interaction, earning);
        foreach (var prop in props) prop.Rest();
        PetReady = false;
        Sound.RaiseEvent($"stop_{music}", Transform);
    }

    IEnumerator<Wait> RunVisits()
    {
        while (true)
        {
            var pet = InstantiateNextPet();
            PlaySoundOnTransform(pet.ComeInAudio, pet.Transform);
            yield return pet.ComeIn(jumpOnSpot);
            PlaySoundOnTransform(SFX.rem_jump, pet.Transform);
            yield return pet.JumpOnAp(tableAttachPoint);
            ResetTimeout();
            pet.SetRelaxed(false);
            doctor.PlayReaction(doctor.Freak);
            SetReady(true);
            yield return Wait.Until(() => PetReady && HeartCount >= maxHearts);
            SetReady(false);
            ShowRelief(pet);
            yield return doctor.CheckPet();
            yield return pet.Leave(jumpOffSpot, exitSpot);
            RemovePet();
            ResetHearts();
            UpdateMusic();
        }
    }

    CALM_Tottle InstantiateNextPet()
    {
        var pet = pets[currentPetIndex].Object
            .Copy(position: entrySpot.Position, rotation: entrySpot.Rotation, isActive: true).Require<CALM_Tottle>();
        CurrentPet = pet;
        currentPetIndex = (currentPetIndex + 1) % pets.Length;
        pet.AddAttachPoints([tableAttachPoint, showerProp.showerAttachPoint]);
        SetReady(false);
        return pet;
    }

    static void ShowRelief(CALM_Tottle pet)
    {
        pet.HeartsFull();
        PlaySoundOnTransform($"sfx_avet_{Pets.GetSoundName(pet.species)}_positive", pet.Transform);
    }

    void SetReady(bool isReady)
    {
        PetReady = isReady;
        // The player cannot drag the pet while it walks or is being calmed.
        CurrentPet!.IsTouchable = isReady;
    }

    void RemovePet()
    {
        if (CurrentPet is null) return;
        CurrentPet.ResetToIdle();
        CurrentPet.Object.Destroy();
        CurrentPet = null;
    }

    /// <summary>Sends the pet to a prop. Called when the player taps the prop. Returns false if the pet is busy.</summary>
    public bool HandlePropTap(VetProp_CALM prop)
    {
        if (!PetReady || CurrentPet is { IsDragging: true }) return false;
        ResetTimeout();
        SetReady(false);
        Restart(ref interaction, CalmPetWith(prop));
        return true;
    }

    IEnumerator<Wait> CalmPetWith(VetProp_CALM prop)
    {
        var pet = CurrentPet!;
        pet.SetRelaxed(true);
        yield return Wait.For(prop.CalmPet(pet));
        PropInteractionFinished(prop);
        pet.SetRelaxed(HeartCount >= maxHearts);
        yield return pet.JumpOnAp(tableAttachPoint);
        SetReady(true);
    }

    void PropInteractionFinished(VetProp_CALM prop)
    {
        const int FreeRepeats = 1;
        ResetTimeout();
        if (prop != lastTappedProp)
        {
            lastTappedProp = prop;
            RepeatCount = 0;
            AddHeart();
            return;
        }
        RepeatCount++;
        if (RepeatCount > FreeRepeats && HeartCount > 0) RemoveHeart();
    }

    void AddHeart()
    {
        HeartCount = Math.Min(HeartCount + 1, maxHearts);
        doctor.PlayReaction(doctor.Celebrate);
        int newHearts = HeartCount;
        earning = RunCoroutine(heartDisplay.AnimateHeartDecal(CurrentPet!.HeadTransform.Position, onArrival: () =>
        {
            PlayHeartChangeSound(newHearts, isGaining: true);
            UpdateHeartsAndMusic(newHearts);
        }));
    }

    void RemoveHeart()
    {
        PlayHeartChangeSound(HeartCount, isGaining: false);
        HeartCount--;
        doctor.PlayReaction(doctor.Freak);
        UpdateHeartsAndMusic(HeartCount);
    }

    void ResetHearts()
    {
        lastTappedProp = null;
        HeartCount = 0;
        RepeatCount = 0;
        heartDisplay.Show(0);
    }

    void UpdateHeartsAndMusic(int hearts)
    {
        UpdateMusic();
        heartDisplay.Show(hearts);
    }

    /// <summary>Plays the sound for gaining or losing a heart.</summary>
    /// <param name="heartIndex">Number of the heart, starting at 1. The sound names count from "second".</param>
    /// <param name="isGaining">Whether the heart is gained instead of lost.</param>
    void PlayHeartChangeSound(int heartIndex, bool isGaining) => PlaySound((heartIndex, isGaining) switch
    {
        (1, true) => SFX.avet_hearts_get_second,
        (2, true) => SFX.avet_hearts_get_third,
        (_, true) => SFX.avet_hearts_get_fourth,
        (1, false) => SFX.avet_hearts_lose_second,
        (2, false) => SFX.avet_hearts_lose_third,
        _ => SFX.avet_hearts_lose_fourth,
    });

    void UpdateMusic() => PlayMusic(musicEvents[Math.Clamp(HeartCount, 0, musicEvents.Length - 1)]);

    void PlayMusic(string tune)
    {
        music = tune;
        Sound.RaiseEvent($"play_{tune}", Transform);
    }

    public override void HandleTimeOut()
    {
        if (!PetReady) return;
        var otherProps = props.Where(prop => prop != lastTappedProp).ToArray();
        GameRandom.Pick(otherProps).Wobble();
    }
}
