namespace Mobbi.CreativeBuilding;

sealed partial class CreativeBuildingScene
{
    /// <summary>Half the width that somebody takes who sits among bricks, and the height.</summary>
    const float HalfPerson = .38f, PersonHigh = 1.9f;

    /// <summary>On top of a stump.</summary>
    static readonly Vector3 lookout = new(0, .84f, 0);

    Party party = null!;

    // Nobody sees it. It says how deep loose bricks lie, and how much room people need.
    HumanBrick Marker() => Add("Depth of loose bricks", new(-40, 0, LooseAt))
        .With<OutlineHumanBrick>(marker => marker.polygonCollider2d = Side(marker.Object));

    static Silhouette Side(SceneObject somebody) => somebody.With<Silhouette>(static side =>
        side.Corners = [new(-HalfPerson, .06f), new(HalfPerson, .06f), new(HalfPerson, PersonHigh), new(-HalfPerson, PersonHigh)]);

    // Each has a stump from which it sees all.
    void Settle(Level level, Transform one, Transform other)
    {
        var person = Add(Toy.RoundPerson(level.Person), lookout, 165, parent: one);
        building.humanBricks = [.. building.humanBricks, Settle<HumanBrick>(person, human =>
        {
            (human.polygonCollider2d, human.zPos) = (Side(person), PeopleAt);
            (human.hiClip, human.laughClip, human.buttDropClip) =
                (Sound.Clip("Hello_Generic"), Sound.Clip("Laugh_Generic"), Sound.Clip("toy_land_soft"));
        })];
        var animal = Add(Toy.Animal(level.Animal), lookout, 200, parent: other);
        Settle<AnimalBrick>(animal, beast => beast.polygonCollider2d = Side(animal));
    }

    T Settle<T>(SceneObject toy, Action<T> set) where T : Animal, new()
    {
        LetThrough(toy);
        var animal = toy.WithLife(set);
        party.guests.Add(animal);
        return animal;
    }
}
