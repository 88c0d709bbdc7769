using System.Collections.Concurrent;
using Toybox.Toys.Animals.Kinds;

namespace Toybox.Toys.Animals;

/// <summary>Catalogue of all animals, which finds them by name. For the accepted names, see <see cref="AnimalNames"/>.</summary>
public static class AnimalCatalogue
{
    static readonly Dictionary<string, Dictionary<string, BodyPlan>> themes = new()
    {
        ["Farm"] = FarmAnimals.All,
        ["Pets"] = Pets.All,
        ["Woodland"] = WoodlandAnimals.All,
        ["Hot lands"] = SavannahAnimals.All,
        ["Sea and ice"] = MarineAnimals.All,
        ["Bugs"] = Bugs.All,
        ["Dinosaurs"] = Dinosaurs.All,
        ["Make-believe"] = StoryAnimals.All,
    };

    static readonly ConcurrentDictionary<(string Name, bool IsSad), Lazy<RiggedModel>> models = [];

    public static IEnumerable<string> Names => themes.Values.SelectMany(theme => theme.Keys);

    public static IEnumerable<(string Theme, IEnumerable<string> Names)> Themes =>
        themes.Select(theme => (theme.Key, theme.Value.Keys.AsEnumerable()));

    /// <summary>
    /// Returns the model of an animal by its name. The model is built on first use and shared by all animals of the species.
    /// </summary>
    public static RiggedModel GetModel(string name) => GetModel(name, isSad: false);

    /// <summary>Returns the model of an animal with a sad face by the animal's name. The model is built on first use and shared.</summary>
    public static RiggedModel GetSadModel(string name) => GetModel(name, isSad: true);

    static RiggedModel GetModel(string name, bool isSad)
    {
        var key = (AnimalNames.Resolve(name), isSad);
        return models.GetOrAdd(key, static key => new(() => BuildModel(key.Name, key.IsSad))).Value;
    }

    static RiggedModel BuildModel(string name, bool isSad)
    {
        var plan = GetBodyPlan(name);
        var head = plan.Head with { IsSad = isSad };
        return (plan with { Head = head }).Build();
    }

    internal static Colour GetFurColour(string name) => GetBodyPlan(AnimalNames.Resolve(name)).BodyColour;

    /// <summary>Adds the head of an animal to the model of a person.</summary>
    /// <param name="centre">Centre of the head, relative to the head joint.</param>
    internal static void AddHead(RiggedModel model, string name, Vector3 centre)
    {
        var plan = GetBodyPlan(AnimalNames.Resolve(name));
        var head = plan.Head with { Size = .92f };
        head.AddTo(model, plan.BodyColour, BodyProportions.Adult with { Head = model.FindBone(Joint.Head).Scale.X }, centre);
        foreach (var extra in plan.Extras.Where(extra => extra.IsOnHead)) extra.AddTo(model, plan.BodyColour, head.Size, centre);
    }

    static BodyPlan GetBodyPlan(string name)
    {
        foreach (var theme in themes.Values)
            if (theme.TryGetValue(name, out var plan)) return plan;
        var adult = GetBodyPlan(AnimalNames.GetAdult(name));
        return adult with { Proportions = BodyProportions.YoungOfSize(adult.Proportions.Size) };
    }
}
