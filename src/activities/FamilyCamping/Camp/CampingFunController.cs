namespace Mobbi.FamilyCamping;

/// <summary>Controller of the camp sub-scene. Each tap on the van unpacks the next object or person. Then the kids play ball.</summary>
public sealed class CampingFunController : CampingController<CampingFunController>
{
    /// <summary>Number of objects and people inside the van. All others are on its roof.</summary>
    public const int insideVanCount = 5;

    public CampingFunBall beachBall = null!;
    public List<CampingFunChild> children = [];
    public List<CampingFunHuman> parents = [];
    public CampingFunVan van = null!;

    /// <summary>Objects and people on and in the van, in unpacking order.</summary>
    public List<SceneObject> sceneObjectGOs = [];

    /// <summary>Parent of all unpacked objects and people.</summary>
    public Transform personAndPropParent = null!;

    public ParticleSystem fartParticles = null!;

    /// <summary>Pegs on the seats of the canoe at the camp.</summary>
    public CampingFunSnapPeg[] canoePegs = [];

    /// <summary>Collider of the loaded van, including the luggage on the roof.</summary>
    public Collider vanColliderBig = null!;

    /// <summary>Collider of the empty van.</summary>
    public Collider vanColliderSmall = null!;

    /// <summary>Z coordinate of the centre line of the kids' ball game, in units.</summary>
    public float ballGameDepth;

    readonly VanUnpacking unpacking;
    bool hasVanDrivenOn;

    public CampingFunController() => unpacking = new(this);

    public static class AudioId
    {
        public const string JumpFromVan = "Jump";
        public const string VanBeep = "VanBeep";
        public const string VanFart = "VanSmokeFart";
        public const string VanDoorOpen = "VanDoorOpen";
        public const string VanDoorClose = "VanDoorClose";
        public const string Woo = "VanWoooVO";
        public const string Effort = "EffortVO";
        public const string Startled = "VanStartledVO";
        public const string Wave = "VanWaveVO";
        public const string TimeOutPrompt = "Prompt";
        public const string TeapotWhistle = "TeaPotWhistle";
        public const string StoolWobble = "StoolWobble";
        public const string GuitarStrum = "UkePrompt";
        public const string BrickClick = "BrickClick";
        public const string BrickUnclick = "BrickUnClick";
        public const string StopLoops = "StopAllLoops";
    }

    public BallGame BallGame { get; private set; } = null!;

    public bool isVanEmpty => unpacking.IsDone;

    internal IEnumerable<CampingFunHuman> AllPeople => parents.Concat(children);

    public void RegisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.AddSnapToCharacter(holder);

    public void UnregisterBallHolder(ICanHoldItem holder) => beachBall.Draggable.RemoveSnapToCharacter(holder);

    public void PlayStartledAudio() => PlayVanSound(AudioId.Startled);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        BallGame.Resume();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (beachBall.IsLost) BallGame.HandleLostBall();
        if (hasVanDrivenOn) return;
        hasVanDrivenOn = true;
        van.DriveOn([.. AllPeople]);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        beachBall.Draggable.CancelDrag();
        foreach (var parent in parents) parent.StopGuitar();
        Sound.RaiseEvent(AudioId.StopLoops, Transform);
    }

    public override void HandleTimeOut()
    {
        if (isVanEmpty) PromptWithChild();
        else unpacking.ShowHint();
    }

    protected override void Prepare() => BallGame.Prepare();

    protected override void OnCreated()
    {
        base.OnCreated();
        vanColliderSmall.IsEnabled = false;
        unpacking.LoadVan();
        van.OnTap += HandleVanTap;
        BallGame = new(this);
        foreach (var person in AllPeople)
        {
            beachBall.personColliders.Add(person.bodyCollider);
            person.OnHumanTap += BallGame.HandlePersonTap;
            person.OnRemovedFromVan += HandlePersonRemovedFromVan;
        }
    }

    void PromptWithChild()
    {
        if (beachBall.GetHolder() is { } holder) holder.ThrowBallTo(beachBall, default, throwStraightUp: true);
        else GameRandom.Pick(children).WaveAt(MainCamera.Transform);
    }

    void HandleVanTap()
    {
        ResetTimeout();
        if (isVanEmpty) HonkOrFart();
        else unpacking.Continue();
    }

    void HonkOrFart()
    {
        const float FartProbability = .1f;
        bool isFart = GameRandom.Happens(FartProbability);
        if (isFart) fartParticles.Play();
        PlayVanSound(isFart ? AudioId.VanFart : AudioId.VanBeep);
    }

    void HandlePersonRemovedFromVan(CampingFunHuman person)
    {
        if (person.Seat is null) (person as CampingFunChild)?.Register();
        if (!isVanEmpty) person.PerformRandomTapEvent();
    }

    /// <summary>Calls an action after a delay in seconds, unless the player leaves the camp in the meantime.</summary>
    internal void AfterIfActive(float seconds, Action action)
    {
        Routines.RemoveAll(static routine => !routine.IsRunning);
        Routines.Add(After(seconds, action));
    }

    internal void PlayVanSound(string sound) => Sound.RaiseEvent(sound, van.Transform);
}
