namespace Mobbi.SpaceExplorers;

/// <summary>Cargo items that the shuttle has lost and the player has not collected yet.</summary>
sealed class LostCargo(SJ_Controller game)
{
    /// <summary>Number of cargo items that the shuttle loses in addition to those that the player loaded before the launch.</summary>
    const int ExtraItemCount = 2;

    readonly List<Cargo> items = [];

    public bool IsEmpty => items.Count == 0;

    /// <summary>Makes the loaded items and two others drift from the cargo bay to their hiding places.</summary>
    public void DriftAway()
    {
        items.Clear();
        foreach (var type in ChooseTypes())
        {
            var item = Array.Find(game.cargos, cargo => cargo.type == type)!;
            item.Appear(game.cargoTargetPoint.Position);
            item.DriftTo(game.hidingPlaces[items.Count]);
            items.Add(item);
        }
    }

    /// <summary>Shows the items at their hiding places again. Called when the player returns to the sub-scene.</summary>
    public void Reappear()
    {
        foreach (var (item, hidingPlace) in items.Zip(game.hidingPlaces))
        {
            item.Appear(hidingPlace);
            item.IsCollectible = true;
        }
    }

    /// <summary>Returns a random lost item.</summary>
    public Cargo PickItem() => GameRandom.Pick(items);

    /// <summary>Removes an item that has been collected. Returns false if it was not lost.</summary>
    public bool Remove(Cargo item) => items.Remove(item);

    static IEnumerable<CargoType> ChooseTypes()
    {
        var loadedTypes = SharedShuttleCargo.Instance.GetCargo();
        var otherTypes = Enum.GetValues<CargoType>().Except(loadedTypes).ToArray();
        GameRandom.Shuffle(otherTypes);
        return loadedTypes.Concat(otherTypes[..ExtraItemCount]).Distinct();
    }
}
