namespace Toybox;

/// <summary>List of all enabled cameras in all scenes. Also determines the main camera.</summary>
static class SceneCameras
{
    static readonly List<Camera> all = [];

    /// <summary>All enabled cameras, sorted by <see cref="Camera.Depth"/>.</summary>
    public static IReadOnlyList<Camera> All => all;

    /// <summary>Whether any scene is sliding across the screen, so that two scenes are visible.</summary>
    public static bool IsAnySliding
    {
        get
        {
            foreach (var camera in all)
                if (camera.SlideOffset != 0) return true;
            return false;
        }
    }

    /// <summary>Inserts a camera after all cameras with the same or a lower depth.</summary>
    public static void Add(Camera camera)
    {
        int index = all.Count;
        while (index > 0 && all[index - 1].Depth > camera.Depth) index--;
        all.Insert(index, camera);
    }

    /// <summary>Removes a camera. Returns false if it was not in the list.</summary>
    public static bool Remove(Camera camera) => all.Remove(camera);

    /// <summary>
    /// Returns the main camera of an isolated scene. For any other scene, returns that of the isolated scene on screen or, if there is
    /// none, that of the world. Null if there is no camera.
    /// </summary>
    public static Camera? FindMain(Scene? scene) =>
        FindSceneCamera(scene) ?? FindMarkedCamera() ?? FindPerspectiveCamera() ?? all.FirstOrDefault();

    static Camera? FindSceneCamera(Scene? scene)
    {
        var shownScene = scene is { IsIsolated: true } ? scene : Scenes.ShownIsolatedScene;
        return shownScene?.MainCamera is { IsActiveAndEnabled: true } camera ? camera : null;
    }

    static Camera? FindMarkedCamera()
    {
        foreach (var camera in all)
            if (camera is { IsMain: true, IsHidden: false }) return camera;
        return null;
    }

    static Camera? FindPerspectiveCamera()
    {
        foreach (var camera in all)
            if (camera is { RenderTarget: null, OrthographicSize: null, IsHidden: false }) return camera;
        return null;
    }
}
