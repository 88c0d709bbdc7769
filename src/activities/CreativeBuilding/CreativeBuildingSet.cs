using Mobbi.CreativeBuilding.Models;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.CreativeBuilding;

namespace Mobbi.CreativeBuilding;

/// <summary>The play set of models that are taken apart and rebuilt.</summary>
public static class CreativeBuildingSet
{
    public const string SceneName = "CreativeBuilding";

    internal static readonly Lesson Puzzles = new(Text.brick_puzzles_header, Goal.iq_spatial_awareness);

    public static void Register()
    {
        Lessons.Add(SceneName, Puzzles);
        Scenes.Register(SceneName, () => new CreativeBuildingScene());
        Scenes.Register(SceneName + "/Models", () => new ModelShelf());
    }
}
