namespace Mobbi.SummerAdventure;

using static CongaAnimal;

/// <summary>Animals and kids that dance in the conga line.</summary>
static class CongaCast
{
    /// <summary>Height of every conga dancer, whatever its species, in units.</summary>
    public const float DancerHeight = 1.9f;

    /// <summary>Animals in the conga line, each with its identifier and species name.</summary>
    public static readonly (CongaAnimalID Id, string Species)[] Species =
    [
        (CongaAnimalID.Jaguar, "jaguar"),
        (CongaAnimalID.Llama, "llama"),
        (CongaAnimalID.Monkey, "monkey"),
        (CongaAnimalID.Sloth, "sloth"),
        (CongaAnimalID.Toucan, "toucan"),
    ];

    /// <summary>Kids that dance with the animals.</summary>
    public static readonly Appearance[] Children = [Characters.Zuri, Characters.Tom, Characters.Mei];

    /// <summary>Adds all conga dancers: each kid once, and three animals of each species.</summary>
    public static IEnumerable<CongaAnimal> AddDancers(this SubScene scene)
    {
        foreach (var child in Children)
            yield return scene.AddDancer(Toy.Person(child), CongaAnimalID.Human, originalHeight: Toy.Person(child).Bounds.Max.Y);
        foreach (var (id, kind) in Species)
        {
            float height = AnimalCatalogue.GetModel(kind).RestBounds.Max.Y;
            for (int i = 0; i < 3; i++) yield return scene.AddDancer(Toy.AnimalFigure(kind), id, height);
        }
    }
}
