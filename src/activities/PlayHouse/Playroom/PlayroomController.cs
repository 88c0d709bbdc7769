namespace Mobbi.PlayHouse;

/// <summary>
/// Runs the playroom: knows its couch, slide and horse, lets a friend come, starts the dance, and invites a child who does nothing.
/// </summary>
sealed class PlayroomController : AbstractSceneController<PlayroomController>
{
    enum TimeoutAction { None, Bounce, RockingHorse, Strum, Slide, Radio, Guitar, Draw }

    /// <summary>The kids, the lamp and the drawer are heard through this.</summary>
    public SoundSource aSource = null!;

    /// <summary>Two friends who wait switched off; one of them comes.</summary>
    public PlayroomKid[] playroomAlternateKids = [];

    public Transform friendSpawnPoint = null!;

    /// <summary>The resting spots on the couch, and those along the slide from its top.⧉2</summary>
    public SnapMarker[] bounceCheckMarkers = [];
    public SnapMarker[] slideCheckMarkers = [];

    /// <summary>The way down the slide. Its first points are those of its resting spots.</summary>
    public Transform[] slidePoints = [];

    /// <summary>From the lowest step to the seat at the top.</summary>
    public BaseSnapPeg[] slideStepPegs = [];

    public BaseSnapPeg slideEndSnapPeg = null!;
    public Transform bottomStepsPoint = null!;
    public PlayroomBoopPoint[] boopPoints = [];
    public PlayroomRockingHorse playroomRockingHorse = null!;
    public Transform rockingHorseBackflipPoint = null!;
    public Transform runAwayPoint = null!;
    /// <summary>How the horse swings to and fro and comes to rest.</summary>
    public KeyCurve rockingHorseReturn = HouseCurves.Wobble;

    public PlayroomGuitar playroomGuitar = null!;
    public PlayroomRadio radio = null!;
    public PlayroomBalloonDraw balloonDraw = null!;

    /// <summary>Those who dance, play the guitar and climb: not the bear.</summary>
    public List<PlayroomKid> KidsInScene { get; } = [];

    public RoomBounds Dimensions { get; set; }

    /// <summary>Every spot that a kid can be dropped onto.</summary>
    public SnapMarker[] EnvironmentCheckMarkers { get; private set; } = [];

    public BaseSnapPeg SlideStartSnapPeg => slideStepPegs[^1];

    public BaseSnapPeg RockingHorseSnapPeg => playroomRockingHorse.saddle;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var kid in KidsInScene.Where(static kid => kid.IsOnCouch)) kid.Bouncing.InvitationToPlayBounce();
    }

    public override void HandleTimeOut() => PickTimeout(Chance.Range(0, 4));

    /// <summary>Begins at an entry of the chain of invitations, and takes the first that fits.</summary>
    public void PickTimeout(int entry)
    {
        const int FirstToy = (int)TimeoutAction.Radio - 1;
        const int Entries = (int)TimeoutAction.Draw;
        while (entry < Entries && !PerformTimeoutAction((TimeoutAction)(entry + 1)))
            entry = entry + 1 == FirstToy ? Chance.Range(FirstToy, Entries) : entry + 1;
    }

    public void AllSceneKidsWOW(Transform timeoutObject)
    {
        foreach (var kid in KidsInScene) kid.PlayWowAudio(timeoutObject);
    }

    public void SceneKidsDance(bool value)
    {
        var happyOne = Chance.Pick(KidsInScene);
        foreach (var kid in KidsInScene)
        {
            if (!value) kid.StopDancing();
            else if (kid.CanDance) kid.StartDancing(kid == happyOne);
        }
    }

    // The friend is there before the child can see the room from next door.
    protected override void OnCreated()
    {
        base.OnCreated();
        EnvironmentCheckMarkers = [.. bounceCheckMarkers, .. slideCheckMarkers];
        var friend = Chance.Pick(playroomAlternateKids);
        friend.Transform.SetPose(friendSpawnPoint.Position, friendSpawnPoint.Rotation);
        friend.Object.IsActive = true;
        KidsInScene.Add(friend);
    }

    /// <summary>False if it does not fit what the kids are doing.</summary>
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
            // The posts of the slide hide the hand.
            kid.Transform.Wobble();
        }),
        TimeoutAction.Radio => PointOut(radio, radio.StaticWobble),
        TimeoutAction.Guitar => !playroomGuitar.IsSnapped && PointOut(playroomGuitar, playroomGuitar.StaticWobble),
        TimeoutAction.Draw => PointOut(balloonDraw, balloonDraw.DrawWobble),
        _ => false,
    };

    bool TryWithFirst(Predicate<PlayroomKid> fits, Action<PlayroomKid> act)
    {
        if (KidsInScene.Find(fits) is not { } kid) return false;
        act(kid);
        return true;
    }

    bool PointOut(Component component, Action wobble)
    {
        wobble();
        AllSceneKidsWOW(component.Transform);
        return true;
    }
}
