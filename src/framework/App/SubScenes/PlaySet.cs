namespace Mobbi;

/// <summary>A play set is a scene with sub-scenes in a row.</summary>
public static class PlaySet
{
    /// <summary>Makes its scenes known. Each sub-scene can also be opened by itself, as "SET/NAME".</summary>
    /// <param name="subScenes">From left to right: this alone says who stands where.</param>
    public static void Register(string name, Func<ActivityScene> make, params IReadOnlyList<(string Name, Func<SubScene> Make)> subScenes)
    {
        string[] names = [.. subScenes.Select(sub => $"{name}/{sub.Name}")];
        Scenes.Register(name, () =>
        {
            var scene = make();
            scene.SubScenes = names;
            return scene;
        });
        for (int i = 0; i < names.Length; i++)
        {
            int order = i;
            Scenes.Register(names[i], () =>
            {
                var scene = subScenes[order].Make();
                scene.Order = order;
                return scene;
            });
        }
    }
}
