namespace Mobbi.ConstructionSite.Tests;

static class Site
{
    /// <summary>Opens the play set at one of its places, and finds who runs that.</summary>
    public static (PlaySession Play, T Controller) Open<T>(string place, int seed = 1) where T : Component
    {
        ConstructionSiteSet.Register();
        var play = PlaySession.Open(PlaySet.EntrySceneFor($"ConstructionSite/{place}"), seed)
            .RunUntil(static () => SubSceneSession.Current is { HasArrived: true });
        return (play, SubSceneSession.Current!.Object.Scene.FindAll<T>()[0]);
    }

    public static Vector2 PixelOf(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();
}
