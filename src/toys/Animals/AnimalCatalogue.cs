using System.Collections.Concurrent;
using Toybox.Toys.Animals.Kinds;

namespace Toybox.Toys.Animals;

/// <summary>Catalogue of all animal models, by name. See <see cref="AnimalNames"/> for the accepted names.</summary>
public static class AnimalCatalogue
{
    /// <summary>Skull radius of an animal head on a person's body, in peg spacings.</summary>
    const float HeadSizeOnPerson = .92f;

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

    static readonly Dictionary<string, BodyPlan> plans = themes.Values.SelectMany(static theme => theme).ToDictionary();

    static readonly ConcurrentDictionary<(string Name, bool IsSad), Lazy<RiggedModel>> models = [];

    public static IEnumerable<string> Names => themes.Values.SelectMany(theme => theme.Keys);

    public static IEnumerable<(string Theme, IEnumerable<string> Names)> Themes =>
        themes.Select(theme => (theme.Key, theme.Value.Keys.AsEnumerable()));

    /// <summary>Returns the model of an animal, by name. Built on first use and shared by all animals of the species.</summary>
    public static RiggedModel GetModel(string name) => GetModel(name, isSad: false);

    /// <summary>
    /// Returns the sad-faced version of an animal model, by name. Built on first use and shared by all animals of the species.
    /// </summary>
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

    internal static Colour GetFurColour(string name) => FindBodyPlan(name).BodyColour;

    /// <summary>Adds an animal head to the model of a person.</summary>
    /// <param name="centre">Centre of the head, relative to the head joint.</param>
    internal static void AddHead(RiggedModel model, string name, Vector3 centre)
    {
        var plan = FindBodyPlan(name);
        var head = plan.Head with { Size = HeadSizeOnPerson };
        var proportions = BodyProportions.Adult with { Head = model.FindBone(Joint.Head).Scale.X };
        head.AddTo(model, plan.BodyColour, proportions, centre);
        foreach (var extra in plan.Extras.Where(extra => extra.IsOnHead)) extra.AddTo(model, plan.BodyColour, head.Size, centre);
    }

    /// <summary>Returns an animal's body plan, by any accepted name.</summary>
    static BodyPlan FindBodyPlan(string name) => GetBodyPlan(AnimalNames.Resolve(name));

    static BodyPlan GetBodyPlan(string resolvedName) => plans.GetValueOrDefault(resolvedName) ?? CreateYoung(resolvedName);

    /// <summary>
    /// Creates the body plan of a young animal by changing the proportions of the adult. Used for species without a body plan for their
    /// young.
    /// </summary>
    /// <param name="name">Name such as "young giraffe".</param>
    static BodyPlan CreateYoung(string name)
    {
        string adultName = AnimalNames.FindAdult(name) ?? throw new KeyNotFoundException($"There is no animal called \"{name}\".");
        var adult = plans[adultName];
        return adult with { Proportions = BodyProportions.YoungOfSize(adult.Proportions.Size) };
    }
}
