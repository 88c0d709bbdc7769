using Mobbi.VetVisit;

namespace Mobbi.AtTheVet.Tests;

/// <summary>Helper methods for tests that play in a sub-scene of the vet's practice.</summary>
static class VetTestScene
{
    /// <summary>Opens a sub-scene, for example "Calm".</summary>
    public static PlaySession Open(string subScene)
    {
        VetVisitSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene($"VetVisit/{subScene}")).Wait(.1f);
    }

    /// <summary>Returns the position on the screen, in pixels.</summary>
    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
