namespace Mobbi.MarketFair;

/// <summary>
/// Component that plants vegetables in the raised beds, in the order of a list. Each planting continues where the previous one ended.
/// </summary>
public sealed class LEGCGrowSystem : Component
{
    public List<LEGCGrowable> veggieList = [];

    public List<Crops> crops = [];

    /// <summary>Position outside the view where unused vegetables are kept.</summary>
    public Transform restPosition = null!;

    readonly List<LEGCGrowable> growing = [];
    int veggieIndex;

    /// <summary>Raised bed, with the initial position of each vegetable in the bed.</summary>
    /// <param name="positions">Initial positions, indexed like <see cref="veggieList"/>.</param>
    public sealed record Crops(LEGCPlinth plinth, List<Transform> positions);

    public IReadOnlyList<LEGCGrowable> GrowingVeggies => growing;

    /// <summary>Removes all vegetables from the raised beds.</summary>
    public void ResetVeggies()
    {
        growing.Clear();
        foreach (var crop in crops) crop.plinth.Growable = null;
        foreach (var veggie in veggieList) veggie.SetProcess(restPosition.Position);
    }

    /// <summary>Plants the next vegetable of the list in each raised bed.</summary>
    public void StartNewPlantation()
    {
        ResetVeggies();
        foreach (var (plinth, positions) in crops)
        {
            var veggie = veggieList[veggieIndex];
            veggie.SetProcess(positions[veggieIndex].Position);
            plinth.Growable = veggie;
            growing.Add(veggie);
            veggieIndex = (veggieIndex + 1) % veggieList.Count;
        }
    }

    /// <summary>Starts the next growth stage of all vegetables that have had rain, water from the watering can, and sun.</summary>
    /// <param name="onNextStage">Called with each vegetable that has grown.</param>
    public void NextStage(Action<LEGCGrowable> onNextStage)
    {
        foreach (var veggie in growing)
            if (veggie.SetNextStage()) onNextStage(veggie);
    }

    /// <summary>Frees the raised bed of a vegetable that has been carried away.</summary>
    public void Harvest(LEGCGrowable veggie)
    {
        if (growing.Remove(veggie)) GetPlinthByGrowable(veggie)?.Growable = null;
    }

    /// <summary>Marks all vegetables in the raised beds as having had sun.</summary>
    public void SunBath()
    {
        foreach (var veggie in growing) veggie.Sun();
    }

    /// <summary>Returns the raised bed in which a vegetable grows, or null.</summary>
    public LEGCPlinth? GetPlinthByGrowable(LEGCGrowable veggie) => crops.Find(crop => crop.plinth.Growable == veggie)?.plinth;

    public bool IsGrowing() => growing.Count > 0;
}
