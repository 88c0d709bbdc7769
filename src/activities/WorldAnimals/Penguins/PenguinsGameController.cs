namespace Mobbi.WorldAnimals;

/// <summary>
/// Controller of the skittles game with penguins, in which the player makes penguins slide into a row of others. At the start, it fills the
/// queue for the slide and the row at its end.
/// </summary>
public sealed class PenguinsGameController : Component
{
    static readonly WorldSingleton<PenguinsGameController> instances = new();

    /// <summary>Prefab of the adult penguins.</summary>
    public SceneObject adultPenguin = null!;

    /// <summary>Prefab of the young penguins.</summary>
    public SceneObject babyPenguin = null!;

    /// <summary>Ratio of adult to young penguins.</summary>
    public float adultToBabyRatio = 4;

    public QueueLine queueLine = null!;
    public QueueLine skittleLine = null!;
    public SlideLine slideLine = null!;

    /// <summary>Sound source shared by all penguins.</summary>
    public SoundSource oneShotsAudioSource = null!;

    float adultPenguinsCounter;
    int alternatingSide = -1;

    public static PenguinsGameController? Instance => instances.Current;

    /// <summary>Whether any penguin has used the slide yet. If so, waiting penguins show their excitement.</summary>
    internal bool FirstSlideDone { get; set; }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnStarted()
    {
        FillQueue(queueLine);
        FillQueue(skittleLine);
        foreach (var step in queueLine.steps.Reverse())
        {
            var penguin = CreatePenguin(queueLine);
            penguin.Transform.SetPose(step.Transform.Position, step.Transform.Rotation);
            step.Occupy(penguin);
            penguin.JumpSteps();
        }
    }

    void FillQueue(QueueLine line)
    {
        for (float distance = 0; line.SpotAvailable(); distance += QueueLine.PlaceSpacing)
        {
            var penguin = CreatePenguin(line);
            penguin.Transform.Position = line.Line.GetPoint(distance);
            line.Add(penguin);
            penguin.TurnToCamera();
        }
    }

    Penguin CreatePenguin(QueueLine line)
    {
        bool isAdult = adultPenguinsCounter < adultToBabyRatio;
        adultPenguinsCounter += isAdult ? 1 : -adultToBabyRatio;
        var penguin = (isAdult ? adultPenguin : babyPenguin).Copy(isActive: true).Require<Penguin>();
        penguin.SetAudioSource(oneShotsAudioSource);
        penguin.Require<Splasher>().aSource = oneShotsAudioSource;
        penguin.SetActiveQueueLine(line);
        return penguin;
    }

    /// <summary>Returns 1 and -1 alternately, in a sequence shared by all penguins.</summary>
    internal int SwitchSide()
    {
        alternatingSide = -alternatingSide;
        return alternatingSide;
    }
}
