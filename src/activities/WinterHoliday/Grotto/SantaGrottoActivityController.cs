namespace Mobbi.WinterHoliday;

/// <summary>Controller of the grotto sub-scene. Replaces presents that have been given away, and adds new kids to the queue.</summary>
public sealed class SantaGrottoActivityController : AbstractSceneController<SantaGrottoActivityController>
{
    /// <summary>Prefabs of the kids, indexed by <see cref="QueueingHuman.modelID"/>.</summary>
    public SceneObject[] queueHumanPrefabs = [];

    public Santa santa = null!;

    /// <summary>First spot in the row of presents. The row extends to the left.</summary>
    public Transform presentsQueueRef = null!;

    public int presentsQueueSize = 2;

    public float presentSpacing = 1;

    public SceneObject[] presentPrefabs = [];

    public SceneObject elfPrefab = null!;

    public BaseSnapPeg[] snapPegs = [];

    public ReinDeer reindeer = null!;

    public SoundClip[] correctClips = [];

    public SoundClip promptClip = null!;
    public SoundClip presentTapClip = null!;

    public SoundSource aSource = null!;

    /// <summary>Kids whom the player has put on pegs (<see cref="BaseSnapPeg"/>), and who are therefore not in the queue.</summary>
    public readonly List<QueueingHuman> PeggedKids = [];

    PresentSupply supply = null!;
    double lastInteraction;

    /// <summary>Time since the player last touched a present or was last prompted by one, in seconds.</summary>
    internal double IdleTime => Time.Now - lastInteraction;

    /// <summary>Whether the last kid to leave with a present took the left exit path.</summary>
    internal bool IsExitOnLeft { get; private set; }

    static SantaQueueController Queue => SantaQueueController.Instance;

    protected override void OnStarted()
    {
        // Initial distance between two children on their way to the queue, in units.
        const float InitialKidSpacing = 5;
        base.OnStarted();
        supply = new(presentPrefabs);
        for (int i = 0; i < presentsQueueSize; i++)
        {
            var present = CreateNextPresent(i);
            present.PlaceInRow(GetPresentTargetPosition(present));
        }
        for (int i = 1; i <= Queue.maxQueueLength; i++)
            SpawnNewKid(Queue.Transform.Position.Add(x: InitialKidSpacing * i));
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        santa.InviteToPlay();
    }

    /// <summary>No-op, because the presents handle idle prompts on their own.</summary>
    public override void HandleTimeOut() { }

    /// <summary>Spawns a kid who enters from the right and joins the end of the queue for presents.</summary>
    public QueueingHuman SpawnNewKid()
    {
        const float KidStartMargin = 3;
        var rightEdge = Animal.ScreenRightPosition(GetScreenCentre(Queue.Transform.Position.Z));
        return SpawnNewKid(rightEdge.Add(x: KidStartMargin));
    }

    /// <summary>
    /// Spawns a kid who joins the end of the queue for presents. If possible, the kid looks different from the others in the queue.
    /// </summary>
    /// <param name="spawnPos">Spawn position of the kid.</param>
    public QueueingHuman SpawnNewKid(Vector3 spawnPos)
    {
        var kid = InstantiateAt(queueHumanPrefabs[ChooseModel()], spawnPos).Require<QueueingHuman>();
        kid.AddSnapPegs(snapPegs);
        Queue.AddQueueingHuman(kid);
        return kid;
    }

    // Returns the index of a random prefab, if possible of a child who is not in the queue.
    int ChooseModel()
    {
        const int MaxDraws = 21;
        int model = 0;
        for (int i = 0; i < MaxDraws; i++)
        {
            model = GameRandom.Range(0, queueHumanPrefabs.Length);
            if (!Queue.QueueContainsModelWithID(model)) return model;
        }
        return model;
    }

    /// <summary>Makes an elf bring a new present to the given spot in the row.</summary>
    public void ReStockPresent(int presentQueueIndex)
    {
        // The present in the elf's hands is off-screen, too.
        const float ElfStartMargin = 2;
        const float ElfDepthOffset = 1.5f;
        var present = CreateNextPresent(presentQueueIndex);
        var leftEdge = Animal.ScreenLeftPosition(GetScreenCentre(presentsQueueRef.Position.Z + ElfDepthOffset));
        var elfStart = leftEdge.Add(x: -ElfStartMargin);
        InstantiateAt(elfPrefab, elfStart).Require<Elf>().ReStockPresent(present);
    }

    // Creates a present for a spot in the row of presents.
    SantaPresent CreateNextPresent(int queueIndex)
    {
        var present = InstantiateAt(supply.TakeNext(), default).Require<SantaPresent>();
        present.QueueIndex = queueIndex;
        return present;
    }

    SceneObject InstantiateAt(SceneObject template, Vector3 position)
    {
        var copy = template.Copy();
        copy.Transform.Position = position;
        copy.IsActive = true;
        return copy;
    }

    Vector3 GetScreenCentre(float depth) => new(Camera.GetCameraOf(this).Transform.Position.X, 0, depth);

    /// <summary>Returns the position of a present's spot in the row.</summary>
    public Vector3 GetPresentTargetPosition(SantaPresent present) =>
        presentsQueueRef.Position.Add(x: -presentSpacing * present.QueueIndex);

    /// <summary>Switches to the other of the two exit paths, which kids with presents take in turn.</summary>
    internal void SwitchExit() => IsExitOnLeft = !IsExitOnLeft;

    internal void ResetIdleTime() => lastInteraction = Time.Now;

    public void PlayCorrectAudioFeedback() => aSource.PlayOneShot(GameRandom.Pick(correctClips));

    public void PlayPromptAudio() => aSource.PlayOneShot(promptClip);

    public void PlayPresentTapClip() => aSource.PlayOneShot(presentTapClip);
}
