using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.MarketFair;

namespace Mobbi.MarketFair;

/// <summary>Registers the activity about a harvest fair, in which vegetables are grown, transported and weighed.</summary>
public static class MarketFairSet
{
    /// <summary>Name of the main scene, with which the menu opens the activity.</summary>
    public const string SceneName = "MarketFair";

    /// <summary>Prefab of a carrot with a face, for pictures.</summary>
    public static IPrefab Carrot { get; } = new InteractiveToy("Carrot", static sceneObject => Harvest.Carrot.AddTo(sceneObject));

    /// <summary>Prefab of a strawberry with a face, for pictures.</summary>
    public static IPrefab Strawberry { get; } =
        new InteractiveToy("Strawberry", static sceneObject => Harvest.Strawberry.AddTo(sceneObject));

    public static void Register()
    {
        FairSounds.Book.Install();
        PlaySet.Register(SceneName, () => new MarketFairScene(),
            ("Garden", () => new GardenScene(), new(Text.LGC_header, Goal.eq_care_nature)),
            ("Tractor", () => new TractorScene(), new(Text.ST_header, Goal.iq_learn_to_recreate)),
            ("Scales", () => new ScalesScene(), new(Text.WW_header, Goal.iq_learn_compare)));
    }
}
