namespace Mobbi.PlayHouse;

/// <summary>Runs the playroom: knows its couch, slide and horse, lets a friend come, starts the dance, and invites a child who does nothing.</summary>
sealed class PlayroomController : AbstractSceneController<PlayroomController>
{
    /// <summary>The kids, the lamp and the drawer are heard through this.</summary>
    public SoundSource aSource = null!;

    /// <summary>Two friends who wait switched off; one of them comes.</summary>
    public PlayroomKid[] playroomAlternateKids = [];

    public Transform friendSpawnPoint = null!;

    /// <summary>The resting spots on the couch, and those along the slide from its top.</summary>
    public SnapMarker[] bounceCheckMarkers = [], slideCheckMarkers = [];

    /// <summary>The way down the slide. Its first points are those of its resting spots.</summary>
    public Transform[] slidePoints = [];

    /// <summary>From the lowest step to the seat at the top.</summary>
    public BaseSnapPeg[] slideStepPegs = [];

    public BaseSnapPeg slideEndSnapPeg = null!;
    public Transform bottomStepsPoint = null!;
    public PlayroomBoopPoint[] boopPoints = [];
    public PlayroomRockingHorse playroomRockingHorse = null!;
    public Transform rockingHorseBackflipPoint = null!, runAwayPoint = null!;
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

    /// <summary>Begins somewhere in a chain of invitations, and takes the first that fits.</summary>
    public override void HandleTimeOut()
    {
        Func<bool>[] chain = [InviteToBounce, InviteToRock, InviteToStrum, InviteToSlide];
        if (chain.Skip(Chance.Between(0, chain.Length)).Any(static invite => invite())) return;
        int choice = Chance.Between(0, 3);
        if (choice == 0) PointOut(radio, radio.StaticWobble);
        else if (choice == 1 && !playroomGuitar.IsSnapped) PointOut(playroomGuitar, playroomGuitar.StaticWobble);
        else PointOut(balloonDraw, balloonDraw.DrawWobble);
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

    bool InviteToBounce() => WithFirst(static kid => kid.IsOnCouch, static kid => kid.Bouncing.InvitationToPlayBounce());

    bool InviteToRock() => WithFirst(static kid => kid.IsOnHorse, _ => playroomRockingHorse.ClickHorse());

    bool InviteToStrum() => WithFirst(static kid => kid.IsHoldingGuitar, kid =>
    {
        kid.StrumGuitar();
        PointOut(playroomGuitar, playroomGuitar.PlayLittleStrum);
    });

    bool InviteToSlide() => WithFirst(static kid => kid.IsOnSlide, kid => kid.WaveAt(Object.Scene.Eye!.Transform));

    bool WithFirst(Predicate<PlayroomKid> fits, Action<PlayroomKid> act)
    {
        if (KidsInScene.Find(fits) is not { } kid) return false;
        act(kid);
        return true;
    }

    void PointOut(Component thing, Action wobble)
    {
        wobble();
        foreach (var kid in KidsInScene) kid.PlayWowAudio(thing.Transform);
    }
}
