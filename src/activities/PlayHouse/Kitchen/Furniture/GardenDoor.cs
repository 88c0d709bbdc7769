namespace Mobbi.PlayHouse;

/// <summary>Glazed door between the dining area and the garden.</summary>
static class GardenDoor
{
    public const float X = 8.5f;
    public const float Width = 1.7f;

    public static KitchenWindow AddTo(KitchenBuilder kitchen, float wallZ) =>
        kitchen.AddHingedWindow("Garden door", new(X + Width / 2, 0, wallZ - .12f), Width, height: 2.8f, Palette.Lagoon);
}
