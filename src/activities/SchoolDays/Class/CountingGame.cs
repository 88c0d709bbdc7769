namespace Mobbi.SchoolDays;

/// <summary>
/// Counting game with nine rounds. The player moves objects from the cupboard to the plinth one by one, while the game counts aloud. Each
/// round needs one more object than the last.
/// </summary>
public sealed class CountingGame : Component
{
    public const int RoundCount = 9;

    public PassageDoor door = null!;

    /// <summary>Attach point in the cupboard where each object appears.</summary>
    public AttachPoint templateOriginalPoint = null!;

    /// <summary>Number block that shows how many objects the current round needs.</summary>
    public NumberCaller_CLAS numberCallingBlock = null!;

    /// <summary>Prefabs of the objects to count, at least one per round. Each round uses a different one.</summary>
    public List<BaseProp> countingObjects = [];

    /// <summary>Attach points on the plinth for each round. The last round uses all of them.</summary>
    public List<List<AttachPoint>> spotsByRound = [];

    /// <summary>Prefab of the marker for free attach points on the plinth.</summary>
    public SceneObject marker = null!;

    /// <summary>Particle systems of the sparkles when an object appears in the cupboard.</summary>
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

    /// <summary>Raised when all objects of a round are on the plinth. The argument is the round number, starting at 1.</summary>
    public event Action<int>? OnRoundComplete;

    /// <summary>Number of the current round, from 1 to 9. It is also the number of objects needed.</summary>
    public int CurrentRound { get; private set; } = 1;

    /// <summary>Attach points on the plinth for the current round.</summary>
    public List<AttachPoint> Spots => spotsByRound[CurrentRound - 1];

    /// <summary>Object in the cupboard that has to be placed on the plinth next, or null.</summary>
    public BaseProp? WaitingObject => spawner.WaitingObject;

    /// <summary>Number of objects placed on the plinth in the current round.</summary>
    public int PlacedCount => Spots.Count(static attachPoint => attachPoint.Attached is not null);

    static SceneController_CLAS Controller => SceneController_CLAS.Instance;

    protected override void OnStarted()
    {
        foreach (var attachPoint in spotsByRound[^1]) attachPoint.OnItemAttached += HandleItemAttachedToPlinth;
    }

    /// <summary>Starts the counting game from the first round.</summary>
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

    /// <summary>Pulses the object in the cupboard as a prompt.</summary>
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
