namespace Mobbi.SpaceExplorers;

/// <summary>Lost cargo items that have not been collected yet.</summary>
sealed class LostCargo(SJ_Controller game)
{
    /// <summary>Number of cargo items that the shuttle loses on top of those that the player loaded before the launch.</summary>
    const int ExtraItemCount = 2;

    readonly List<Cargo> cargos = [];

    public bool IsEmpty => cargos.Count == 0;

    /// <summary>Makes the loaded cargo items and two extra ones drift from the cargo bay to their hiding places.</summary>
    public void DriftAway()
    {
        cargos.Clear();
        foreach (var type in ChooseTypes())
        {
            var cargo = Array.Find(game.cargos, candidate => candidate.type == type)!;
            cargo.Appear(game.cargoTargetPoint.Position);
            cargo.DriftTo(game.hidingPlaces[cargos.Count]);
            cargos.Add(cargo);
        }
    }

    static IEnumerable<CargoType> ChooseTypes()
    {
        var loadedTypes = SharedShuttleCargo.Instance.GetCargo();
        var otherTypes = Enum.GetValues<CargoType>().Except(loadedTypes).ToArray();
        GameRandom.Shuffle(otherTypes);
        return loadedTypes.Concat(otherTypes[..ExtraItemCount]).Distinct();
    }

    /// <summary>Makes the lost cargo items drift around their hiding places again when the player returns to the sub-scene.</summary>
    public void Reappear()
    {
        // Part of the way from a hiding place to the cargo bay. An item that appeared at its hiding place would stand still.
        const float StartFraction = .2f;
        foreach (var (cargo, hidingPlace) in cargos.Zip(game.hidingPlaces))
        {
            cargo.Appear(Vector3.Lerp(hidingPlace, game.cargoTargetPoint.Position, StartFraction));
            cargo.DriftTo(hidingPlace);
            cargo.IsCollectible = true;
        }
    }

    /// <summary>Returns a random lost cargo item.</summary>
    public Cargo PickRandom() => GameRandom.Pick(cargos);

    /// <summary>Removes a cargo item that has been collected. Returns false if it was not lost.</summary>
    public bool Remove(Cargo cargo) => cargos.Remove(cargo);
}
