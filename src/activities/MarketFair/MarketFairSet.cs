using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.MarketFair;

namespace Mobbi.MarketFair;

/// <summary>Registers the harvest fair play set, in which the player grows, transports and weighs vegetables.</summary>
public static class MarketFairSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "MarketFair";

    /// <summary>Prefab of a carrot with a face, for the play set's picture in the menu.</summary>
    public static IPrefab Carrot { get; } = new InteractiveToy("Carrot", static sceneObject => GardenVegetables.Carrot.AddTo(sceneObject));

    /// <summary>Prefab of a strawberry with a face, for the play set's picture in the menu.</summary>
    public static IPrefab Strawberry { get; } =
        new InteractiveToy("Strawberry", static sceneObject => Fruit.Strawberry.AddTo(sceneObject));

    public static void Register()
    {
        FairSounds.Book.Install();
        PlaySet.Register(SceneName, () => new MarketFairScene(),
            ("Garden", () => new GardenScene(), new(Text.LGC_header, Goal.eq_care_nature)),
            ("Tractor", () => new TractorScene(), new(Text.ST_header, Goal.iq_learn_to_recreate)),
            ("Scales", () => new ScalesScene(), new(Text.WW_header, Goal.iq_learn_compare)));
    }
}
