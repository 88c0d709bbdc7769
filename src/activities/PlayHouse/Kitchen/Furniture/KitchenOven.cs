using static Mobbi.PlayHouse.CabinetParts;

namespace Mobbi.PlayHouse;

/// <summary>Eye-level oven that glows and steams while cakes are baking.</summary>
static class KitchenOven
{
    const float Width = 1.3f;
    const float ShelfHeight = 1.2f;
    const float KnobsHeight = 2.22f;
    const float DoorBottom = ShelfHeight - .1f;

    static readonly Vector2 doorSize = new(1.26f, .98f);

    static readonly Model cabinet = Model.Create(static mesh =>
    {
        var soot = Palette.Night.Mix(Palette.Cocoa, .5f);
        mesh.AddCabinet(new(Width, Bottom: 0, ShelfHeight, CeilingHeight: 2, Top: 2.4f), Palette.Carrot, soot);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Milk, .3f)).AddStandingBox(0, .14f, -.5f, new(1.1f, .86f, .06f), edgeRadius: .03f);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .035f, segments: 8, new(-.3f, .82f, -.58f), new(.3f, .82f, -.58f));
        DrawKnob(mesh, x: -.34f, Palette.Milk);
        DrawKnob(mesh, x: 0, Palette.Poppy);
        DrawKnob(mesh, x: .34f, Palette.Milk);
    });

    static readonly Model door = Model.Create(static mesh =>
    {
        var frame = Symbols.CreateRectangle(mesh, doorSize.X, doorSize.Y, cornerRadius: .1f);
        var window = Symbols.CreateRectangle(mesh, width: .82f, height: .62f, cornerRadius: .14f, bottom: .18f);
        using var _ = mesh.PushTransform(-doorSize.X / 2, 0, 0);
        mesh.SetPaint(Palette.Milk).AddExtruded(frame, thickness: .1f, edgeRadius: .04f, window);
        mesh.Paint = Palette.Poppy;
        mesh.AddDoorHandle(radius: .045f, x: -.53f, bottom: .25f, top: .73f, doorZ: -.05f, gripZ: -.15f);
    });

    static readonly Model glow =
        Model.Create(static mesh => mesh.SetPaint(new Colour(0xFF9A30).Unlit()).AddBox(new(1.05f, .78f, .03f), edgeRadius: .01f));

    static void DrawKnob(MeshBuilder mesh, float x, Colour colour)
    {
        using var _ = mesh.PushTransform(x, KnobsHeight, -.5f);
        mesh.SetPaint(colour).AddUprightDisc(radius: .09f, thickness: .08f, edgeRadius: .03f, segments: 16);
    }

    /// <summary>Adds the oven to the kitchen.</summary>
    public static OvenActivity AddTo(KitchenBuilder kitchen, FoodFactory foodFactory)
    {
        var oven = kitchen.AddActivity<OvenActivity>("Oven", cabinet, sound: "knock",
            x: -.45f, Width, height: DoorBottom, foodPosition: new(0, ShelfHeight, -.08f));
        kitchen.AddDoor(oven, door, hinge: new(doorSize.X / 2, DoorBottom, -.56f), doorSize.X, doorSize.Y);
        oven.Object.AddTouchArea(new Vector3(Width, .4f, 1), new(0, KnobsHeight, 0));
        // While the camera shows the dining area, only the open door of the oven is visible. Characters who use the oven have to stay in
        // view.
        oven.floorMarkForDiner.SetPose(new(1.4f, 0, KitchenBuilder.WorkerZ - .3f), Angle.Euler(0, -60, 0));
        oven.IsProcessingFood = true;
        oven.IsExecutableByChild = false;
        oven.respawningFoodPrefabs = foodFactory.CreateOvenFood();
        oven.foodReadyDingClip = HouseSounds.GetClip("ding");
        oven.loopSource = kitchen.Scene.AddSoundSource("Baking", loop: "oven_hum_loop");
        oven.steam = oven.Object.AddSteam(new(0, ShelfHeight + .75f, -.55f), size: .3f);
        oven.glow = oven.Object.AddChild("Glow", new(0, ShelfHeight + .4f, .33f)).WithModel(glow);
        oven.glow.IsActive = false;
        return oven;
    }
}
