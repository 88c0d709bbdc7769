namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the playroom. Connects the kids with the furniture, brings in a random friend, starts the dance, and invites an idle
/// player to play.
/// </summary>
sealed class PlayroomController : AbstractSceneController<PlayroomController>
{
    enum TimeoutAction { None, Bounce, RockingHorse, Strum, Slide, Radio, Guitar, Draw }

    /// <summary>Source for the sounds of the kids, the lamp and the drawer.</summary>
    public SoundSource aSource = null!;

    /// <summary>Two inactive friends, one of whom is activated at random.</summary>
    public PlayroomKid[] playroomAlternateKids = [];

    public Transform friendSpawnPoint = null!;

    /// <summary>Resting spots on the couch.</summary>
    public SnapMarker[] bounceCheckMarkers = [];

    /// <summary>Resting spots on the slide, from the top.</summary>
    public SnapMarker[] slideCheckMarkers = [];

    /// <summary>Path down the slide. It begins with the points of <see cref="slideCheckMarkers"/>.</summary>
    public Transform[] slidePoints = [];

    /// <summary>Pegs on the steps, from the lowest, and on the seat at the top of the slide.</summary>
    public BaseSnapPeg[] slideStepPegs = [];

    public BaseSnapPeg slideEndSnapPeg = null!;
    public Transform bottomStepsPoint = null!;
    public PlayroomBoopPoint[] boopPoints = [];
    public PlayroomRockingHorse playroomRockingHorse = null!;
    public Transform rockingHorseBackflipPoint = null!;
    public Transform runAwayPoint = null!;

    /// <summary>Movement with which the rocking horse comes to rest.</summary>
    public KeyCurve rockingHorseReturn = HouseCurves.Wobble;

    public PlayroomGuitar playroomGuitar = null!;
    public PlayroomRadio radio = null!;
    public PlayroomBalloonDraw balloonDraw = null!;

    /// <summary>The kids who dance, play the guitar and climb. The teddy bear is not included.</summary>
    public List<PlayroomKid> KidsInScene { get; } = [];

    public RoomBounds Dimensions { get; set; }

    /// <summary>All resting spots onto which a kid can be dropped.</summary>
    public SnapMarker[] EnvironmentCheckMarkers { get; private set; } = [];

    public BaseSnapPeg SlideStartSnapPeg => slideStepPegs[^1];

    public BaseSnapPeg RockingHorseSnapPeg => playroomRockingHorse.saddle;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var kid in KidsInScene.Where(static kid => kid.IsOnCouch)) kid.Bouncing.InvitationToPlayBounce();
    }

    public override void HandleTimeOut() => PickTimeout(Chance.Range(0, 4));

    /// <summary>Starts with an entry in the sequence of prompts, and performs the first one that is possible.</summary>
    public void PickTimeout(int entry)
    {
        const int FirstToy = (int)TimeoutAction.Radio - 1;
        const int EntryCount = (int)TimeoutAction.Draw;
        while (entry < EntryCount && !PerformTimeoutAction((TimeoutAction)(entry + 1)))
        {
            entry++;
            if (entry == FirstToy) entry = Chance.Range(FirstToy, EntryCount);
        }
    }

    public void AllSceneKidsWOW(Transform timeoutObject)
    {
        foreach (var kid in KidsInScene) kid.PlayWowAudio(timeoutObject);
    }

    /// <summary>Starts or stops the dance of all kids.</summary>
    public void SceneKidsDance(bool value)
    {
        var happyKid = Chance.Pick(KidsInScene);
        foreach (var kid in KidsInScene)
        {
            if (!value) kid.StopDancing();
            else if (kid.CanDance) kid.StartDancing(happyAnimation: kid == happyKid);
        }
    }

    // The friend has to be there before the player can see the room from the neighbouring one.
    protected override void OnCreated()
    {
        base.OnCreated();
        EnvironmentCheckMarkers = [.. bounceCheckMarkers, .. slideCheckMarkers];
        var friend = Chance.Pick(playroomAlternateKids);
        friend.Transform.SetPose(friendSpawnPoint.Position, friendSpawnPoint.Rotation);
        friend.Object.IsActive = true;
        KidsInScene.Add(friend);
    }

    /// <summary>Performs a prompt. Returns false if it does not fit what the kids are doing.</summary>
    bool PerformTimeoutAction(TimeoutAction type) => type switch
    {
        TimeoutAction.Bounce => TryWithFirst(static kid => kid.IsOnCouch, static kid => kid.Bouncing.InvitationToPlayBounce()),
        TimeoutAction.RockingHorse => TryWithFirst(static kid => kid.IsOnHorse, _ => playroomRockingHorse.ClickHorse()),
        TimeoutAction.Strum => TryWithFirst(static kid => kid.IsHoldingGuitar, kid =>
        {
            kid.StrumGuitar();
            PointOut(playroomGuitar, playroomGuitar.PlayLittleStrum);
        }),
        TimeoutAction.Slide => TryWithFirst(static kid => kid.IsOnSlide, static kid =>
        {
            kid.TransitionCompleteWave();
            // The posts of the slide hide the waving hand.
            kid.Transform.Wobble();
        }),
        TimeoutAction.Radio => PointOut(radio, radio.StaticWobble),
        TimeoutAction.Guitar => !playroomGuitar.IsSnapped && PointOut(playroomGuitar, playroomGuitar.StaticWobble),
        TimeoutAction.Draw => PointOut(balloonDraw, balloonDraw.DrawWobble),
        _ => false,
    };

    /// <summary>Performs an action with the first kid that matches. Returns false if there is none.</summary>
    bool TryWithFirst(Predicate<PlayroomKid> match, Action<PlayroomKid> action)
    {
        if (KidsInScene.Find(match) is not { } kid) return false;
        action(kid);
        return true;
    }

    /// <summary>Makes a toy wobble, and all kids look at it.</summary>
    bool PointOut(Component component, Action wobble)
    {
        wobble();
        AllSceneKidsWOW(component.Transform);
        return true;
    }
}
