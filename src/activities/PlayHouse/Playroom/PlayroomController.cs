namespace Mobbi.PlayHouse;

/// <summary>Playroom scene controller. Connects the kids with the furniture, brings in a random friend, and starts the dance.</summary>
sealed class PlayroomController : AbstractSceneController<PlayroomController>
{
    /// <summary>Shared sound source for the kids, the lamp and the drawer.</summary>
    public SoundSource aSource = null!;

    /// <summary>Friends of the family's kids, initially inactive. A random one is activated when the room is created.</summary>
    public PlayroomKid[] playroomAlternateKids = [];

    public Transform friendSpawnPoint = null!;

    /// <summary>Snap points on the couch, where the player can drop a kid.</summary>
    public SnapMarker[] bounceCheckMarkers = [];

    /// <summary>Snap points on the slide, where the player can drop a kid, from top to bottom.</summary>
    public SnapMarker[] slideCheckMarkers = [];

    /// <summary>
    /// Points along the slide, from top to bottom. The first ones are at the positions of <see cref="slideCheckMarkers"/>.
    /// </summary>
    public Transform[] slidePoints = [];

    /// <summary>Snap pegs on the slide steps, from bottom to top. The last one is at the top of the slide.</summary>
    public BaseSnapPeg[] slideStepPegs = [];

    public BaseSnapPeg slideEndSnapPeg = null!;

    /// <summary>Spot in front of the slide steps, to which a tapped kid walks before climbing up.</summary>
    public Transform bottomStepsPoint = null!;

    /// <summary>Landing points for kids bumped off the end of the slide.</summary>
    public PlayroomBoopPoint[] boopPoints = [];

    public PlayroomRockingHorse playroomRockingHorse = null!;

    /// <summary>Landing point for a kid's backflip off the rocking horse.</summary>
    public Transform rockingHorseBackflipPoint = null!;

    /// <summary>
    /// Safe spot for frightened kids to run to. Also the landing point for a kid bumped off the slide if all <see cref="boopPoints"/> are
    /// taken.
    /// </summary>
    public Transform runAwayPoint = null!;

    /// <summary>Damped oscillation of the rocking horse as it comes to rest, over normalised time (0 to 1).</summary>
    public KeyframeCurve rockingHorseReturn = HouseCurves.Wobble;

    public PlayroomGuitar playroomGuitar = null!;
    public PlayroomRadio radio = null!;
    public PlayroomBalloonDraw balloonDrawer = null!;

    /// <summary>Cooldown after a dancing kid has cheered, during which the others do not cheer.</summary>
    public Cooldown cheerCooldown;

    readonly PlayroomPrompts prompts;

    public PlayroomController() => prompts = new(this);

    /// <summary>Type of prompt for an idle player.</summary>
    internal enum TimeoutAction { None, Bounce, RockingHorse, Strum, Slide, Radio, Guitar, Draw }

    /// <summary>Kids in the playroom who dance, play the guitar and climb the slide. Does not include the teddy bear.</summary>
    public List<PlayroomKid> KidsInScene { get; } = [];

    public RoomBounds HorizontalRange { get; set; }

    /// <summary>All snap points on the couch and the slide, where the player can drop a kid.</summary>
    public SnapMarker[] EnvironmentCheckMarkers { get; private set; } = [];

    public BaseSnapPeg SlideStartSnapPeg => slideStepPegs[^1];

    public BaseSnapPeg RockingHorseSnapPeg => playroomRockingHorse.saddle;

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

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var kid in KidsInScene.Where(static kid => kid.IsOnCouch)) kid.Bouncing.PlayInvitationBounce();
    }

    public override void HandleTimeOut() => prompts.PlayRandom();

    /// <inheritdoc cref="PlayroomPrompts.PlayFrom"/>
    public void PickTimeout(int firstPrompt) => prompts.PlayFrom(firstPrompt);

    /// <summary>Whether a snap point is on the couch rather than on the slide.</summary>
    public bool IsOnCouch(SnapMarker marker) => bounceCheckMarkers.Contains(marker);

    public void AllSceneKidsWOW(Transform timeoutObject)
    {
        foreach (var kid in KidsInScene) kid.PlayWowAudio(timeoutObject);
    }

    /// <summary>Makes all kids in the playroom start or stop dancing.</summary>
    public void SceneKidsDance(bool value)
    {
        var happyKid = GameRandom.Pick(KidsInScene);
        foreach (var kid in KidsInScene)
        {
            if (!value) kid.StopDancing();
            // A kid who is already dancing goes on, because starting again would delay its next cheer.
            else if (kid.CanDance && (kid == happyKid || !kid.IsDancing)) kid.StartDancing(happyAnimation: kid == happyKid);
        }
    }
}
