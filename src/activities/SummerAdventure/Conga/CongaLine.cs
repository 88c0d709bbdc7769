using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Dancers come in from the left, one after the other, and go out on the right, to wait until it is their turn again.</summary>
sealed class CongaLine : Component
{
    /// <summary>From the first, where they come in, to the last, where they go.</summary>
    public List<CongaLinePosition> congaLinePositions = [];

    /// <summary>Everybody, wherever he is.</summary>
    public List<CongaAnimal> animals = [];

    /// <summary>Seconds from one hop to the next.</summary>
    public float baseNextPositionDuration = 1.27f;

    readonly List<CongaAnimal> waiting = [];

    public IEnumerable<CongaAnimal> CongaLineAnimals => animals.Where(static animal => animal.Place == Whereabouts.Line);

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>The line is full from the beginning.</summary>
    public void CreateAnimalsCongaLine()
    {
        Chance.Shuffle(animals);
        foreach (var animal in animals) AddAnimalToWaitQueue(animal);
        foreach (var position in congaLinePositions[1..^1]) GetNextAnimal()?.GoToCongaLinePosition(position);
    }

    public void AddAnimalToWaitQueue(CongaAnimal animal)
    {
        if (waiting.Contains(animal)) return;
        animal.SleepUntilCalled();
        waiting.Add(animal);
    }

    /// <summary>
    /// Lets somebody come onto a point of the vine by himself: from beside the picture, out of the line, or from wherever he is. It is the
    /// one whose head the panel shows, or else another one of his kind.
    /// </summary>
    public void GetReleventAnimal(VineAttachPoint point, AnimalOption wanted, bool leftSide)
    {
        if (!point.IsAvailable) return;
        var loose = animals.Where(static animal => animal is { Place: Whereabouts.Loose, IsDragging: false });
        if (FindBest([.. waiting, .. CongaLineAnimals, .. loose], wanted) is not { } next) return;
        if (waiting.Remove(next)) next.JumpOnScreen(point, leftSide);
        else next.JumpOntoVine(point);
    }

    protected override void OnUpdate()
    {
        var start = congaLinePositions[0];
        if (start.IsAvailable) GetNextAnimal()?.GoToCongaLinePosition(start);
    }

    // Half of the time, and whenever the line has nobody whom the pattern wants, somebody comes whom it does want.
    CongaAnimal? GetNextAnimal()
    {
        if (waiting.Count == 0) return null;
        var next = waiting[0];
        var panel = Game.congaVineUIPanelController;
        if (Chance.Happens(.5f) || !CongaLineAnimals.Any(animal => panel.Pattern.Ids.Contains(animal.animalID)))
        {
            Chance.Shuffle(waiting);
            foreach (var wanted in panel.Heads) next = FindBest(waiting, wanted) ?? next;
        }
        waiting.Remove(next);
        return next;
    }

    static CongaAnimal? FindBest(List<CongaAnimal> dancers, AnimalOption wanted) =>
        dancers.Find(dancer => dancer.Name == wanted.Name) ?? dancers.Find(dancer => dancer.animalID == wanted.AnimalID);
}
