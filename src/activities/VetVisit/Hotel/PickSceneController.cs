using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>
/// Pet hotel scene controller for a memory game. One owner after another asks for a pet. The player gets a brief look into all boxes, and
/// has to remember which one contains the pet.
/// </summary>
sealed class PickSceneController : RoomController<PickSceneController>
{
    /// <summary>Z coordinate of the drag plane for pet owners.</summary>
    public const float OwnerZ = -3;

    /// <summary>Z coordinate of the drag plane for pets.</summary>
    public const float PetZ = -4;

    const int BoxCount = 5;

    /// <summary>
    /// Time that a speech bubble shows the pet that an owner is asking for, in seconds. Tapping the owner shows it again.
    /// </summary>
    const float SpeechBubbleSeconds = 3;

    /// <summary>Number of taps on the speech bubble that earn the player a hint: the door of the pet's box moves.</summary>
    const int HintTaps = 3;

    const int OwnersPerLevel = 3;

    /// <summary>
    /// Number of owners that have visited the pet hotel so far. Kept when the scene is unloaded, so that the player stays at the same
    /// level.
    /// </summary>
    static int visitCount;

    /// <summary>Prefabs for the pets that fit into normal boxes.</summary>
    public PickPet[] shortPets = [];

    /// <summary>Prefabs for the pets that need tall boxes.</summary>
    public PickPet[] tallPets = [];

    /// <summary>Prefabs for the distractors, objects that take the place of a pet in a pet hotel box.</summary>
    public PickProp[] distractors = [];
    public PickPetHotel petHotel = null!;

    /// <summary>Prefabs for the pet owners.</summary>
    public PickTottle[] petOwners = [];
    public Transform petOwnerTargetPosition = null!;
    public Transform doctorTargetPosition = null!;
    public PickDoctor doctor = null!;

    HomePosition doctorHome = null!;
    readonly PetReunion reunion;
    Coroutine? visits;

    static PickSceneController() => World.Ended += static () => visitCount = 0;

    public PickSceneController() => reunion = new(this);

    public enum AnimalType { None, Duck, Cat, Llama, Pug, Rabbit, Panda, Sloth, Toucan, YellowBird, WhitePug, BlackCat }

    /// <summary>Owner who is visiting the pet hotel, or null between visits.</summary>
    public PickTottle? Owner { get; private set; }

    /// <summary>Whether the player can search the boxes for the pet that the owner has asked for.</summary>
    public bool IsSearching { get; private set; }

    /// <summary>Pet that the current owner is asking for, or null.</summary>
    public PickPet? DesiredPet { get; private set; }

    /// <summary>
    /// Difficulty level, starting at 1. It determines the picture in the owner's speech bubble, and goes up after every three owners.
    /// </summary>
    static int Level => (visitCount + OwnersPerLevel - 1) / OwnersPerLevel;

    protected override void OnCreated()
    {
        base.OnCreated();
        doctorHome = new(doctor, doctorTargetPosition);
        doctorHome.RegisterHandlers();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (visits is not { IsRunning: true }) visits = RunCoroutine(RunVisits());
        else if (IsSearching) RunCoroutine(petHotel.ShowSneakPeak());
    }

    /// <summary>
    /// Coroutine that runs the visits of one pet owner after another. Owners only enter or leave while the player is in this sub-scene.
    /// </summary>
    IEnumerator<Wait> RunVisits()
    {
        while (true)
        {
            var owner = CreatePetOwner();
            FillHotel(owner);
            yield return Wait.Until(() => IsActiveScene);
            yield return Wait.For(SendInPetOwner(owner));
            yield return Wait.Until(() => owner.IsReadyToExitScene);
            // The owner and the pet only leave when the player can see it. Until then, everything can be touched.
            SetTouchable(owner, !IsActiveScene);
            yield return Wait.Until(() => IsActiveScene);
            SetTouchable(owner, isTouchable: false);
            petHotel.CloseAllDoors();
            yield return Wait.For(WalkOut(owner));
            RemoveOwnerWithPet(owner);
            yield return Wait.For(petHotel.ShuffleBoxes());
        }
    }

    void RemoveOwnerWithPet(PickTottle owner)
    {
        Owner = null;
        DesiredPet!.Object.Destroy();
        owner.Object.Destroy();
    }

    PickTottle CreatePetOwner()
    {
        var owner = GameRandom.Pick(petOwners).Object.Copy(isActive: false).Require<PickTottle>();
        Owner = owner;
        owner.OnCelebrationBegin += HandleCelebrationBegin;
        owner.speechBubble.OnBubbleTap += HandleSpeechBubbleTap;
        owner.petHoldPoint.OnItemAttached += (pet, _) => reunion.HandlePetInArms((PickPet)pet, owner);
        new HomePosition(owner, petOwnerTargetPosition).RegisterHandlers();
        return owner;
    }

    void FillHotel(PickTottle owner)
    {
        ResetTimeout();
        visitCount++;
        petHotel.DestroyAllItems();
        var templates = ChooseItems();
        var desiredTemplate = templates.OfType<PickPet>().First();
        owner.SetDesiredPet(desiredTemplate, Level);
        foreach (var template in templates)
        {
            var item = template.Object.Copy(isActive: true);
            if (item.Get<PickProp>() is { } prop) prop.OnSurprise += HandleDistractorSurprise;
            if (item.Get<PickPet>() is { } pet) SubscribeTo(pet);
            if (template == desiredTemplate) RegisterDesiredPet(item.Require<PickPet>(), owner);
            petHotel.AddItem(item.Require<IAttachable>());
        }
        petHotel.SetAllItemsTouchable(false);
    }

    /// <summary>Picks random prefabs for all boxes, in random order. At most one is a tall pet, and at most one is a distractor.</summary>
    List<Component> ChooseItems()
    {
        List<Component> items = [];
        if (GameRandom.Happens(.5f)) items.Add(GameRandom.Pick(tallPets));
        if (GameRandom.Happens(.5f)) items.Add(GameRandom.Pick(distractors));
        items.AddRange(shortPets.OrderBy(static _ => GameRandom.NextValue).Take(BoxCount - items.Count));
        return [.. items.OrderBy(static _ => GameRandom.NextValue)];
    }

    void SubscribeTo(PickPet pet)
    {
        pet.OnTap += _ => HandlePetTap(pet);
        pet.OnDragEnd += (_, _) => HandlePetDragEnd(pet);
        pet.OnDetached += (_, point) => HandlePetDetached(pet, point);
    }

    void RegisterDesiredPet(PickPet pet, PickTottle owner)
    {
        DesiredPet = pet;
        pet.AddAttachPoint(owner.petHoldPoint);
    }

    IEnumerator<Wait> SendInPetOwner(PickTottle owner)
    {
        const float SpeechBubbleDelay = .25f;
        owner.Object.IsActive = true;
        owner.Transform.Position = Camera.GetCameraOf(this).GetRightEdge(petOwnerTargetPosition.Position, distance: 2);
        owner.IsTouchable = false;
        yield return owner.WalkStraightTo(petOwnerTargetPosition);
        ResetTimeout();
        owner.StartTask(static task => TurnTo(task, PracticeFigure.Viewer));
        doctor.WhenIdle(() => doctor.TurnTo(PracticeFigure.Viewer));
        yield return Wait.For(petHotel.ShowSneakPeak());
        yield return Wait.Seconds(SpeechBubbleDelay);
        StartSearch(owner);
    }

    /// <summary>Starts the player's search by showing the pet that the owner wants in a speech bubble.</summary>
    void StartSearch(PickTottle owner)
    {
        ResetTimeout();
        doctorHome.ReturnIfOffscreen();
        owner.IsTouchable = true;
        owner.ShowSpeechBubble(SpeechBubbleSeconds);
        petHotel.SetAllItemsTouchable(true);
        IsSearching = true;
    }

    /// <summary>Ends the player's search. Called when the owner's pet has been found.</summary>
    public void EndSearch() => IsSearching = false;

    void HandlePetTap(PickPet pet)
    {
        if (!IsSearching) return;
        if (pet == DesiredPet)
        {
            reunion.SendPetTo(Owner!, pet);
            return;
        }
        PlaySoundOnTransform(pet.negativeSound, pet.Transform);
        pet.WhenIdle(() => pet.Freak());
        ReactTogether(static figure => figure.Fret());
    }

    /// <summary>Startles the vet and the owner if the player has pulled the wrong pet out of its box.</summary>
    void HandlePetDetached(PickPet pet, AttachPoint point)
    {
        if (!pet.IsDragging || pet == DesiredPet || point is PickPetHoldPoint) return;
        Startle(doctor);
        if (Owner is { IsTouchable: true } owner) Startle(owner);

        void Startle(PracticeFigure figure)
        {
            figure.Freak();
            figure.SetTemporaryObjectOfInterest(pet.Transform, timeOut: 2, overrideCurrent: true);
        }
    }

    void HandlePetDragEnd(PickPet pet)
    {
        if (pet.IsAttached) return;
        if (pet == DesiredPet) reunion.SendPetTo(Owner!, pet);
        else pet.StartTask(task => pet.RunOff(task, doctorTargetPosition.Position));
    }

    /// <summary>Coroutine that turns a figure towards a target.</summary>
    public static IEnumerator<Wait> TurnTo(FigureTask task, Transform target)
    {
        yield return task.TurnTo(target);
    }

    void HandleCelebrationBegin()
    {
        PlayAudio(SFX.rem_mobbi_nt_general_success_01);
        petHotel.CloseAllDoors();
        petHotel.SetAllItemsTouchable(false);
        doctor.WhenIdle(() => doctor.Celebrate());
    }

    void SetTouchable(PickTottle owner, bool isTouchable)
    {
        DesiredPet!.IsTouchable = isTouchable;
        owner.IsTouchable = isTouchable;
        petHotel.SetAllItemsTouchable(isTouchable);
    }

    IEnumerator<Wait> WalkOut(PickTottle owner)
    {
        var exitPoint = Object.Scene.Add("Exit point", Camera.GetCameraOf(this).GetRightEdge(petOwnerTargetPosition.Position, distance: 2));
        yield return owner.WalkStraightTo(exitPoint.Transform);
        exitPoint.Destroy();
    }

    void HandleSpeechBubbleTap(int taps)
    {
        ResetTimeout();
        if (taps < HintTaps) return;
        bool isFirstHint = taps == HintTaps;
        if (isFirstHint) PlayAudio(SFX.rem_mobbi_prompt_01);
        if (petHotel.GetDoor(Owner!.DesiredPetType) is not { } door) return;
        if (isFirstHint) door.SignalDoor();
        else door.Open();
    }

    void HandleDistractorSurprise() => ReactTogether(static figure => figure.Laugh());

    /// <summary>Makes the pet owner react, followed by the vet a moment later.</summary>
    /// <param name="react">Plays a figure's reaction.</param>
    void ReactTogether(Func<PracticeFigure, bool> react)
    {
        const float DoctorDelay = .2f;
        if (Owner is { IsTouchable: true } owner) react(owner);
        After(DoctorDelay, () => react(doctor));
    }

    public override void HandleTimeOut()
    {
        PlayAudio(SFX.rem_mobbi_prompt_01);
        petHotel.SignalAllDoors();
        if (IsSearching && !Owner!.speechBubble.IsShown) Owner.ShowSpeechBubble(SpeechBubbleSeconds);
    }
}
