namespace Mobbi;

/// <summary>Registry of activities. An activity is a scene that contains a row of sub-scenes.</summary>
public static class PlaySet
{
    static readonly Dictionary<string, string> playSetBySubScene = [];
    static string startSubScene = "";

    static PlaySet() => World.Resetting += static () =>
    {
        playSetBySubScene.Clear();
        startSubScene = "";
    };

    /// <summary>
    /// Returns the name of the scene to load in order to show the given one. For a sub-scene, this is its activity, which will start in
    /// that sub-scene. Other names are returned unchanged.
    /// </summary>
    public static string PrepareEntryScene(string scene)
    {
        Scenes.ResolveLazy(scene);
        startSubScene = playSetBySubScene.ContainsKey(scene) ? scene : "";
        return playSetBySubScene.GetValueOrDefault(scene, scene);
    }

    /// <summary>Registers an activity and its sub-scenes without lessons, so that no play time is reported to parents.</summary>
    public static void Register(string name, Func<ActivityScene> create,
        params IReadOnlyList<(string Name, Func<AbstractSubScene> Create)> subScenes) =>
        Register(name, create, [.. subScenes.Select(static sub => (sub.Name, sub.Create, (Lesson?)null))]);

    /// <summary>
    /// Registers an activity and its sub-scenes. The name of a sub-scene is prefixed with that of the activity, for example
    /// "Farm/Barnyard".
    /// </summary>
    /// <param name="subScenes">Sub-scenes from left to right. Play time is reported for sub-scenes with a lesson.</param>
    public static void Register(string name, Func<ActivityScene> create,
        params IReadOnlyList<(string Name, Func<AbstractSubScene> Create, Lesson? Lesson)> subScenes)
    {
        Lessons.Register(name, [.. subScenes.Select(static sub => sub.Lesson).OfType<Lesson>()]);
        string[] names = [.. subScenes.Select(sub => $"{name}/{sub.Name}")];
        Scenes.Register(name, () =>
        {
            var scene = create();
            scene.SubScenes = names;
            scene.FirstSubScene = startSubScene;
            return scene;
        });
        for (int i = 0; i < names.Length; i++)
        {
            playSetBySubScene[names[i]] = name;
            RegisterSubScene(names[i], index: i, subScenes[i].Create, subScenes[i].Lesson);
        }
    }

    static void RegisterSubScene(string name, int index, Func<AbstractSubScene> create, Lesson? lesson) => Scenes.Register(name, () =>
    {
        var scene = create();
        scene.SubSceneIndex = index;
        scene.Lesson = lesson;
        return scene;
    });
}
