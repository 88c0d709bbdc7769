using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Conga line. Dancers enter on the left, dance to the right, and then wait off-screen for their next turn.</summary>
sealed class CongaLine : Component
{
    /// <summary>Positions in the conga line, from left to right. Dancers enter at the first and leave at the last.</summary>
    public List<CongaLinePosition> congaLinePositions = [];

    /// <summary>All conga dancers, including those that are not in the line.</summary>
    public List<CongaAnimal> animals = [];

    /// <summary>Interval between two hops of a dancer in the conga line, in seconds.</summary>
    public float baseNextPositionDuration = 1.27f;

    readonly List<CongaAnimal> waiting = [];

    public IEnumerable<CongaAnimal> CongaLineAnimals => animals.Where(static animal => animal.CurrentPlace == CongaPlace.Line);

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>Fills the conga line with random dancers. The others wait off-screen.</summary>
    public void CreateAnimalsCongaLine()
    {
        GameRandom.Shuffle(animals);
        foreach (var animal in animals) AddAnimalToWaitQueue(animal);
        foreach (var position in congaLinePositions[1..^1]) GetNextAnimal()?.GoToCongaLinePosition(position);
    }

    public void AddAnimalToWaitQueue(CongaAnimal animal)
    {
        if (waiting.Contains(animal)) return;
        animal.Deactivate();
        waiting.Add(animal);
    }

    /// <summary>
    /// Sends a matching dancer to an attach point on the vine if the point is free. Prefers the exact dancer shown on the panel to others
    /// of its species.
    /// </summary>
    /// <param name="leftSide">Whether an off-screen dancer jumps in from the left.</param>
    public void GetReleventAnimal(VineAttachPoint point, AnimalOption wanted, bool leftSide)
    {
        if (point.IsAvailable && FindAvailableAnimal(wanted) is { } animal) SendToVine(animal, point, leftSide);
    }

    protected override void OnUpdate()
    {
        var start = congaLinePositions[0];
        if (start.IsAvailable) GetNextAnimal()?.GoToCongaLinePosition(start);
    }

    /// <summary>
    /// Takes the next dancer from the waiting list, or returns null if the list is empty. Often picks one that the current pattern needs.
    /// </summary>
    CongaAnimal? GetNextAnimal()
    {
        if (waiting.Count == 0) return null;
        var next = ChooseWaitingAnimal();
        waiting.Remove(next);
        return next;
    }

    // Prefers a dancer that the pattern needs: always if the line has no such dancer, otherwise half of the time.
    CongaAnimal ChooseWaitingAnimal()
    {
        var first = waiting[0];
        var panel = Game.congaVineUIPanelController;
        bool picksForPattern = GameRandom.Happens(.5f)
            || !CongaLineAnimals.Any(animal => panel.Pattern.AnimalIds.Contains(animal.animalID));
        if (!picksForPattern) return first;
        GameRandom.Shuffle(waiting);
        var matchingAnimals = panel.Heads.Select(wanted => FindBest(waiting, wanted));
        return matchingAnimals.LastOrDefault(static animal => animal is not null) ?? first;
    }

    CongaAnimal? FindAvailableAnimal(AnimalOption wanted)
    {
        var looseAnimals = animals.Where(static animal => animal is { CurrentPlace: CongaPlace.Loose, IsDragging: false });
        return FindBest([.. waiting, .. CongaLineAnimals, .. looseAnimals], wanted);
    }

    void SendToVine(CongaAnimal animal, VineAttachPoint point, bool leftSide)
    {
        bool wasWaiting = waiting.Remove(animal);
        if (wasWaiting) animal.JumpOnScreen(point, leftSide);
        else animal.JumpOntoVine(point);
    }

    static CongaAnimal? FindBest(List<CongaAnimal> candidates, AnimalOption wanted) =>
        candidates.Find(animal => animal.Name == wanted.Name) ?? candidates.Find(animal => animal.animalID == wanted.AnimalID);
}
