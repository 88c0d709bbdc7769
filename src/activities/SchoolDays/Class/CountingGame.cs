namespace Mobbi.SchoolDays;

/// <summary>
/// Component for a counting game with nine rounds. The player takes objects out of the cupboard one by one and puts them on the plinth,
/// while the game counts aloud. Each round needs one more object than the previous one.
/// </summary>
public sealed class CountingGame : Component
{
    public const int RoundCount = 9;

    public PassageDoor door = null!;

    /// <summary>Attach point in the cupboard at which each object to count appears.</summary>
    public AttachPoint templateOriginalPoint = null!;

    /// <summary>Block that shows how many objects the player has to put on the plinth.</summary>
    public NumberCaller_CLAS numberCallingBlock = null!;

    /// <summary>Prefabs of the objects to count. Each round uses another one, so there must be at least as many as rounds.</summary>
    public List<BaseProp> countingObjects = [];

    /// <summary>Attach points on the plinth, indexed by round. The last round uses all attach points.</summary>
    public List<List<AttachPoint>> spotsByRound = [];

    /// <summary>Prefab of the marker that is shown on free spots of the plinth.</summary>
    public SceneObject marker = null!;

    /// <summary>Particle systems of the sparkles that are shown when an object appears in the cupboard.</summary>
    public List<ParticleSystem> sparkles = [];
    public KeyframeCurve propJumpCurve = Utils.JumpCurve;

    /// <summary>Height of an object's jump from the cupboard to the plinth, in units.</summary>
    public float jumpMultiplier = 1;

    /// <summary>Duration of an object's jump from the cupboard to the plinth, in seconds.</summary>
    public float jumpDuration = 2;

    readonly CountingTapHandler tapHandler;
    readonly SpotMarkers markers;
    readonly CountingObjectSpawner spawner;
    NumberReader numbers = null!;

    public CountingGame()
    {
        tapHandler = new(this);
        markers = new(this);
        spawner = new(this);
    }

    /// <summary>Raised when all objects of a round are on the plinth. The argument is the one-based number of the round.</summary>
    public event Action<int>? OnRoundComplete;

    /// <summary>One-based number of the current round of the counting game, which is also the number of objects needed.</summary>
    public int CurrentRound { get; private set; } = 1;

    /// <summary>Attach points on the plinth that are used in the current round.</summary>
    public List<AttachPoint> Spots => spotsByRound[CurrentRound - 1];

    /// <summary>Object in the cupboard that the player has to put on the plinth next, or null.</summary>
    public BaseProp? WaitingObject => spawner.WaitingObject;

    /// <summary>Number of objects that are on the plinth in the current round.</summary>
    public int PlacedCount => Spots.Count(static attachPoint => attachPoint.Attached is not null);

    static SceneController_CLAS Controller => SceneController_CLAS.Instance;

    protected override void OnStarted()
    {
        foreach (var attachPoint in spotsByRound[^1]) attachPoint.OnItemAttached += HandleItemAttachedToPlinth;
    }

    /// <summary>Starts the counting game with the first round.</summary>
    public void StartGame()
    {
        numbers = new(Object.GetOrAdd<SoundSource>());
        ClearPlinth();
        CurrentRound = 1;
        spawner.Refill();
        numberCallingBlock.ChangeNumber(1);
        // An object may still be waiting in the cupboard since the player left the sub-scene. It can be placed on the new spots.
        WaitingObject?.ClearAttachPoints();
        WaitingObject?.AddAttachPoints(Spots);
        spawner.SpawnAfterDelay();
        markers.Show(delay: .1f);
    }

    void ClearPlinth()
    {
        foreach (var attachPoint in spotsByRound[^1])
        {
            if (attachPoint.Attached is not BaseProp prop) continue;
            prop.Detach();
            prop.Object.Destroy();
        }
    }

    /// <summary>Stops the counting game and clears the plinth.</summary>
    public void EndGame()
    {
        spawner.Stop();
        ClearPlinth();
    }

    public void SayNumber() => numbers.Read(CurrentRound);

    /// <summary>Plays a pulse animation on the object that waits in the cupboard, as a hint.</summary>
    public void PulseWaitingObject() => PulseScale(WaitingObject, .35f);

    internal static void PulseScale(BaseProp? prop, float amount) =>
        prop?.Transform.PunchScale(amount * prop.Transform.LocalScale, seconds: .5f, vibrato: 7);

    internal void HandleObjectTap(ITouchable touchable) => tapHandler.HandleTap((BaseProp)touchable);

    void HandleItemAttachedToPlinth(IAttachable item, AttachPoint attachPoint)
    {
        Controller.ResetTimeout();
        Controller.EndCheers();
        var prop = (BaseProp)item;
        prop.CancelDrag();
        prop.IsDraggable = false;
        spawner.HandlePlaced();
        int count = PlacedCount;
        numbers.Read(count);
        if (count < Spots.Count) spawner.SpawnAfterDelay();
        else CompleteRound();
    }

    void CompleteRound()
    {
        int completedRound = CurrentRound;
        var placedProps = Spots.ConvertAll(static attachPoint => (BaseProp)attachPoint.Attached!);
        StartNextRound();
        foreach (var prop in placedProps) RemoveFromPlinth(prop);
        OnRoundComplete?.Invoke(completedRound);
    }

    void StartNextRound()
    {
        CurrentRound = CurrentRound % RoundCount + 1;
        spawner.ChooseObjectToCount();
        markers.Show(delay: 1.3f);
        spawner.SpawnBehindClosedDoor();
    }

    void RemoveFromPlinth(BaseProp prop)
    {
        prop.IsTouchable = false;
        prop.Detach();
        RunCoroutine(SuckUp(prop));
    }

    IEnumerator<Wait> SuckUp(BaseProp prop)
    {
        const float RestSeconds = 1;
        yield return Wait.Seconds(RestSeconds);
        Sound.PlayIfIdle(SFX.sd_hoover_oneshot_short, prop.Transform);
        yield return Wait.For(new SuckUpEffect().Play(prop.Transform));
        numberCallingBlock.ChangeNumber(CurrentRound);
    }
}
