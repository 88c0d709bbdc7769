using Toybox.Toys.Playthings;

namespace Mobbi.TrainSetGo;

/// <summary>Prefabs of the cargo bricks: goods, animals and numbers.</summary>
static class CargoBricks
{
    /// <summary>Height of the pen's floor, on which an animal stands.</summary>
    public const float PenFloor = .24f;

    const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    static readonly Paint bark = Palette.Cocoa.Mix(Palette.Carrot, .25f).WithGloss(.3f);
    static readonly Paint wood = Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.4f);

    public static readonly TrainBrick Logs = new("Logs", "...", 3, static (mesh, size) =>
    {
        const float Radius = .34f;
        mesh.AddStandingBox(new(size.X, .2f, Depth), .08f);
        mesh.ForBothSides(size.X / 2 - .07f,
            x => mesh.ForBothSides(.5f, z => mesh.AddStandingBox(x, .1f, z, new(.14f, 1, .22f), .06f, steps: 1)));
        // Log ends with growth rings, which face the viewer.
        foreach (var (x, y) in new[] { (-.69f, .54f), (0, .54f), (.69f, .54f), (-.345f, 1.12f), (.345f, 1.12f) })
        {
            using var _ = mesh.PushTransform(x, y, .85f);
            mesh.SetPaint(bark).AddUprightDisc(Radius, 1.7f, edge: .05f, segments: 16);
            mesh.SetPaint(Palette.Straw.WithGloss(.3f)).AddUprightDisc(Radius * .8f, 1.73f, edge: .02f, segments: 16);
            mesh.SetPaint(wood).AddUprightDisc(Radius * .36f, 1.75f, edge: .02f, segments: 10);
        }
    })
    { Colour = Palette.Leaf, Sound = "sfx_wood_knock" };

    public static readonly TrainBrick Apples = new("Apples", "..", 3, static (mesh, size) =>
    {
        mesh.Paint = wood;
        foreach (float y in stackalloc[] { 0, .36f }) mesh.AddStandingBox(0, y, 0, new(size.X - .04f, .32f, Depth - .04f), .06f, steps: 1);
        mesh.Paint = bark;
        mesh.ForBothSides(size.X / 2 - .1f,
            x => mesh.ForBothSides(Depth / 2 - .1f, z => mesh.AddStandingBox(x, 0, z, new(.2f, .76f, .2f), .06f, steps: 1)));
        foreach (float x in stackalloc[] { -.46f, 0, .46f }) mesh.ForBothSides(.36f, z => AddFruit(mesh, new(x, .8f, z), .27f));
        mesh.ForBothSides(.25f, x => AddFruit(mesh, new(x, 1.13f, -.05f), .28f));
    })
    { Colour = Palette.Poppy };

    public static readonly TrainBrick Oranges = new("Oranges", ".", 4, static (mesh, _) =>
    {
        mesh.ForBothSides(.39f, z =>
        {
            mesh.SetPaint(wood).AddRevolved(new(0, 0, z), 16,
                mesh.CreateSmoothProfile(new(0, 0), new(.3f, .02f), new(.39f, .55f), new(.33f, 1.08f), new(0, 1.1f)));
            foreach (float y in stackalloc[] { .25f, .85f })
                using (mesh.PushTransform(0, y, z)) mesh.SetPaint(Palette.Night).AddFlatRing(.36f, .035f, segments: 16);
            AddFruit(mesh, new(0, 1.26f, z), .29f);
        });
        AddFruit(mesh, new(0, 1.6f, 0), .28f);
    })
    { Colour = Palette.Carrot };

    public static readonly TrainBrick Pig =
        new("Pig", "..", 3, AddFence) { Colour = Palette.Leaf, Animal = ("piglet", 1), Sound = "sfx_pig_oink" };
    public static readonly TrainBrick Giraffe =
        new("Giraffe", "..", 7, AddFence) { Colour = Palette.Lagoon, Animal = ("giraffe", .68f), Sound = "sfx_munch_leaves" };

    /// <summary>Prefabs of the bricks with the numbers from 1 to 5, each with the same number of dots.</summary>
    public static readonly TrainBrick[] Numbers = [CreateNumber(1, Palette.Poppy), CreateNumber(2, Palette.Carrot),
        CreateNumber(3, Palette.Leaf), CreateNumber(4, Palette.Ocean), CreateNumber(5, Palette.Plum)];

    static TrainBrick CreateNumber(int number, Colour colour) => new("Number", "oo", 3, (mesh, size) =>
    {
        mesh.AddStandingBox(new(size.X, size.Y, Depth), Grid.EdgeRadius);
        using (mesh.PushTransform(0, .4f, -Depth / 2))
            mesh.SetPaint(Palette.Milk).AddGlyph((char)('0' + number), height: .9f, thickness: .11f);
        mesh.Paint = Palette.Honey;
        for (int i = 0; i < number; i++) mesh.AddDot(new((i - (number - 1) / 2f) * .26f, .22f, -Depth / 2), -Vector3.UnitZ, .1f);
    })
    { Colour = colour, Number = number, Seats = [TrainBrick.GetTopSeatPosition(0, 3 * Grid.LayerHeight)] };

    static void AddFruit(MeshBuilder mesh, Vector3 position, float radius)
    {
        mesh.SetPaint(Paint.Tinted).AddSphere(position, radius, detail: 4);
        mesh.SetPaint(Palette.Leaf).AddSphere(position + new Vector3(.07f, radius, -.05f), new Vector3(.11f, .04f, .07f), detail: 2);
    }

    static void AddFence(MeshBuilder mesh, Vector2 size)
    {
        const float Height = .72f;
        mesh.AddStandingBox(new(size.X, PenFloor, Depth), Grid.EdgeRadius);
        mesh.ForBothSides(size.X / 2 - .1f,
            x => mesh.ForBothSides(Depth / 2 - .1f, z => mesh.AddStandingBox(x, .1f, z, new(.2f, Height - .1f, .2f), .08f, steps: 1)));
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(Depth / 2 - .1f, z => mesh.AddBox(0, Height - .2f, z, new(size.X - .2f, .14f, .1f), .04f, steps: 1));
    }
}
