using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Component for the conga line. Dancers enter on the left, dance to the right, and then wait for their next turn.</summary>
sealed class CongaLine : Component
{
    /// <summary>
    /// Positions of the conga line, from left to right. Dancers enter at the first position and leave at the last position.
    /// </summary>
    public List<CongaLinePosition> congaLinePositions = [];

    /// <summary>All conga dancers, including the dancers that are not in the line.</summary>
    public List<CongaAnimal> animals = [];

    /// <summary>Time from one hop of the conga line to the next, in seconds.</summary>
    public float baseNextPositionDuration = 1.27f;

    readonly List<CongaAnimal> waiting = [];

    public IEnumerable<CongaAnimal> CongaLineAnimals => animals.Where(static animal => animal.CurrentPlace == CongaPlace.Line);

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    /// <summary>Fills the conga line with random dancers. The remaining dancers wait off the screen.</summary>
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
    /// Sends a matching dancer to a free attach point of the vine. Prefers the exact dancer that the panel shows to others of the same
    /// species.
    /// </summary>
    /// <param name="leftSide">Whether a dancer from off the screen comes from the left.</param>
    public void GetReleventAnimal(VineAttachPoint point, AnimalOption wanted, bool leftSide)
    {
        if (!point.IsAvailable) return;
        var looseAnimals = animals.Where(static animal => animal is { CurrentPlace: CongaPlace.Loose, IsDragging: false });
        if (FindBest([.. waiting, .. CongaLineAnimals, .. looseAnimals], wanted) is not { } next) return;
        if (waiting.Remove(next)) next.JumpOnScreen(point, leftSide);
        else next.JumpOntoVine(point);
    }

    protected override void OnUpdate()
    {
        var start = congaLinePositions[0];
        if (start.IsAvailable) GetNextAnimal()?.GoToCongaLinePosition(start);
    }

    // Removes a random dancer from the waiting list and returns it, or null if the list is empty. Prefers a dancer that the pattern needs:
    // always if the line has no such dancer, otherwise half of the time.
    CongaAnimal? GetNextAnimal()
    {
        if (waiting.Count == 0) return null;
        var next = waiting[0];
        var panel = Game.congaVineUIPanelController;
        bool picksForPattern = GameRandom.Happens(.5f)
            || !CongaLineAnimals.Any(animal => panel.Pattern.AnimalIds.Contains(animal.animalID));
        if (picksForPattern)
        {
            GameRandom.Shuffle(waiting);
            var matchingAnimals = panel.Heads.Select(wanted => FindBest(waiting, wanted));
            next = matchingAnimals.LastOrDefault(static animal => animal is not null) ?? next;
        }
        waiting.Remove(next);
        return next;
    }

    static CongaAnimal? FindBest(List<CongaAnimal> candidates, AnimalOption wanted) =>
        candidates.Find(animal => animal.Name == wanted.Name) ?? candidates.Find(animal => animal.animalID == wanted.AnimalID);
}
