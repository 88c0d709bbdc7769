namespace Mobbi.UnderTheSea.Tests;

/// <summary>Test helpers that open the underwater scenes, and convert world positions to screen positions.</summary>
static class SeaTestScene
{
    public static PlaySession Open(string place)
    {
        UnderTheSeaSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"UnderTheSea/{place}")).Wait(2);
    }

    public static Vector2 GetPixel(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
