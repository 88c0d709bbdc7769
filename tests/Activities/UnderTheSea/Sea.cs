namespace Mobbi.UnderTheSea.Tests;

/// <summary>Ways into the places, and fingers on what moves there.</summary>
static class Sea
{
    public static PlaySession ArriveAt(string place)
    {
        UnderTheSeaSet.Register();
        return PlaySession.Open(PlaySet.EntrySceneFor($"UnderTheSea/{place}")).Run(2);
    }

    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
