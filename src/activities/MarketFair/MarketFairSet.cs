using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.MarketFair;

namespace Mobbi.MarketFair;

/// <summary>The play set of the harvest fair: vegetables grow, ride and are weighed.</summary>
public static class MarketFairSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "MarketFair";

    /// <summary>Two of the family, for pictures.</summary>
    public static IPrefab Carrot { get; } = new InteractiveToy("Carrot", static sceneObject => Harvest.Carrot.AddTo(sceneObject));

    /// <inheritdoc cref="Carrot"/>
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
