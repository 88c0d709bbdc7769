namespace Mobbi.WorldAnimals.Tests;

/// <summary>Opens the sub-scenes of the play set for tests.</summary>
static class TestScenes
{
    /// <summary>Opens a sub-scene in a new world.</summary>
    public static PlaySession Open(string scene)
    {
        WorldAnimalsSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene($"WorldAnimals/{scene}")).Wait(.5f);
    }

    /// <summary>Converts a world position to a screen position, in pixels.</summary>
    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
