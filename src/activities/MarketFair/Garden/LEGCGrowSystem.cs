namespace Mobbi.MarketFair;

/// <summary>Plants vegetables in the raised beds, in the order of a list. Each planting continues where the last one ended.</summary>
public sealed class LEGCGrowSystem : Component
{
    public List<LEGCGrowable> veggieList = [];

    public List<Crops> crops = [];

    /// <summary>Off-screen position for vegetables that are not in use.</summary>
    public Transform restPosition = null!;

    readonly List<LEGCGrowable> growing = [];
    int veggieIndex;

    /// <summary>Raised bed, with an initial position for each vegetable.</summary>
    /// <param name="positions">Initial positions of the vegetables, in the order of <see cref="veggieList"/>.</param>
    public sealed record Crops(LEGCPlinth plinth, List<Transform> positions);

    public IReadOnlyList<LEGCGrowable> GrowingVeggies => growing;

    /// <summary>Removes all vegetables from the raised beds.</summary>
    public void ResetVeggies()
    {
        growing.Clear();
        foreach (var crop in crops) crop.plinth.Growable = null;
        foreach (var veggie in veggieList) veggie.SetProcess(restPosition.Position);
    }

    /// <summary>Clears the raised beds, and plants the next vegetables of the list, one in each bed.</summary>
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

    /// <summary>Advances all vegetables that have had rain, water from the watering can and sun to their next growth stage.</summary>
    /// <param name="onNextStage">Called for each vegetable that grows.</param>
    public void NextStage(Action<LEGCGrowable> onNextStage)
    {
        foreach (var veggie in growing)
            if (veggie.SetNextStage()) onNextStage(veggie);
    }

    /// <summary>Frees the raised bed of a harvested vegetable.</summary>
    public void Harvest(LEGCGrowable veggie)
    {
        if (growing.Remove(veggie)) GetPlinthByGrowable(veggie)?.Growable = null;
    }

    /// <summary>Gives sun to all vegetables in the raised beds.</summary>
    public void SunBath()
    {
        foreach (var veggie in growing) veggie.Sun();
    }

    /// <summary>Returns the raised bed that a vegetable is growing in, or null.</summary>
    public LEGCPlinth? GetPlinthByGrowable(LEGCGrowable veggie) => crops.Find(crop => crop.plinth.Growable == veggie)?.plinth;

    public bool IsGrowing() => growing.Count > 0;
}
