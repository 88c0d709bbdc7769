namespace Mobbi.OnTheRoad;

/// <summary>Roadside animals that can change species. The player taps one to mark the same species on the bingo card.</summary>
sealed class RoadsideAnimals(SubScene scene)
{
    /// <summary>
    /// Species of the roadside animals and the bingo card, in the order of the indices that <see cref="RoadAnimal"/> uses.
    /// </summary>
    static readonly (string Kind, string Call, float Scale)[] kinds =
    [
        ("cow", VO.or_checkup_cow, 1.15f),
        ("pig", VO.or_checkup_pig, 1.3f),
        ("bear", VO.or_bear_growl_01, 1.15f),
        ("llama", VO.or_checkup_sheep, 1.1f),
        ("fox", VO.or_fox_01, 1.45f),
        ("elephant", "vo_pets_pet_elephant_happy", 1),
    ];

    /// <summary>Names of the species, such as "cow".</summary>
    public static IEnumerable<string> Names => kinds.Select(static animal => animal.Kind);

    /// <summary>Adds a roadside animal that can change species.</summary>
    public void Add(Transform parent, Vector3 position) => scene.Add("Animal", position, parent: parent).Add<RoadAnimal>(roadAnimal =>
    {
        roadAnimal.options = [.. kinds.Select(animal => AddAnimalToy(animal.Kind, animal.Scale, roadAnimal.Transform))];
        roadAnimal.callSounds = [.. kinds.Select(static animal => animal.Call)];
        roadAnimal.Object.AddTapInput();
        roadAnimal.SetUp();
    });

    SceneObject AddAnimalToy(string kind, float scale, Transform parent)
    {
        var animal = scene.Add(Toy.Animal(kind), yaw: 205, scale: scale, parent: parent);
        animal.Require<Animator>().Controller = RoadAnimators.RoadsideAnimal;
        return animal;
    }

    /// <summary>
    /// Returns all roadside animals that can change species. Excludes the horse at the snack bar, which is not on the bingo card.
    /// </summary>
    public static List<RoadAnimal> FindChangeable(IEnumerable<ParallaxingElement> tiles)
    {
        var allAnimals = tiles.SelectMany(static tile => tile.Object.GetAllInChildren<RoadAnimal>(includeInactive: true));
        return [.. allAnimals.Where(static animal => animal.options.Count == kinds.Length)];
    }
}
