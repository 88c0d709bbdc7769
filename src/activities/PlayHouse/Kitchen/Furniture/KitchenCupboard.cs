using static Mobbi.PlayHouse.CabinetParts;

namespace Mobbi.PlayHouse;

/// <summary>Kitchen cupboard with fruit, above a worktop.</summary>
static class KitchenCupboard
{
    const float Width = 1.3f;
    const float ShelfHeight = 1.45f;

    static readonly Colour cream = new(0xFFF4DC);

    static readonly Model cabinet = Model.Create(static mesh =>
    {
        mesh.AddCounter(Width, Palette.Lagoon);
        mesh.AddCabinet(new(Width, Bottom: WorktopHeight, ShelfHeight, CeilingHeight: 2.3f, Top: 2.45f), FurnitureExtensions.Wood, cream);
    });

    /// <summary>Adds the cupboard to the kitchen.</summary>
    public static CupboardActivity AddTo(KitchenBuilder kitchen, FoodFactory foodFactory)
    {
        var cupboard = kitchen.AddActivity<CupboardActivity>("Cupboard", cabinet, sound: "knock",
            x: -4.85f, Width, height: ShelfHeight, foodPosition: new(0, ShelfHeight, -.2f));
        cupboard.floorMark.Position = new(-4.3f, 0, KitchenBuilder.WorkerZ);
        cupboard.respawningFoodPrefabs = foodFactory.CreateCupboardFood();
        cupboard.IsRespawningFood = true;
        return cupboard;
    }
}
