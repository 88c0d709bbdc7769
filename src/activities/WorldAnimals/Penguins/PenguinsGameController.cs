namespace Mobbi.WorldAnimals;

/// <summary>
/// Skittles with penguins: one line waits for the slide, the other one at its foot is bowled over. Both are full at the start.
/// </summary>
public sealed class PenguinsGameController : Component
{
    static readonly WorldSingleton<PenguinsGameController> instances = new();

    float adultPenguinsCounter;
    int alternator = -1;

    /// <summary>Penguins asleep, to be copied.⧉2</summary>
    public SceneObject adultPenguin = null!;
    public SceneObject babyPenguin = null!;

    /// <summary>Grown-ups for each little one.</summary>
    public float adultToBabyRatio = 4;

    public QueueLine queueLine = null!;
    public QueueLine skittleLine = null!;
    public SlideLine slideLine = null!;

    /// <summary>All penguins sound from here.</summary>
    public SoundSource oneShotsAudioSource = null!;

    public static PenguinsGameController? Instance => instances.Current;

    /// <summary>Somebody has been down the slide, and all are eager.</summary>
    internal bool FirstSlideDone { get; set; }

    /// <summary>1 or -1, in turn: for those who fly to one side or the other, or choose a line.</summary>
    internal int Alternate() => alternator = -alternator;

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnStarted()
    {
        Fill(queueLine);
        Fill(skittleLine);
        foreach (var step in queueLine.steps.Reverse())
        {
            var penguin = MakePenguin(queueLine);
            penguin.Transform.SetPose(step.Transform.Position, step.Transform.Rotation);
            step.Occupant = penguin;
            penguin.JumpSteps();
        }
    }

    void Fill(QueueLine line)
    {
        for (float distance = 0; line.SpotAvailable(); distance += 1.8f * Penguin.MinSpaceRadius)
        {
            var penguin = MakePenguin(line);
            penguin.Transform.Position = line.Line.GetPoint(distance);
            line.Add(penguin);
            penguin.FaceChild();
        }
    }

    Penguin MakePenguin(QueueLine line)
    {
        bool isAdult = adultPenguinsCounter < adultToBabyRatio;
        adultPenguinsCounter += isAdult ? 1 : -adultToBabyRatio;
        var penguin = (isAdult ? adultPenguin : babyPenguin).Copy(isActive: true).Require<Penguin>();
        penguin.SetAudioSource(oneShotsAudioSource);
        penguin.Require<Splasher>().aSource = oneShotsAudioSource;
        penguin.SetActiveQueueLine(line);
        return penguin;
    }
}
