namespace Mobbi.PlayHouse;

/// <summary>Fridge with fruit and vegetables, and a bottle rack on the inside of its door.</summary>
static class KitchenFridge
{
    const float Width = 1.35f;
    const float ShelfHeight = 1.25f;
    const float DoorBottom = ShelfHeight - .12f;

    /// <summary>Width and height of the fridge door, in units.</summary>
    const float DoorSize = 1.32f;

    static readonly Colour icy = new(0xE4F4FC);
    static readonly Colour doorColour = Palette.Sky.Mix(Palette.Milk, .15f);

    static readonly Model cabinet = Model.Create(static mesh =>
    {
        mesh.AddCabinet(new(Width, Bottom: 0, ShelfHeight, CeilingHeight: 2.3f, Top: 2.5f), Palette.Sky, icy.WithGlow(.4f));
        mesh.SetPaint(doorColour).AddStandingBox(0, .1f, -.53f, new(DoorSize, 1, .16f), edgeRadius: .07f, steps: 3);
        mesh.Paint = Palette.Milk;
        mesh.AddDoorHandle(radius: .04f, x: -.5f, bottom: .55f, top: .95f, doorZ: -.6f, gripZ: -.69f);
    });

    static readonly Model door = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(-DoorSize / 2, 0, 0);
        mesh.SetPaint(doorColour).AddStandingBox(new(DoorSize, DoorSize, .16f), edgeRadius: .07f, steps: 3);
        mesh.Paint = Palette.Milk;
        mesh.AddDoorHandle(radius: .04f, x: -.5f, bottom: .15f, top: .7f, doorZ: -.07f, gripZ: -.17f);
        using (mesh.PushTransform(new Vector3(.12f, .72f, -.085f), roll: -8)) DrawPinnedPicture(mesh);
        DrawBottleRack(mesh);
    });

    static void DrawPinnedPicture(MeshBuilder mesh)
    {
        mesh.AddBox(new(.55f, .62f, .02f), edgeRadius: .008f);
        using (mesh.PushTransform(0, -.03f, -.015f))
            mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, radius: .18f), thickness: .02f, edgeRadius: .008f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, .27f, -.02f), radius: .06f, detail: 4);
    }

    static void DrawBottleRack(MeshBuilder mesh)
    {
        Vector2[] bottle = [new(0, 0), new(.08f, 0), new(.08f, .3f), new(.04f, .42f), new(0, .42f)];
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, .25f, .16f, new(1, .14f, .18f), edgeRadius: .04f);
        foreach (var (x, colour) in new[] { (-.3f, Palette.Carrot), (0, Palette.Milk), (.3f, Palette.Lime) })
            mesh.SetPaint(colour).AddRevolved(new(x, .3f, .16f), segments: 12, edgeRadius: .03f, bottle);
    }

    /// <summary>Adds the fridge to the kitchen.</summary>
    public static FridgeActivity AddTo(KitchenBuilder kitchen, FoodFactory foodFactory)
    {
        var fridge = kitchen.AddActivity<FridgeActivity>("Fridge", cabinet, sound: "rattle",
            x: 1.85f, Width, height: DoorBottom, foodPosition: new(0, ShelfHeight, -.08f));
        kitchen.AddDoor(fridge, door, hinge: new(DoorSize / 2, DoorBottom, -.56f), DoorSize, DoorSize);
        fridge.respawningFoodPrefabs = foodFactory.CreateFridgeFood();
        return fridge;
    }
}
