using Toybox.Toys.Playthings;

namespace Mobbi.TrainSetGo;

/// <summary>Prefabs of the cargo bricks for the train: goods, animals and numbers.</summary>
static class CargoBricks
{
    /// <summary>Floor height of the animal pen on a cargo brick, in units.</summary>
    public const float PenFloor = .24f;

    const float Depth = 2 * Grid.PegSpacing - Grid.Gap;

    static readonly Paint bark = Palette.Cocoa.Mix(Palette.Carrot, .25f).WithGloss(.3f);
    static readonly Paint wood = Palette.Straw.Mix(Palette.Carrot, .3f).WithGloss(.4f);

    public static readonly TrainBrick Logs =
        new("Logs", pegs: "...", layers: 3, DrawLogs) { Colour = Palette.Leaf, Sound = "sfx_wood_knock" };

    public static readonly TrainBrick Apples = new("Apples", pegs: "..", layers: 3, DrawAppleCrate) { Colour = Palette.Poppy };

    public static readonly TrainBrick Oranges = new("Oranges", pegs: ".", layers: 4, DrawOrangeBarrels) { Colour = Palette.Carrot };

    public static readonly TrainBrick Pig = new("Pig", pegs: "..", layers: 3, DrawPen)
    {
        Colour = Palette.Leaf,
        Animal = (Kind: "piglet", Scale: 1),
        Sound = "sfx_pig_oink",
    };

    public static readonly TrainBrick Giraffe = new("Giraffe", pegs: "..", layers: 7, DrawPen)
    {
        Colour = Palette.Lagoon,
        Animal = (Kind: "giraffe", Scale: .68f),
        Sound = "sfx_munch_leaves",
    };

    /// <summary>Prefabs of the number bricks from 1 to 5. Each one also shows its number as dots.</summary>
    public static readonly TrainBrick[] Numbers =
    [
        CreateNumber(1, Palette.Poppy),
        CreateNumber(2, Palette.Carrot),
        CreateNumber(3, Palette.Leaf),
        CreateNumber(4, Palette.Ocean),
        CreateNumber(5, Palette.Plum),
    ];

    static TrainBrick CreateNumber(int number, Colour colour)
    {
        const int Layers = 3;
        return new("Number", pegs: "oo", Layers, (mesh, size) => DrawNumberBlock(mesh, size, number))
        {
            Colour = colour,
            Number = number,
            Seats = [TrainBrick.GetTopSeatPosition(x: 0, Layers * Grid.LayerHeight)],
        };
    }

    static void DrawNumberBlock(MeshBuilder mesh, Vector2 size, int number)
    {
        const float FrontZ = -Depth / 2;
        const float DotSpacing = .26f;
        mesh.AddStandingBox(new(size.X, size.Y, Depth), Grid.EdgeRadius);
        mesh.SetPaint(Palette.Milk);
        using (mesh.PushTransform(0, .4f, FrontZ)) mesh.AddGlyph((char)('0' + number), height: .9f, thickness: .11f);
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < number; i++)
        {
            float x = (i - (number - 1) / 2f) * DotSpacing;
            mesh.AddDot(new(x, .22f, FrontZ), -Vector3.UnitZ, radius: .1f);
        }
    }

    static void DrawLogs(MeshBuilder mesh, Vector2 size)
    {
        (float X, float Y)[] logs = [(-.69f, .54f), (0, .54f), (.69f, .54f), (-.345f, 1.12f), (.345f, 1.12f)];
        mesh.AddStandingBox(new(size.X, .2f, Depth), edgeRadius: .08f);
        DrawCornerPosts(mesh, new(size.X / 2 - .07f, .1f, .5f), new(.14f, 1, .22f), edge: .06f);
        foreach (var (x, y) in logs)
            using (mesh.PushTransform(x, y, .85f)) DrawLog(mesh);
    }

    // Adds the geometry of a log that points at the camera, with growth rings on its end.
    static void DrawLog(MeshBuilder mesh)
    {
        const float Radius = .34f;
        mesh.SetPaint(bark).AddUprightDisc(Radius, thickness: 1.7f, edgeRadius: .05f, segments: 16);
        mesh.SetPaint(Palette.Straw.WithGloss(.3f)).AddUprightDisc(Radius * .8f, thickness: 1.73f, edgeRadius: .02f, segments: 16);
        mesh.SetPaint(wood).AddUprightDisc(Radius * .36f, thickness: 1.75f, edgeRadius: .02f, segments: 10);
    }

    static void DrawAppleCrate(MeshBuilder mesh, Vector2 size)
    {
        Vector3 boardSize = new(size.X - .04f, .32f, Depth - .04f);
        mesh.SetPaint(wood);
        foreach (float y in stackalloc[] { 0, .36f }) mesh.AddStandingBox(0, y, 0, boardSize, edgeRadius: .06f, steps: 1);
        mesh.SetPaint(bark);
        DrawCornerPosts(mesh, new(size.X / 2 - .1f, 0, Depth / 2 - .1f), new(.2f, .76f, .2f), edge: .06f);
        foreach (float x in stackalloc[] { -.46f, 0, .46f }) mesh.ForBothSides(.36f, z => DrawFruit(mesh, new(x, .8f, z), radius: .27f));
        mesh.ForBothSides(.25f, x => DrawFruit(mesh, new(x, 1.13f, -.05f), radius: .28f));
    }

    static void DrawOrangeBarrels(MeshBuilder mesh, Vector2 size)
    {
        mesh.ForBothSides(.39f, z =>
        {
            DrawBarrel(mesh, z);
            DrawFruit(mesh, new(0, 1.26f, z), radius: .29f);
        });
        DrawFruit(mesh, new(0, 1.6f, 0), radius: .28f);
    }

    static void DrawBarrel(MeshBuilder mesh, float z)
    {
        var profile = mesh.CreateSmoothProfile(new(0, 0), new(.3f, .02f), new(.39f, .55f), new(.33f, 1.08f), new(0, 1.1f));
        mesh.SetPaint(wood).AddRevolved(new(0, 0, z), segments: 16, profile);
        mesh.SetPaint(Palette.Night);
        foreach (float hoopHeight in stackalloc[] { .25f, .85f })
            using (mesh.PushTransform(0, hoopHeight, z)) mesh.AddFlatRing(radius: .36f, thickness: .035f, segments: 16);
    }

    // Adds an apple or an orange in the colour of the brick to the mesh, with a leaf.
    static void DrawFruit(MeshBuilder mesh, Vector3 position, float radius)
    {
        var leafPosition = position + new Vector3(.07f, radius, -.05f);
        mesh.SetPaint(Paint.Tinted).AddSphere(position, radius, detail: 4);
        mesh.SetPaint(Palette.Leaf).AddSphere(leafPosition, new Vector3(.11f, .04f, .07f), detail: 2);
    }

    // Adds the floor and the fence of an animal's pen on a cargo brick to the mesh.
    static void DrawPen(MeshBuilder mesh, Vector2 size)
    {
        const float FenceHeight = .72f;
        const float PostZ = Depth / 2 - .1f;
        Vector3 railSize = new(size.X - .2f, .14f, .1f);
        mesh.AddStandingBox(new(size.X, PenFloor, Depth), Grid.EdgeRadius);
        DrawCornerPosts(mesh, new(size.X / 2 - .1f, .1f, PostZ), new(.2f, FenceHeight - .1f, .2f), edge: .08f);
        mesh.SetPaint(Palette.Milk).ForBothSides(PostZ, z => mesh.AddBox(0, FenceHeight - .2f, z, railSize, edgeRadius: .04f, steps: 1));
    }

    /// <summary>Adds four corner posts to the mesh, symmetrically around the middle of a brick.</summary>
    /// <param name="corner">Base of the post with the largest x and z coordinates.</param>
    /// <param name="size">Size of each post.</param>
    /// <param name="edge">Radius of the rounded edges.</param>
    static void DrawCornerPosts(MeshBuilder mesh, Vector3 corner, Vector3 size, float edge) =>
        mesh.ForBothSides(corner.X, x => mesh.ForBothSides(corner.Z, z => mesh.AddStandingBox(x, corner.Y, z, size, edge, steps: 1)));
}
