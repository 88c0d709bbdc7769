namespace Mobbi.PlayHouse;

/// <summary>
/// Controller of the playroom sub-scene. Connects the kids with the furniture, brings in a random friend, starts the dance, and prompts an
/// idle player.
/// </summary>
sealed class PlayroomController : AbstractSceneController<PlayroomController>
{
    enum TimeoutAction { None, Bounce, RockingHorse, Strum, Slide, Radio, Guitar, Draw }

    /// <summary>Sound source for the kids, the lamp and the drawer.</summary>
    public SoundSource aSource = null!;

    /// <summary>Two inactive friends. One of them, chosen at random, is activated.</summary>
    public PlayroomKid[] playroomAlternateKids = [];

    public Transform friendSpawnPoint = null!;

    /// <summary>Resting spots on the couch.</summary>
    public SnapMarker[] bounceCheckMarkers = [];

    /// <summary>Resting spots on the slide, from top to bottom.</summary>
    public SnapMarker[] slideCheckMarkers = [];

    /// <summary>Path down the slide. It begins with the positions of <see cref="slideCheckMarkers"/>.</summary>
    public Transform[] slidePoints = [];

    /// <summary>Pegs (<see cref="BaseSnapPeg"/>) on the steps of the slide, from bottom to top, followed by the peg on its top.</summary>
    public BaseSnapPeg[] slideStepPegs = [];

    public BaseSnapPeg slideEndSnapPeg = null!;
    public Transform bottomStepsPoint = null!;
    public PlayroomBoopPoint[] boopPoints = [];
    public PlayroomRockingHorse playroomRockingHorse = null!;
    public Transform rockingHorseBackflipPoint = null!;
    public Transform runAwayPoint = null!;

    /// <summary>Curve of the damped movement with which the rocking horse comes to rest.</summary>
    public KeyframeCurve rockingHorseReturn = HouseCurves.Wobble;

    public PlayroomGuitar playroomGuitar = null!;
    public PlayroomRadio radio = null!;
    public PlayroomBalloonDraw balloonDraw = null!;

    /// <summary>Kids who dance, play the guitar and climb the slide, without the teddy bear.</summary>
    public List<PlayroomKid> KidsInScene { get; } = [];

    public RoomBounds Dimensions { get; set; }

    /// <summary>All resting spots onto which a kid can be dropped.</summary>
    public SnapMarker[] EnvironmentCheckMarkers { get; private set; } = [];

    public BaseSnapPeg SlideStartSnapPeg => slideStepPegs[^1];

    public BaseSnapPeg RockingHorseSnapPeg => playroomRockingHorse.saddle;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var kid in KidsInScene.Where(static kid => kid.IsOnCouch)) kid.Bouncing.PlayInvitationBounce();
    }

    public override void HandleTimeOut() => PickTimeout(GameRandom.Range(0, 4));

    /// <summary>Prompts the player with the first possible prompt in a fixed sequence.</summary>
    /// <param name="entry">Index in the sequence at which the search starts.</param>
    public void PickTimeout(int entry)
    {
        const int FirstToy = (int)TimeoutAction.Radio - 1;
        const int EntryCount = (int)TimeoutAction.Draw;
        while (entry < EntryCount && !PerformTimeoutAction((TimeoutAction)(entry + 1)))
        {
            entry++;
            if (entry == FirstToy) entry = GameRandom.Range(FirstToy, EntryCount);
        }
    }

    public void AllSceneKidsWOW(Transform timeoutObject)
    {
        foreach (var kid in KidsInScene) kid.PlayWowAudio(timeoutObject);
    }

    /// <summary>Starts or stops the dance of all kids.</summary>
    public void SceneKidsDance(bool value)
    {
        var happyKid = GameRandom.Pick(KidsInScene);
        foreach (var kid in KidsInScene)
        {
            if (!value) kid.StopDancing();
            else if (kid.CanDance) kid.StartDancing(happyAnimation: kid == happyKid);
        }
    }

    // Activates the friend before the room is visible from the neighbouring room.
    protected override void OnCreated()
    {
        base.OnCreated();
        EnvironmentCheckMarkers = [.. bounceCheckMarkers, .. slideCheckMarkers];
        var friend = GameRandom.Pick(playroomAlternateKids);
        friend.Transform.SetPose(friendSpawnPoint.Position, friendSpawnPoint.Rotation);
        friend.Object.IsActive = true;
        KidsInScene.Add(friend);
    }

    /// <summary>Plays a prompt. Returns false if the prompt does not match what the kids are doing.</summary>
    bool PerformTimeoutAction(TimeoutAction type) => type switch
    {
        TimeoutAction.Bounce => TryWithFirstKid(static kid => kid.IsOnCouch, static kid => kid.Bouncing.PlayInvitationBounce()),
        TimeoutAction.RockingHorse => TryWithFirstKid(static kid => kid.IsOnHorse, _ => playroomRockingHorse.ClickHorse()),
        TimeoutAction.Strum => TryWithFirstKid(static kid => kid.IsHoldingGuitar, kid =>
        {
            kid.StrumGuitar();
            DrawAttentionTo(playroomGuitar, playroomGuitar.PlayLittleStrum);
        }),
        TimeoutAction.Slide => TryWithFirstKid(static kid => kid.IsOnSlide, static kid =>
        {
            kid.TransitionCompleteWave();
            // Also wobbles, because the posts of the slide hide the waving hand.
            kid.Transform.Wobble();
        }),
        TimeoutAction.Radio => DrawAttentionTo(radio, radio.StaticWobble),
        TimeoutAction.Guitar => !playroomGuitar.IsSnapped && DrawAttentionTo(playroomGuitar, playroomGuitar.StaticWobble),
        TimeoutAction.Draw => DrawAttentionTo(balloonDraw, balloonDraw.DrawWobble),
        _ => false,
    };

    /// <summary>Performs an action with the first kid that matches. Returns false if no kid matches.</summary>
    bool TryWithFirstKid(Predicate<PlayroomKid> match, Action<PlayroomKid> action)
    {
        if (KidsInScene.Find(match) is not { } kid) return false;
        action(kid);
        return true;
    }

    /// <summary>Makes a toy wobble while all kids look at it. Always returns true.</summary>
    bool DrawAttentionTo(Component component, Action wobble)
    {
        wobble();
        AllSceneKidsWOW(component.Transform);
        return true;
    }
}
