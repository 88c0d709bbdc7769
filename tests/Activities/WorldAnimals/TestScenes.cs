namespace Mobbi.WorldAnimals.Tests;

/// <summary>Test helpers for the sub-scenes of the world animals play set.</summary>
static class TestScenes
{
    /// <summary>Starts a play session in a sub-scene of the world animals play set.</summary>
    public static PlaySession Open(string scene)
    {
        WorldAnimalsSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"WorldAnimals/{scene}")).Wait(.5f);
    }

    /// <summary>Converts a point from world space to screen space, in pixels.</summary>
    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Asserts that an object is on-screen and not completely covered by another object.</summary>
    public static void AssertTouchable(this PlaySession play, string name) =>
        Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));
}
