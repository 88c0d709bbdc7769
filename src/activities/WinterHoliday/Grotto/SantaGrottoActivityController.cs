namespace Mobbi.WinterHoliday;

/// <summary>Keeps the row of presents and the line of children full, and has the voice of the game.</summary>
public sealed class SantaGrottoActivityController : AbstractSceneController<SantaGrottoActivityController>
{
    /// <summary>Templates of the children: the place of each is its model ID.</summary>
    public SceneObject[] queueHumanPrefabs = null!;

    public Santa santa = null!;

    /// <summary>The first spot of the row, which goes on to the left.</summary>
    public Transform presentsQueueRef = null!;

    public int presentsQueueSize = 2;

    public float presentSpacing = 1;

    public SceneObject[] presentPrefabs = null!;

    public SceneObject elfPrefab = null!;

    public BaseSnapPeg[] snapPegs = null!;

    public ReinDeer reindeer = null!;

    public SoundClip[] correctClips = null!;

    public SoundClip promptClip = null!;
    public SoundClip presentTapClip = null!;

    public SoundSource aSource = null!;

    /// <summary>Children who sit out.</summary>
    public readonly List<QueueingHuman> PeggedKids = [];

    List<SceneObject> shuffledPresents = [];
    int presentCounter;

    /// <summary>When a finger was last on any present, or one last invited.</summary>
    internal double LastInteraction { get; set; }

    /// <summary>How many children have left with a present: by turns they take two ways.</summary>
    internal int WalkOffCounter { get; set; }

    /// <summary>The spot of a present.</summary>
    public Vector3 GetPresentTargetPosition(SantaPresent present) =>
        presentsQueueRef.Position.Add(x: -presentSpacing * present.QueueIndex);

    /// <summary>One comes from the right, at the end of the line.</summary>
    public QueueingHuman SpawnNewKid() =>
        SpawnNewKid(Animal.ScreenRightPosition(ScreenCentreAt(SantaQueueController.Instance.Transform.Position.Z)).Add(x: 3));

    public QueueingHuman SpawnNewKid(Vector3 spawnPos)
    {
        const int Draws = 21;
        int model = 0;
        for (int draw = 0; draw < Draws; draw++)
        {
            model = Chance.Range(0, queueHumanPrefabs.Length);
            if (!SantaQueueController.Instance.QueueContainsModelWithID(model)) break;
        }
        var kid = InstantiateAt(queueHumanPrefabs[model], spawnPos).Require<QueueingHuman>();
        kid.AddSnapPegs(snapPegs);
        SantaQueueController.Instance.AddQueueingHuman(kid);
        return kid;
    }

    /// <summary>An elf brings a new one for the spot.</summary>
    public void ReStockPresent(int presentQueueIndex)
    {
        var present = NextPresent(presentQueueIndex);
        var gate = Animal.ScreenLeftPosition(ScreenCentreAt(presentsQueueRef.Position.Z + 1.5f)).Add(x: -1);
        InstantiateAt(elfPrefab, gate).Require<Elf>().ReStockPresent(present);
    }

    public void PlayCorrectAudioFeedback() => aSource.PlayOneShot(Chance.Pick(correctClips));

    public void PlayPromptAudio() => aSource.PlayOneShot(promptClip);

    public void PlayPresentTapClip() => aSource.PlayOneShot(presentTapClip);

    /// <summary>The presents invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        santa.InviteToPlay();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        shuffledPresents = [.. presentPrefabs];
        Chance.Shuffle(shuffledPresents);
        for (int i = 0; i < presentsQueueSize; i++)
        {
            var present = NextPresent(i);
            present.LieIn(GetPresentTargetPosition(present));
        }
        for (int i = 1; i <= SantaQueueController.Instance.maxQueueLength; i++)
            SpawnNewKid(SantaQueueController.Instance.Transform.Position.Add(x: 5 * i));
    }

    // No paper comes twice until all have been there.
    SantaPresent NextPresent(int spot)
    {
        if (presentCounter == shuffledPresents.Count)
        {
            Chance.Shuffle(shuffledPresents);
            presentCounter = 0;
        }
        var present = InstantiateAt(shuffledPresents[presentCounter++], default).Require<SantaPresent>();
        present.QueueIndex = spot;
        return present;
    }

    SceneObject InstantiateAt(SceneObject template, Vector3 position)
    {
        var made = template.Copy();
        made.Transform.Position = position;
        made.IsActive = true;
        return made;
    }

    Vector3 ScreenCentreAt(float depth) => new(Camera.For(this).Transform.Position.X, 0, depth);
}
