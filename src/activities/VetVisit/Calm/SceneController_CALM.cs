using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// One frightened pet after another comes to the table. Whatever is another thing than the last earns it a heart; the same over and over
/// costs one. With three it is calm, the vet has a look at it, and it leaves.
/// </summary>
sealed class SceneController_CALM : RoomController<SceneController_CALM>
{
    /// <summary>What is heard with so many hearts: the same tune, and less and less hurried.</summary>
    static readonly string[] musicEvents = ["stress_level_05_music", "stress_level_04_music", "stress_level_03_music", "happy_music"];

    /// <summary>One template of each, in the order in which they come.</summary>
    public CALM_Tottle[] pets = [];

    public TottleDoctor_CALM doctor = null!;
    public HeartsUI_CALM heartsUI = null!;
    public HeartbeatBrick_CALM heartbeatBrick = null!;
    public SceneObject heartPrefab = null!;
    public VetProp_CALM[] props = [];
    public AttachPoint tableAttachPoint = null!;
    public ShowerProp_CALM showerProp = null!;
    public Transform jumpOnSpot = null!;
    public Transform jumpOffSpot = null!;
    public Transform entrySpot = null!;
    public Transform exitSpot = null!;
    public int maxHearts = 3;

    VetProp_CALM? lastTappedProp;
    Coroutine? visits;
    Coroutine? interaction;
    Coroutine? earning;
    string music = "calmcomfort_music";
    int currentPetIndex;

    /// <summary>It sits on the table, and waits for something to calm it.</summary>
    public bool PetReady { get; private set; }

    public CALM_Tottle? CurrentPet { get; private set; }

    /// <summary>How often the last prop has been used again.</summary>
    public int RepeatCount { get; private set; }

    public int HeartCount { get; private set; }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        currentPetIndex = 0;
        ResetHearts();
        PlayMusic("calmcomfort_music");
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        OffscreenMarker.PlaceRight(exitSpot, beyond: 1.5f);
        OffscreenMarker.PlaceLeft(entrySpot, beyond: 2.2f);
        Restart(ref visits, Visits());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CoroutineExtensions.Stop(visits, interaction, earning);
        foreach (var prop in props) prop.Rest();
        PetReady = false;
        Sound.Fire($"stop_{music}", Transform);
    }

    public override void HandleTimeOut()
    {
        if (PetReady) Chance.Pick(props.Where(prop => prop != lastTappedProp).ToArray()).Wobble();
    }

    /// <summary>False while the pet has no time for it.</summary>
    public bool HandlePropTap(VetProp_CALM prop)
    {
        if (!PetReady || CurrentPet is { IsDragging: true }) return false;
        ResetTimeout();
        SetReady(false);
        Restart(ref interaction, Interact(prop));
        return true;
    }

    protected override void Prepare()
    {
        foreach (var prop in props) prop.PutBack();
        doctor.Rest();
        doctor.Transform.SetPose(doctor.waitingSpot.Position, doctor.waitingSpot.Rotation);
        RemovePet();
    }

    IEnumerator<Wait> Visits()
    {
        while (true)
        {
            var pet = InstantiateNextPet();
            PlaySoundOnTransform(pet.ComeInAudio, pet.Transform);
            yield return pet.ComeIn(jumpOnSpot);
            PlaySoundOnTransform(SFX.rem_jump, pet.Transform);
            yield return pet.JumpOnAp(tableAttachPoint);
            ResetTimeout();
            pet.Relax(false);
            doctor.React(doctor.Freak);
            SetReady(true);
            yield return Wait.Until(() => PetReady && HeartCount >= maxHearts);
            SetReady(false);
            pet.HeartsFull();
            PlaySoundOnTransform($"sfx_avet_{Pets.VoiceOf(pet.species)}_positive", pet.Transform);
            yield return doctor.CheckPet();
            yield return pet.Leave(jumpOffSpot, exitSpot);
            RemovePet();
            ResetHearts();
            UpdateMusic();
        }
    }

    IEnumerator<Wait> Interact(VetProp_CALM prop)
    {
        var pet = CurrentPet!;
        pet.Relax(true);
        yield return Wait.For(prop.Calm(pet));
        PropInteractionFinished(prop);
        pet.Relax(HeartCount >= maxHearts);
        yield return pet.JumpOnAp(tableAttachPoint);
        SetReady(true);
    }

    void PropInteractionFinished(VetProp_CALM prop)
    {
        ResetTimeout();
        if (prop != lastTappedProp)
        {
            lastTappedProp = prop;
            RepeatCount = 0;
            HeartCount = Math.Min(HeartCount + 1, maxHearts);
            doctor.React(doctor.Celebrate);
            earning = Run(AnimateHeartDecal(HeartCount));
        }
        // The first repeat is free.
        else if (++RepeatCount >= 2 && HeartCount > 0)
        {
            PlayHeartChangeSound(HeartCount--, isGaining: false);
            doctor.React(doctor.Freak);
            ShowHearts(HeartCount);
        }
    }

    /// <summary>A heart flies from the pet to the brick, and counts when it is there.</summary>
    IEnumerator<Wait> AnimateHeartDecal(int hearts)
    {
        Vector3 from = CurrentPet!.HeadTransform.Position;
        Vector3 to = heartbeatBrick.heartContainer.Position;
        var heart = heartPrefab.Copy(at: from, isActive: true);
        try
        {
            yield return Over(1, progress =>
            {
                heart.Transform.Position = Blend.Lerp(from, to, Easing.Quadratic.InOut(progress));
                heart.Transform.LocalScale = new(MathF.Min(1, 4 * (1 - progress)));
            });
        }
        finally { heart.Destroy(); }
        PlayHeartChangeSound(hearts, isGaining: true);
        ShowHearts(hearts);
    }

    void ShowHearts(int hearts)
    {
        UpdateMusic();
        heartsUI.UpdateHeartUI(hearts);
        heartbeatBrick.UpdateHeart(hearts);
    }

    void PlayHeartChangeSound(int number, bool isGaining) => PlaySound((number, isGaining) switch
    {
        (1, true) => SFX.avet_hearts_get_second,
        (2, true) => SFX.avet_hearts_get_third,
        (_, true) => SFX.avet_hearts_get_fourth,
        (1, false) => SFX.avet_hearts_lose_second,
        (2, false) => SFX.avet_hearts_lose_third,
        _ => SFX.avet_hearts_lose_fourth,
    });

    void UpdateMusic() => PlayMusic(musicEvents[Math.Clamp(HeartCount, 0, musicEvents.Length - 1)]);

    void PlayMusic(string tune) => Sound.Fire($"play_{music = tune}", Transform);

    CALM_Tottle InstantiateNextPet()
    {
        var pet = CurrentPet = pets[currentPetIndex].Object
            .Copy(at: entrySpot.Position, rotation: entrySpot.Rotation, isActive: true).Require<CALM_Tottle>();
        currentPetIndex = (currentPetIndex + 1) % pets.Length;
        pet.AddAttachPoints([tableAttachPoint, showerProp.showerAttachPoint]);
        SetReady(false);
        return pet;
    }

    void SetReady(bool isReady)
    {
        PetReady = isReady;
        // Nobody is dragged away from what he is about to do.
        CurrentPet!.IsTouchable = isReady;
    }

    void ResetHearts()
    {
        lastTappedProp = null;
        HeartCount = 0;
        RepeatCount = 0;
        heartsUI.UpdateHeartUI(0);
        heartbeatBrick.UpdateHeart(0);
    }

    void RemovePet()
    {
        if (CurrentPet is null) return;
        CurrentPet.Rest();
        CurrentPet.Object.Destroy();
        CurrentPet = null;
    }
}
