namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Runs the trip around the world: which land is shown, when the plane leaves and lands, and who may sit where and hold what.
/// </summary>
public sealed class WW_Controller : AirplaneSceneController<WW_Controller>
{
    const float MusicFade = .5f;

    // Lands that are not shown are switched off, and put where no finger, peg or ice of theirs is near anything.
    static readonly Vector3 parked = new(0, -50, 0);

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

    /// <summary>In the order in which they are visited.</summary>
    public List<WW_Location> locations = [];

    public China china = null!;
    public Island island = null!;
    public Antarctica antarctica = null!;
    public WW_Airplane airplane = null!;
    public WW_FoodBox china_foodbox = null!, island_foodbox = null!;
    public LightingZone stage = null!;

    /// <summary>The sky around the flying plane. By its place the view is moved while that flies.</summary>
    public Transform flyingCamera = null!;

    /// <summary>Whom the inhabitants turn to when they greet.</summary>
    public Transform greetPlanePoint = null!;

    /// <summary>The land that is shown, or during a flight the next one; -1 begins anywhere.</summary>
    public int ixLocation = -1;

    readonly List<ITransitionOutHandler> transitionOutHandlers = [];
    Coroutine? landing;
    AudioId music, ambient;
    bool FirstTimeInSky = true, isTravelling;

    public WW_Location CurrentLocation { get; private set; } = null!;

    SubSceneCamera View => SubSceneSession.Of(this).Camera;

    bool IsLanded => airplane.State == WW_Airplane.STATE.landed;

    public void RegisterTransitionOutHandler(ITransitionOutHandler handler)
    {
        if (!transitionOutHandlers.Contains(handler)) transitionOutHandlers.Add(handler);
    }

    public void UnregisterTransitionOutHandler(ITransitionOutHandler handler) => transitionOutHandlers.Remove(handler);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        SwitchLocationMusic(CurrentLocation);
        foreach (var character in characters) Begin(BumpBackOnToIce(character));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var handler in transitionOutHandlers) handler.OnTransitionOut();
        StopMusic();
    }

    /// <summary>A shut plane asks to be opened; else somebody waves.</summary>
    public override void HandleTimeOut()
    {
        if (!airplane.IsOpen) airplane.HandleTimeOut();
        else characters.FindAll(one => one.Seat is null && one.IsIdle() && IsHere(one)).RandomElement()?.HandleTimeOut();
    }

    public void PlayAudioEvent(AudioId id, float fade)
    {
        if (PlayAudio(id, fade) < 1) PlayVO(id);
    }

    public void StopAudioEvent(AudioId id, float fade) => StopAudio(id, fade);

    public void NextLocation()
    {
        if (!IsLanded) return;
        isTravelling = true;
        ixLocation = (ixLocation + 1) % locations.Count;
        MakePassengersDraggable(false);
        airplane.Close();
        airplane.TakeOff();
        Routines.Add(After(WW_Airplane.CameraCut, () => ShowFlight(true)));
    }

    /// <summary>One that waits for a trick to end is not begun again.</summary>
    public void LandAirplane()
    {
        if (landing is not { IsRunning: true }) landing = Begin(Landing());
    }

    /// <summary>A flight that was left has ended in the land that it was bound for.</summary>
    protected override void Prepare()
    {
        if (!isTravelling) return;
        // Sent off while the view was leaving, it would still take that into the sky.
        foreach (var routine in Routines) routine.Stop();
        airplane.LandAtOnce();
        SetActiveLocation(meltSeconds: 0);
        Arrive();
        ResetCamera();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        china_foodbox.SpawnFoodEvent += OnSpawnItem;
        island_foodbox.SpawnFoodEvent += OnSpawnItem;
        airplane.LidTappedEvent += AirplaneTapped;
        airplane.animationEvents.AirplaneGreetEvent += GreetPlane;
        foreach (var events in characters.Select(static one => one.Require<WW_AnimationEvents>()).Append(airplane.animationEvents))
        {
            events.PlayAudioEvent += PlayAudioEvent;
            events.StopAudioEvent += StopAudioEvent;
        }
        if (ixLocation < 0 || ixLocation >= locations.Count) ixLocation = Chance.Between(0, locations.Count);
        CurrentLocation = locations[ixLocation];
    }

    protected override void OnStarted()
    {
        characters.ForEach(Welcome);
        SetActiveLocation(meltSeconds: 0);
        CurrentLocation.Arrived();
        base.OnStarted();
    }

    static bool MayHold(WW_Character character, WW_Item item) => item.isHoldable && (!item.requiresHands || character.hasHands);

    // It ends when the child leaves.
    Coroutine Begin(IEnumerator<Wait> steps)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(Run(steps));
        return Routines[^1];
    }

    bool IsHere(WW_Character character) => character.DragParent == CurrentLocation.Transform;

    void Welcome(WW_Character character)
    {
        if (!character.isOversized) airplane.RegisterPassenger(character);
        airplane.RegisterExteriorPassenger(character);
        foreach (var location in locations)
            character.AddSnapPegs(character.isOversized ? location.pegs : location.pegs.Concat(location.pegsOversizedRestricted));
        switch (character.id)
        {
            case WW_Character.CharacterId.Pilot: airplane.AssignSeat(character, 1); break;
            case WW_Character.CharacterId.Rulla: airplane.AssignSeat(character, 2); break;
            case WW_Character.CharacterId.Gulvo: airplane.AssignSeat(character, 3); break;
            case WW_Character.CharacterId.Toucan: island.PlaceInTree(character); break;
            case WW_Character.CharacterId.BabyPanda: china.PlaceInTree(character); break;
        }
        character.OnTapEvent += CharacterTapped;
        character.OnCollisionEnterEvent += CharacterIceCheck;
        character.CheckForIceEvent += CharacterIceCheck;
        character.SnapToPegEvent += CharacterSnapped;
        character.OnBeingDragEvent += CharacterBeginDrag;
    }

    void SetActiveLocation(float meltSeconds)
    {
        CurrentLocation = locations[ixLocation];
        foreach (var location in locations)
        {
            bool isShown = location == CurrentLocation;
            // It moves asleep: whoever falls or slides in it minds where the ground is.
            if (!isShown) location.Object.IsActive = false;
            location.Transform.LocalPosition = isShown ? default : parked;
            location.Object.IsActive = isShown;
        }
        if (meltSeconds > 0) stage.FadeTo(CurrentLocation.mood, meltSeconds);
        else stage.Lighting = CurrentLocation.mood;
    }

    void AirplaneTapped()
    {
        ResetTimeout();
        if (IsLanded && airplane.HasBeenOpened && airplane.AnySeatsAssigned()) NextLocation();
        if (airplane.State != WW_Airplane.STATE.flying) return;
        if (airplane.Thrust() == 2) Begin(EngageLoopCamera());
        if (!FirstTimeInSky && airplane.ThrustCount <= Chance.Between(1, 3)) return;
        FirstTimeInSky = false;
        LandAirplane();
    }

    IEnumerator<Wait> Landing()
    {
        while (airplane.IsThrusting) yield return Wait.Frame;
        airplane.Land();
        Routines.Add(After(WW_Airplane.CameraReturn, ResetCamera));
        SetActiveLocation(meltSeconds: WW_Airplane.CameraReturn);
        ResetTimeout();
        yield return Wait.Seconds(2);
        SwitchLocationMusic(CurrentLocation);
        while (!IsLanded) yield return Wait.Frame;
        ResetTimeout();
        Arrive();
    }

    void Arrive()
    {
        isTravelling = false;
        MakePassengersDraggable(true);
        CurrentLocation.Arrived();
    }

    void GreetPlane()
    {
        foreach (var character in characters.FindAll(IsHere))
            Routines.Add(After(Chance.Between(0, .8f), () => character.Greet(greetPlanePoint)));
    }

    void ResetCamera() => ShowFlight(false);

    void ShowFlight(bool isShown)
    {
        flyingCamera.Object.IsActive = isShown;
        View.Pose = isShown ? View.DefaultPose.Moved(flyingCamera.LocalPosition) : View.DefaultPose;
    }

    // Up and back, so that the whole loop is seen.
    IEnumerator<Wait> EngageLoopCamera()
    {
        var flying = View.DefaultPose.Moved(flyingCamera.LocalPosition);
        View.MoveTo(flying.Moved(-4, 7, -15), 1);
        yield return Wait.Seconds(1);
        View.MoveTo(flying, 1);
    }

    void SwitchLocationMusic(WW_Location location)
    {
        StopMusic();
        (music, ambient) = location switch
        {
            China => (AudioId.ChinaMusicLoop, AudioId.ChinaAmbient),
            Island => (AudioId.IslandMusicLoop, AudioId.IslandAmbient),
            Antarctica => (AudioId.AntarcticaMusicLoop, AudioId.AntarcticaAmbient),
            _ => (music, ambient),
        };
        if (BackgroundMusic.IsAllowed) PlayAudio(music, MusicFade);
        PlayAudio(ambient, MusicFade);
    }

    void StopMusic()
    {
        StopAudio(music, MusicFade);
        StopAudio(ambient, MusicFade);
    }

    void CharacterTapped(WW_Character character)
    {
        ResetTimeout();
        if (!IsLanded) AirplaneTapped();
        if (CurrentLocation != antarctica) return;
        if (antarctica.GetSlideFromCharacter(character) is { } slide) character.Slide(slide.slideLine);
        else if (antarctica.IsCharacterOnIce(character)) antarctica.SlipOnIce(character);
    }

    void CharacterIceCheck(WW_Character character) => character.onIce = antarctica.IsCharacterOnIce(character);

    void CharacterSnapped(WW_Character character, BaseSnapPeg peg)
    {
        if (IsActiveScene) ResetTimeout();
        if (!IsLanded && airplane.IsPassenger(character, interiorOnly: false)) character.IsDraggable = character.IsTappable = false;
    }

    void CharacterBeginDrag(WW_Character character)
    {
        character.SetDragParent(CurrentLocation.Transform);
        ResetTimeout();
    }

    IEnumerator<Wait> BumpBackOnToIce(WW_Character character)
    {
        yield return Wait.Seconds(Chance.Between(5, 18f));
        while (true)
        {
            if (CurrentLocation == antarctica && IsHere(character) && character.IsLoose && !antarctica.IsCharacterOnIce(character))
                antarctica.MoveTowardsCentreIce(character);
            yield return Wait.Seconds(Chance.Between(5, 8f));
        }
    }

    void MakePassengersDraggable(bool value)
    {
        // All are set free, also whoever was pulled off again before the plane had gone.
        foreach (var character in value ? characters : airplane.GetPassengers()) character.IsDraggable = character.IsTappable = value;
        foreach (var item in airplane.GetLuggage()) item.Draggable = value;
    }

    void OnSpawnItem(WW_Item item)
    {
        ResetTimeout();
        foreach (var location in locations) item.draggableItem.AddSnapPegs(location.pegs);
        if (item.connectsToStud) airplane.RegisterExteriorLuggage(item.draggableItem);
        else airplane.RegisterLuggage(item.draggableItem);
        item.DragParent = CurrentLocation.Transform;
        item.OnBeginDragEvent += OnDragItem;
        item.HandleTapEvent += _ => ResetTimeout();
    }

    void OnDragItem(WW_Item item)
    {
        ResetTimeout();
        item.DragParent = CurrentLocation.Transform;
        china_foodbox.Close();
        island_foodbox.Close();
        item.draggableItem.ClearSnapToCharacters();
        item.draggableItem.AddSnapToCharacters(characters.Where(character => MayHold(character, item)
            && (!airplane.IsPassenger(character, interiorOnly: true) || item.isEdible && airplane.IsThereRoomToEat(character))));
    }
}
