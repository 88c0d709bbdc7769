namespace Mobbi.AirplaneAdventures;

/// <summary>
/// World trip controller. Switches between locations, starts flights and landings, and decides which items characters can hold.
/// </summary>
public sealed class WW_Controller : AirplaneSceneController<WW_Controller>
{
    public enum AudioId
    {
        Null, Big_Plane_Engine_Idle_Loop, Big_Plane_Engine_Fly_Loop, Big_Plane_Tire_Skid_01, Big_Plane_Tire_Skid_02, Door_Plane_Open,
        Door_Plane_Close, Jump_Generic, ChinaMusicLoop, IslandMusicLoop, AntarcticaMusicLoop, Rainbow, IslandAmbient, ChinaAmbient,
        AntarcticaAmbient, Big_Plane_Engine_Swoop, Prompt, Doink, Bump, Hello_Generic, Munch_Generic, Attention_Generic, RandomFart,
        Gazzle_Generic, Freak_Generic, KnockDown_Generic, Celebrate_Generic, Laugh_Generic, Sing_Generic, LooseBallance_Generic,
        Scream_Generic, NeedToPee_Generic, Disappointed_Generic, MVO_Attention, MVO_Gazzle, MVO_Freak, MVO_KnockDown, MVO_Celebrate,
        MVO_Laugh, MVO_Sing, MVO_LooseBalance, MVO_Scream, MVO_NeedToPee, MVO_Disappointed, FVO_Attention, FVO_Gazzle, FVO_Freak,
        FVO_KnockDown, FVO_Celebrate, FVO_Laugh, FVO_Sing, FVO_LooseBallance, FVO_Scream, FVO_NeedToPee, FVO_Disappointed, KidVO_Attention,
        KidVO_Gazzle, KidVO_Freak, KidVO_KnockDown, KidVO_Celebrate, KidVO_Laugh, KidVO_Sing, KidVO_LooseBallance, KidVO_Scream,
        KidVO_NeedToPee, KidVO_Disappointed, AdultPanda, BabyPanda, AdultPenguin, BabyPenguin, Toucan, Elephant, PenguinChatter,
        PenguinSlide, Animal_OT_Generic, Buttslide, Buttslide2,
    }

    public interface ITransitionOutHandler
    {
        void OnTransitionOut();
    }

    public List<WW_Character> characters = [];

    /// <summary>All locations of the world trip, in the order of the plane's visits.</summary>
    public List<WW_Location> locations = [];

    public China china = null!;
    public Island island = null!;
    public Antarctica antarctica = null!;
    public WW_Airplane airplane = null!;
    public WW_FoodBox china_foodbox = null!;
    public WW_FoodBox island_foodbox = null!;
    public LightingZone stage = null!;

    /// <summary>
    /// Parent of the sky's scenery, which is only visible during a flight. Its local position is also the camera's offset during a flight.
    /// </summary>
    public Transform flyingCamera = null!;

    /// <summary>Point that characters turn towards when they greet the plane.</summary>
    public Transform greetPlanePoint = null!;

    /// <summary>
    /// Index in <see cref="locations"/> of the current location, or of the destination during a flight. An initial value of -1 starts the
    /// trip at a random location.
    /// </summary>
    public int ixLocation = -1;

    readonly List<ITransitionOutHandler> transitionOutHandlers = [];
    readonly LocationMusic locationMusic;
    readonly Journey journey;

    public WW_Controller()
    {
        locationMusic = new(this);
        journey = new(this);
    }

    public WW_Location CurrentLocation { get; private set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        ItemRules itemRules = new(this);
        china_foodbox.SpawnFoodEvent += itemRules.OnSpawnItem;
        island_foodbox.SpawnFoodEvent += itemRules.OnSpawnItem;
        airplane.LidTappedEvent += AirplaneTapped;
        airplane.animationEvents.AirplaneGreetEvent += GreetPlane;
        var animationEvents = characters.Select(static character => character.Require<WW_AnimationEvents>());
        foreach (var events in animationEvents.Append(airplane.animationEvents))
        {
            events.PlayAudioEvent += PlayAudioEvent;
            events.StopAudioEvent += StopAudioEvent;
        }
        if (ixLocation < 0 || ixLocation >= locations.Count) ixLocation = GameRandom.Range(0, locations.Count);
        CurrentLocation = locations[ixLocation];
    }

    protected override void OnStarted()
    {
        characters.ForEach(Register);
        SetActiveLocation(fadeSeconds: 0);
        CurrentLocation.Arrived();
        base.OnStarted();
    }

    void Register(WW_Character character)
    {
        if (!character.isOversized) airplane.RegisterPassenger(character);
        airplane.RegisterExteriorPassenger(character);
        foreach (var location in locations)
        {
            character.AddSnapPegs(location.pegs);
            if (!character.isOversized) character.AddSnapPegs(location.pegsOversizedRestricted);
        }
        PlaceAtStart(character);
        character.OnTapEvent += CharacterTapped;
        character.OnCollisionEnterEvent += CharacterIceCheck;
        character.CheckForIceEvent += CharacterIceCheck;
        character.SnapToPegEvent += CharacterSnapped;
        character.OnBeingDragEvent += CharacterBeginDrag;
    }

    void PlaceAtStart(WW_Character character)
    {
        switch (character.id)
        {
            case WW_Character.CharacterId.Pilot: airplane.AssignSeat(character, 1); break;
            case WW_Character.CharacterId.Rulla: airplane.AssignSeat(character, 2); break;
            case WW_Character.CharacterId.Gulvo: airplane.AssignSeat(character, 3); break;
            case WW_Character.CharacterId.Toucan: island.PlaceInTree(character); break;
            case WW_Character.CharacterId.BabyPanda: china.PlaceInTree(character); break;
        }
    }

    /// <summary>Shows the location at <see cref="ixLocation"/>, and hides all others.</summary>
    /// <param name="fadeSeconds">Duration of the fade to the location's lighting, in seconds.</param>
    internal void SetActiveLocation(float fadeSeconds)
    {
        CurrentLocation = locations[ixLocation];
        foreach (var location in locations)
        {
            if (location == CurrentLocation) location.Show();
            else location.Hide();
        }
        if (fadeSeconds > 0) stage.FadeTo(CurrentLocation.lighting, fadeSeconds);
        else stage.Lighting = CurrentLocation.lighting;
    }

    /// <summary>Ends any flight in progress, and moves the plane to its destination. Called after the player has left the scene.</summary>
    protected override void Prepare()
    {
        if (!journey.IsTravelling) return;
        // Cancels the remaining steps of a take-off, which would otherwise move the camera into the sky.
        foreach (var routine in Routines) routine.Stop();
        journey.EndImmediately();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        PlayLocationMusic();
        foreach (var character in characters) RunWhileActive(antarctica.BumpBackOnToIce(character));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var handler in transitionOutHandlers) handler.OnTransitionOut();
        locationMusic.StopMusic();
    }

    public void RegisterTransitionOutHandler(ITransitionOutHandler handler)
    {
        if (!transitionOutHandlers.Contains(handler)) transitionOutHandlers.Add(handler);
    }

    public void UnregisterTransitionOutHandler(ITransitionOutHandler handler) => transitionOutHandlers.Remove(handler);

    /// <summary>
    /// Plays the idle prompt. The plane attracts the player's attention, or an idle character if the plane's canopy is open.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (!airplane.IsOpen)
        {
            airplane.HandleTimeOut();
            return;
        }
        var idle = characters.FindAll(character => character.Seat is null && character.IsIdle() && IsAtCurrentLocation(character));
        idle.RandomElement()?.HandleTimeOut();
    }

    void AirplaneTapped()
    {
        ResetTimeout();
        if (airplane.IsLanded && airplane.HasBeenOpened && airplane.AnySeatsAssigned()) NextLocation();
        if (airplane.State == WW_Airplane.STATE.flying) journey.PlayTrick();
    }

    public void NextLocation()
    {
        if (airplane.IsLanded) journey.TakeOff();
    }

    /// <summary>Starts the plane's landing, unless it is already landing.</summary>
    public void LandAirplane() => journey.Land();

    void GreetPlane()
    {
        const float MaxGreetingDelay = .8f;
        foreach (var character in characters.FindAll(IsAtCurrentLocation))
            CallWhileActive(GameRandom.Range(0, MaxGreetingDelay), () => character.Greet(greetPlanePoint));
    }

    bool IsAtCurrentLocation(WW_Character character) => character.DragParent == CurrentLocation.Transform;

    /// <summary>Calls an action after a delay, unless the player leaves the scene first.</summary>
    /// <param name="delay">Delay before the call, in seconds.</param>
    internal void CallWhileActive(float delay, Action action) => Routines.Add(After(delay, action));

    /// <summary>Starts a coroutine that is stopped when the player leaves the scene.</summary>
    internal Coroutine RunWhileActive(IEnumerator<Wait> steps)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(RunCoroutine(steps));
        return Routines[^1];
    }

    void CharacterTapped(WW_Character character)
    {
        ResetTimeout();
        if (!airplane.IsLanded) AirplaneTapped();
        if (CurrentLocation != antarctica) return;
        if (antarctica.GetSlideFromCharacter(character) is { } slide) character.Slide(slide.slideLine);
        else if (antarctica.IsCharacterOnIce(character)) antarctica.SlipOnIce(character);
    }

    void CharacterIceCheck(WW_Character character) => character.onIce = antarctica.IsCharacterOnIce(character);

    void CharacterSnapped(WW_Character character, BaseSnapPeg peg)
    {
        if (IsActiveScene) ResetTimeout();
        if (airplane.IsLanded || !airplane.IsPassenger(character, interiorOnly: false)) return;
        character.SetInteractable(false);
    }

    void CharacterBeginDrag(WW_Character character)
    {
        character.SetDragParent(CurrentLocation.Transform);
        ResetTimeout();
    }

    internal void PlayLocationMusic() => locationMusic.SwitchLocationMusic(CurrentLocation);

    public void PlayAudioEvent(AudioId id, float fade)
    {
        if (PlayAudio(id, fade) < 1) PlayVO(id);
    }

    public void StopAudioEvent(AudioId id, float fade) => StopAudio(id, fade);
}
