namespace Mobbi;

/// <summary>A play set is a scene with sub-scenes in a row.</summary>
public static class PlaySet
{
    static readonly Dictionary<string, string> playSetBySubScene = [];
    static string first = "";

    static PlaySet() => World.Resetting += static () =>
    {
        playSetBySubScene.Clear();
        first = "";
    };

    /// <summary>
    /// What to open for somebody who wants to see a scene: for a sub-scene its play set, which then begins there; any other is opened as it
    /// is.
    /// </summary>
    public static string EntrySceneFor(string scene)
    {
        Scenes.ResolveLazy(scene);
        first = playSetBySubScene.ContainsKey(scene) ? scene : "";
        return playSetBySubScene.GetValueOrDefault(scene, scene);
    }

    /// <summary>For a row of places that parents are told nothing about.</summary>
    public static void Register(string name, Func<ActivityScene> make,
        params IReadOnlyList<(string Name, Func<AbstractSubScene> Make)> subScenes) =>
        Register(name, make, [.. subScenes.Select(static sub => (sub.Name, sub.Make, (Lesson?)null))]);

    /// <summary>Makes its scenes known, and has each place report its play time. Each sub-scene is named "SET/NAME".</summary>
    /// <param name="subScenes">From left to right: this alone says who stands where. A ride between two places has no lesson.</param>
    public static void Register(string name, Func<ActivityScene> make,
        params IReadOnlyList<(string Name, Func<AbstractSubScene> Make, Lesson? Lesson)> subScenes)
    {
        Lessons.Add(name, [.. subScenes.Select(static sub => sub.Lesson).OfType<Lesson>()]);
        string[] names = [.. subScenes.Select(sub => $"{name}/{sub.Name}")];
        Scenes.Register(name, () =>
        {
            var scene = make();
            scene.SubScenes = names;
            scene.First = first;
            return scene;
        });
        for (int i = 0; i < names.Length; i++)
        {
            int order = i;
            playSetBySubScene[names[i]] = name;
            Scenes.Register(names[i], () =>
            {
                var scene = subScenes[order].Make();
                scene.Order = order;
                scene.Lesson = subScenes[order].Lesson;
                return scene;
            });
        }
    }
}
