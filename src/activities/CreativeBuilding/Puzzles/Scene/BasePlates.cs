using Mobbi.CreativeBuilding.Models;

namespace Mobbi.CreativeBuilding;

/// <summary>Shapes of the base plates for brick models, with a decorated front and pegs on top.</summary>
static class BasePlates
{
    /// <summary>Default width of a base plate, in pegs.</summary>
    public const int Pegs = 10;

    /// <summary>Default height of a base plate, in layers.</summary>
    public const int Layers = 3;

    public const float Depth = BrickParts.Depth + .3f;

    /// <summary>Y coordinate of a base plate's top, on which the models stand, in units. Does not include the pegs.</summary>
    public const float Top = Layers * Grid.LayerHeight;

    const float FrontZ = -Depth / 2;

    /// <summary>Creates a base plate with a decorated front.</summary>
    /// <param name="front">Draws the decoration, given the mesh and the size of the front.</param>
    /// <param name="pegs">Width of the base plate, in pegs.</param>
    /// <param name="layers">Height of the base plate, in layers.</param>
    public static BrickShape Create(Action<MeshBuilder, Vector2> front, int pegs = Pegs, int layers = Layers) =>
        new("Board", new('o', pegs), layers, (mesh, size) =>
        {
            mesh.AddStandingBox(new(size.X, size.Y, Depth), edgeRadius: .18f);
            using (mesh.PushTransform(0, 0, FrontZ)) front(mesh, size);
        });

    public static void AddBeads(MeshBuilder mesh, Vector2 size)
    {
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Honey, Palette.Lime, Palette.Ocean];
        mesh.DrawInRow(Pegs, Grid.PegSpacing, i =>
            mesh.SetPaint(colours[i % colours.Length]).AddSphere(new(0, size.Y / 2, 0), new Vector3(.28f, .28f, .16f), detail: 5));
    }

    public static void AddZigzag(MeshBuilder mesh, Vector2 size)
    {
        var triangle = mesh.RoundedOutline(.06f, new(-.55f, -.4f), new(.55f, -.4f), new(0, .4f));
        mesh.DrawInRow(9, spacing: .8f, i =>
        {
            bool isUpright = i % 2 == 0;
            using var _ = mesh.PushTransform(new Vector3(0, size.Y / 2, 0), roll: isUpright ? 0 : 180);
            mesh.SetPaint(isUpright ? Palette.Honey : Palette.Milk).AddExtruded(triangle, thickness: .12f, edgeRadius: .04f);
        });
    }

    public static void AddGarden(MeshBuilder mesh, Vector2 size)
    {
        const float FlowerSpacing = .82f;
        Colour[] colours = [Palette.Poppy, Palette.Milk, Palette.Blossom];
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .2f));
        using (mesh.PushTransform(0, .06f, -.02f)) mesh.AddStandingBox(new(size.X - .1f, size.Y * .42f, .16f), edgeRadius: .08f);
        mesh.DrawInRow((int)(size.X / FlowerSpacing), FlowerSpacing, i =>
            DrawFlower(mesh, height: size.Y * (.5f + .1f * (i % 3)), colours[i % colours.Length]));
    }

    static void DrawFlower(MeshBuilder mesh, float height, Colour colour)
    {
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .045f, segments: 6, new(0, .3f, -.14f), new(0, height, -.16f));
        using var _ = mesh.PushTransform(0, height, -.18f);
        var corners = Enumerable.Range(0, 10).Select(static i => Angle.Direction(i * 36) * (i % 2 == 0 ? .25f : .16f));
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.06f, [.. corners]), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.07f), radius: .08f, detail: 4);
    }

    public static void AddRailway(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Cocoa).DrawInRow(10, spacing: .78f, _ =>
            mesh.AddStandingBox(0, size.Y * .18f, -.04f, new(.36f, size.Y * .6f, .16f), edgeRadius: .06f));
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .5f));
        foreach (float y in stackalloc[] { .3f, .62f })
            using (mesh.PushTransform(0, size.Y * y, -.14f)) mesh.AddBox(new(size.X + .1f, .13f, .12f), edgeRadius: .05f);
    }

    public static void AddLaunchPad(MeshBuilder mesh, Vector2 size)
    {
        var stripe = mesh.RoundedOutline(.03f, new(-.52f, -.25f), new(.3f, -.25f), new(.52f, .25f), new(-.3f, .25f));
        using (mesh.PushTransform(0, size.Y * .52f, 0))
            mesh.DrawInRow(9, spacing: .84f, i =>
                mesh.SetPaint(i % 2 == 0 ? Palette.Honey : Palette.Night).AddExtruded(stripe, thickness: .12f, edgeRadius: .04f));
        var lamp = Palette.Sky.WithGlow(.8f, coloured: true);
        mesh.SetPaint(lamp).DrawInRow(5, spacing: 1.7f, _ => mesh.AddSphere(new(0, size.Y * .14f, -.02f), radius: .12f, detail: 4));
    }

    public static void AddRoad(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .25f));
        using (mesh.PushTransform(0, size.Y * .14f, -.02f)) mesh.AddStandingBox(new(size.X - .1f, size.Y * .56f, .12f), edgeRadius: .06f);
        using (mesh.PushTransform(0, size.Y * .42f, -.08f))
            mesh.SetPaint(Palette.Milk).DrawInRow(6, spacing: 1.3f, _ => mesh.AddBox(new(.72f, .14f, .06f), edgeRadius: .025f));
    }

    public static void AddStones(MeshBuilder mesh, Vector2 size)
    {
        // Every other row is shifted, as in a brick wall.
        const float RowShift = .19f;
        var random = new Random(3);
        for (int row = 0; row < 3; row++)
        {
            using var _ = mesh.PushTransform(row % 2 == 0 ? -RowShift : RowShift, .12f + row * size.Y * .27f, 0);
            mesh.DrawInRow(8, spacing: .95f, _ =>
            {
                mesh.SetPaint(Palette.Milk.Mix(Palette.Plum, .2f + .14f * random.NextSingle()));
                mesh.AddStandingBox(new(.86f, size.Y * .24f, .16f), edgeRadius: .08f);
            });
        }
    }

    public static void AddCaves(MeshBuilder mesh, Vector2 size)
    {
        DrawCave(-2.4f, width: 1.1f);
        DrawCave(.3f, width: 1.5f);
        DrawCave(2.7f, width: 1);

        // Adds a dark cave with a pair of glowing eyes to the front of the base plate.
        void DrawCave(float x, float width)
        {
            using var _ = mesh.PushTransform(x, 0, 0);
            Vector2 radii = new(width / 2, size.Y * .4f);
            var arch = BrickParts.GetArc(centre: new(0, .25f), radii, startAngle: 0, endAngle: 180, mesh.GetStepCount(12, min: 6));
            var outline = mesh.RoundedOutline(.05f, [new(-width / 2, 0), new(width / 2, 0), .. arch]);
            mesh.SetPaint(Palette.Night.Mix(Palette.Plum, .4f)).AddExtruded(outline, thickness: .1f, edgeRadius: .03f);
            mesh.SetPaint(Palette.Honey.WithGlow(.7f, coloured: true));
            mesh.ForBothSides(.16f, eyeX => mesh.AddSphere(new(eyeX, .42f, -.07f), new Vector3(.08f, .11f, .05f), detail: 4));
        }
    }
}
