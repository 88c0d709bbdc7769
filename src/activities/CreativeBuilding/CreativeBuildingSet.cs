using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>The play set of models that are taken apart and rebuilt.</summary>
public static class CreativeBuildingSet
{
    public const string SceneName = "CreativeBuilding";

    public static void Register()
    {
        Scenes.Register(SceneName, () => new CreativeBuildingScene());
        Scenes.Register(SceneName + "/Models", () => new ModelShelf());
    }
}
