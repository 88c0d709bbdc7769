namespace Mobbi.FoodFun;

/// <summary>3D models of the pizza stall and its oven, in toy units.</summary>
static class PizzaStallModels
{
    public const float CounterHeight = 1.55f;
    const float ShelfHeight = 3.5f;
    const float ShelfThickness = .12f;

    /// <summary>Height of the top surface of the stall's shelves, in toy units.</summary>
    public const float ShelfTop = ShelfHeight + ShelfThickness;

    static readonly Colour brick = new(0xD8704C);

    /// <summary>
    /// 3D model of the pizza stall, with its front at z = 0. It is open above the counter so that the chef can toss pizzas.
    /// </summary>
    public static readonly Toy Stall = new()
    {
        Name = "Pizza stall",
        CollisionShapes =
        [
            CollisionShape.Box(new(5.6f, CounterHeight - .2f, 1.2f), new(0, CounterHeight / 2 - .1f, .6f)),
            CollisionShape.Box(new(6.3f, 1, 1.5f), new(0, 5.65f, 3)),
        ],
        Model = Model.Create(static mesh =>
        {
            DrawStallCounter(mesh);
            DrawStallFloor(mesh);
            DrawStallBack(mesh);
            using (mesh.PushTransform(0, 6.1f, 3.7f)) mesh.AddAwning(width: 6.3f, depth: 1.7f, 9, Palette.Poppy);
            using (mesh.PushTransform(new Vector3(0, 6.05f, 3.7f), scale: .8f)) PizzaSign.DrawPizza(mesh);
            mesh.SetPaint(Palette.Straw)
                .ForBothSides(1.85f, x => mesh.AddStandingBox(x, ShelfHeight, 3.25f, new(1.3f, ShelfThickness, .5f), edgeRadius: .05f));
        }),
    };

    static void DrawStallCounter(MeshBuilder mesh)
    {
        const int BoardCount = 9;
        const float BoardWidth = .6f;
        Colour[] stripes = [Palette.Leaf, Palette.Milk, Palette.Poppy, Palette.Milk];
        for (int i = 0; i < BoardCount; i++)
        {
            mesh.SetPaint(stripes[i % stripes.Length]);
            mesh.AddStandingBox((i - BoardCount / 2) * BoardWidth, 0, .6f, new(BoardWidth, CounterHeight - .2f, 1.1f), edgeRadius: .08f);
        }
        mesh.SetPaint(Palette.Straw.WithGloss(.5f)).AddStandingBox(0, CounterHeight - .22f, .5f, new(5.9f, .22f, 1.6f), edgeRadius: .1f);
    }

    static void DrawStallFloor(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Cocoa.WithGloss(.2f)).AddStandingBox(0, 0, 2.3f, new(5.4f, .8f, 2.4f), edgeRadius: .1f);

    static void DrawStallBack(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Lagoon, .4f).WithGloss(.15f))
            .AddStandingBox(0, 0, 3.6f, new(5.4f, 5.7f, .3f), edgeRadius: .1f);
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(2.75f, x => mesh.AddTube(radius: .14f, segments: 10, new(x, 0, 3.3f), new(x, 5.75f, 3.3f)));
    }

    /// <summary>3D model of a domed brick oven with a fire inside.</summary>
    public static readonly Toy Oven = new()
    {
        Name = "Pizza oven",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(new Colour(0xE8D0B0).WithGloss(.2f)).AddStandingBox(new(2.5f, 1.5f, 2.4f), edgeRadius: .14f);
            using var _ = mesh.PushTransform(0, 1.5f, 0);
            DrawDome(mesh);
            DrawOvenMouth(mesh);
        }),
    };

    static void DrawDome(MeshBuilder mesh)
    {
        mesh.SetPaint(brick.WithGloss(.25f));
        mesh.AddRevolved(24, Outline.Arc(new(1.2f, 1.5f), mesh.GetStepCount(8, min: 4), fromDegrees: 90));
        mesh.AddRevolved(new(.3f, 1, .3f), segments: 14, edgeRadius: .06f, new(.26f, 0), new(.26f, .9f), new(.36f, .9f),
            new(.36f, 1.15f), new(0, 1.15f));
    }

    /// <summary>Adds the rim of the pizza oven's opening to the mesh, with a two-coloured fire behind it.</summary>
    static void DrawOvenMouth(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, -.85f))
            mesh.SetPaint(Palette.Straw.WithGloss(.2f)).AddExtruded(CreateArch(.82f), thickness: .7f, edgeRadius: .08f);
        using (mesh.PushTransform(0, .03f, -1.2f))
            mesh.SetPaint(Palette.Carrot.Unlit()).AddExtruded(CreateArch(.58f), thickness: .06f, edgeRadius: .02f);
        using (mesh.PushTransform(0, .03f, -1.24f))
            mesh.SetPaint(Palette.Honey.Unlit()).AddExtruded(CreateArch(.32f), thickness: .06f, edgeRadius: .02f);

        Outline CreateArch(float radius)
        {
            var directions = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(10, min: 5));
            return mesh.RoundedOutline(.04f, [.. directions.Select(direction => direction * new Vector2(radius, radius * 1.15f))]);
        }
    }
}
