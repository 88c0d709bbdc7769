using Mobbi.VetVisit;

namespace Mobbi.AtTheVet.Tests;

/// <summary>Test helpers for the sub-scenes of the vet's practice.</summary>
static class VetTestScene
{
    /// <summary>Opens a sub-scene of the vet's practice, for example "Calm".</summary>
    public static PlaySession Open(string subScene)
    {
        VetVisitSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"VetVisit/{subScene}")).Wait(.1f);
    }

    /// <summary>Converts a point from world space to screen space, in pixels.</summary>
    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
