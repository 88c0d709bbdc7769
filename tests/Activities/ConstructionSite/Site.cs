namespace Mobbi.ConstructionSite.Tests;

static class Site
{
    /// <summary>Opens a construction site scene, and returns its controller.</summary>
    public static (PlaySession Play, T Controller) Open<T>(string place, int seed = 1) where T : Component
    {
        ConstructionSiteSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene($"ConstructionSite/{place}"), seed)
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true });
        return (play, SubSceneSession.Current!.Object.Scene.FindAll<T>()[0]);
    }

    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
