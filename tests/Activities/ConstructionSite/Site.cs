namespace Mobbi.ConstructionSite.Tests;

static class Site
{
    /// <summary>Opens the play set at one of its places, and finds who runs that.</summary>
    public static (Play Play, T Controller) Open<T>(string place, int seed = 1) where T : Component
    {
        ConstructionSiteSet.Register();
        var play = Play.Open(PlaySet.WayTo($"ConstructionSite/{place}"), seed).RunUntil(static () => Visit.Current is { HasArrived: true });
        return (play, Visit.Current!.Object.Scene.FindAll<T>()[0]);
    }

    public static Vector2 PixelOf(Vector3 point) => Camera.Main!.ToScreen(point).AsVector2();
}
