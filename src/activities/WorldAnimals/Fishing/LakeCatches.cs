namespace Mobbi.WorldAnimals;

/// <summary>3D models of the objects that the fisherman can pull out of the lake, such as a boot.</summary>
static class LakeCatches
{
    public static readonly Toy Krill = CreateProp("Krill", static mesh =>
    {
        using var middle = mesh.PushTransform(-.2f, 0, 0);
        mesh.Paint = Palette.Blossom.Mix(Palette.Carrot, .45f).WithGloss(.7f);
        DrawKrillBody(mesh);
        DrawKrillLegs(mesh);
        foreach (int side in stackalloc[] { -1, 1 }) DrawKrillAntennaAndEye(mesh, side);
        mesh.Paint = Palette.Night;
        foreach (int side in stackalloc[] { -1, 1 }) mesh.AddSphere(new(-.1f, .76f, side * .2f), radius: .06f, detail: 3);
    });

    public static readonly Toy Boot = CreateProp("Boot", static mesh =>
    {
        mesh.Paint = Palette.Leaf.Mix(Palette.Cocoa, .3f).WithGloss(.5f);
        DrawBootLeather(mesh);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .4f);
        DrawBootSole(mesh);
        mesh.Paint = new Colour(0xF0B898);
        DrawToe(mesh);
    });

    /// <summary>Money bag with a ribbon around its neck and a coin on its front.</summary>
    public static readonly Toy MoneyBag = CreateProp("Money bag", static mesh =>
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .35f).WithGloss(.2f);
        DrawSack(mesh);
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(0, 1.14f, 0)) mesh.AddFlatRing(radius: .24f, thickness: .08f, segments: 16);
        mesh.Paint = Palette.Honey.WithGloss(1);
        DrawCoin(mesh);
    });

    public static readonly Model[] Flowers = [CreateFlower(Palette.Blossom), CreateFlower(Palette.Sky), CreateFlower(Palette.Carrot)];

    static void DrawKrillBody(MeshBuilder mesh)
    {
        for (int segment = 0; segment < 6; segment++)
            mesh.AddSphere(new(.62f * GetKrillSegmentDirection(segment), 0), new Vector3(.34f - .035f * segment), detail: 5);
    }

    static void DrawKrillLegs(MeshBuilder mesh)
    {
        for (int segment = 1; segment < 4; segment++)
        {
            var direction = GetKrillSegmentDirection(segment);
            mesh.AddTube(4, t => .05f - .03f * t, new(.4f * direction, -.12f), new(.1f * direction - new Vector2(.1f), -.2f));
        }
    }

    /// <summary>Draws the krill's antenna and eye on one side of its head.</summary>
    /// <param name="side">-1 for the side towards the camera, 1 for the other side.</param>
    static void DrawKrillAntennaAndEye(MeshBuilder mesh, int side)
    {
        mesh.AddTube(radius: .025f, segments: 4, new(.15f, .8f, side * .12f), new(-.3f, 1.1f, side * .24f), new(-.7f, .9f, side * .36f));
        mesh.AddSphere(new(-.02f, .74f, side * .18f), radius: .11f, detail: 4);
    }

    /// <summary>Returns the direction from the centre of the krill's curved body to a segment of the body.</summary>
    /// <param name="segment">Zero-based index of the segment, starting at the head.</param>
    static Vector2 GetKrillSegmentDirection(int segment) => Angle.Direction(70 - 32 * segment);

    static void DrawBootLeather(MeshBuilder mesh)
    {
        mesh.AddMetaballs(
        [
            new(0, 1, 0, .42f),
            new(0, .55f, 0, .44f),
            new(0, .2f, .05f, .42f),
            new(0, .12f, .45f, .36f),
            new(0, .1f, .7f, .32f),
        ], blendDistance: .2f, detail: 8);
        mesh.AddRevolved(new(0, 1.1f, 0), segments: 20, edgeRadius: .04f, new(.3f, 0), new(.5f, 0), new(.48f, .2f), new(.36f, .2f));
    }

    static void DrawBootSole(MeshBuilder mesh) => mesh.AddStandingBox(0, -.28f, .25f, new(.66f, .16f, 1.3f), edgeRadius: .07f);

    /// <summary>Draws a toe sticking out of a hole in the boot.</summary>
    static void DrawToe(MeshBuilder mesh) => mesh.AddSphere(new(.12f, .14f, 1), radius: .13f, detail: 4);

    static void DrawSack(MeshBuilder mesh)
    {
        mesh.AddMetaballs(
        [
            new(0, .45f, 0, .7f),
            new(.2f, .3f, 0, .6f),
            new(-.2f, .3f, 0, .6f),
            new(0, 1.1f, 0, .25f),
        ], blendDistance: .2f, detail: 8);
        mesh.AddRevolved(new(0, 1.15f, 0), segments: 18, edgeRadius: .05f, new(.18f, 0), new(.42f, .34f), new(.3f, .34f), new(.1f, .05f));
    }

    static void DrawCoin(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, .5f, -.7f), pitch: -90)) mesh.AddCylinder(radius: .34f, height: .1f);
    }

    static Model CreateFlower(Colour petals) => Model.Create(mesh => mesh.AddFlower(petals, Palette.Honey, height: 1.2f));

    static Toy CreateProp(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, CollisionShapes = [], Model = Model.Create(draw) };
}
