namespace Mobbi.MarketFair;

/// <summary>Knows which vegetable grows on which bed. Each planting has the next ones in line.</summary>
public sealed class LEGCGrowSystem : Component
{
    public List<LEGCGrowable> veggieList = [];

    public List<Crops> crops = [];

    /// <summary>Where they wait unseen.</summary>
    public Transform restPosition = null!;

    readonly List<LEGCGrowable> growing = [];
    int veggieIndex;

    /// <summary>A bed, and where each vegetable of the list is a seed in it.</summary>
    public sealed record Crops(LEGCPlinth plinth, List<Transform> positions);

    public IReadOnlyList<LEGCGrowable> GrowingList => growing;

    public void ResetVeggies()
    {
        growing.Clear();
        foreach (var crop in crops) crop.plinth.Growable = null;
        foreach (var veggie in veggieList) veggie.SetProcess(restPosition.Position);
    }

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

    /// <summary>Lets all grow that have had what they need.</summary>
    public void NextStage(Action<LEGCGrowable> onNextStage)
    {
        foreach (var veggie in growing)
            if (veggie.SetNextStage()) onNextStage(veggie);
    }

    /// <summary>It is carried off, and its bed is free.</summary>
    public void Harvest(LEGCGrowable veggie)
    {
        if (growing.Remove(veggie)) GetPlinthByGrowable(veggie)?.Growable = null;
    }

    public void SunBath()
    {
        foreach (var veggie in growing) veggie.Sun();
    }

    public LEGCPlinth? GetPlinthByGrowable(LEGCGrowable veggie) => crops.Find(crop => crop.plinth.Growable == veggie)?.plinth;

    public bool IsGrowing() => growing.Count > 0;
}
