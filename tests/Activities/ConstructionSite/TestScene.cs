namespace Mobbi.ConstructionSite.Tests;

/// <summary>Test helpers that open the sub-scenes of the construction site.</summary>
static class TestScene
{
    /// <summary>
    /// Opens a sub-scene, and waits until the transition has ended. Returns the session and a component of the sub-scene.
    /// </summary>
    public static (PlaySession Play, T Component) Open<T>(string name, int seed = 1) where T : Component
    {
        ConstructionSiteSet.Register();
        var play = PlaySession.Open(PlaySet.PrepareEntryScene($"ConstructionSite/{name}"), seed)
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true });
        return (play, SubSceneSession.Current!.Object.Scene.FindAll<T>()[0]);
    }

    /// <summary>Converts a point from world space to screen space, in pixels.</summary>
    public static Vector2 GetPixel(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
