namespace Mobbi.FoodFun;

/// <summary>Models of the park: the pizza stall, the slide and the swing, in toy units.</summary>
static class ParkModels
{
    public const float CounterHeight = 1.55f;
    const float ShelfHeight = 3.5f;
    const float ShelfThickness = .12f;

    /// <summary>Height at which things stand on the shelves of the pizza stall, in toy units.</summary>
    public const float ShelfTop = ShelfHeight + ShelfThickness;

    /// <summary>Number of steps of the slide's stairs.</summary>
    public const int StepCount = 3;

    /// <summary>Index of the highest step of the slide's stairs, from which the chute begins.</summary>
    public const int TopStep = StepCount - 1;

    /// <summary>Horizontal depth (run) of one step of the slide's stairs, in toy units.</summary>
    public const float StepRun = 1.3f;

    /// <summary>Height of one step of the slide, in toy units.</summary>
    public const float StepRise = .9f;

    /// <summary>Height of the bar from which the swing hangs, in toy units.</summary>
    public const float SwingBarHeight = 5;

    /// <summary>Length of the ropes of the swing, in toy units.</summary>
    public const float SwingRopeLength = 3.9f;

    /// <summary>Profile of the slide's chute, as points from top to bottom. The origin is at the base of the top step.</summary>
    public static readonly Vector2[] Chute =
        [new(.6f, 2.7f), new(1.15f, 2.6f), new(1.9f, 1.95f), new(2.65f, 1.15f), new(3.35f, .6f), new(4.1f, .45f)];

    static readonly Colour brick = new(0xD8704C);

    /// <summary>
    /// Model of the pizza stall, with its front at z = 0. It is open above the counter, so that the chef can toss pizzas there.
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

    /// <summary>Model of a domed brick oven with a fire inside.</summary>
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

    /// <summary>Adds the rim of the pizza oven's opening, with the fire in two colours behind it.</summary>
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

    /// <summary>
    /// Model of the slide, with three steps that lead up to the right, and the chute behind them. The origin is at the base of the top
    /// step.
    /// </summary>
    public static readonly Toy Slide = new()
    {
        Name = "Slide",
        CollisionShapes = [CollisionShape.Box(new(4, 1.4f, 1.6f), new(1.4f, .7f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawSlideSteps(mesh);
            DrawChute(mesh);
            mesh.SetPaint(Palette.Ocean).AddStandingBox(4, 0, 0, new(.4f, .35f, 1.5f), edgeRadius: .1f);
            DrawHandrail(mesh);
        }),
    };

    /// <summary>Returns the horizontal position of the middle of a step, relative to the slide. The top step is at 0.</summary>
    public static float GetStepX(int step) => (step - TopStep) * StepRun;

    static void DrawSlideSteps(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Sky, Palette.Lagoon, Palette.Ocean];
        Vector3 blockSize = new(StepRun - .03f, StepRise - .02f, 1.9f);
        for (int step = 0; step < StepCount; step++)
            for (int layer = 0; layer <= step; layer++)
            {
                mesh.SetPaint(colours[step - layer]);
                mesh.AddStandingBox(GetStepX(step), layer * StepRise, 0, blockSize, edgeRadius: .1f);
            }
    }

    static void DrawChute(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddExtruded(CreateBoard(lowerOffset: -.2f, upperOffset: 0), thickness: 1.8f, edgeRadius: .06f);
        mesh.ForBothSides(.95f, z =>
        {
            using var _ = mesh.PushTransform(0, 0, z);
            mesh.AddExtruded(CreateBoard(lowerOffset: -.25f, upperOffset: .22f), thickness: .2f, edgeRadius: .08f);
        });

        // Creates the side view of a board along the slide's chute. The offsets of its edges are measured from the chute.
        Outline CreateBoard(float lowerOffset, float upperOffset)
        {
            var upperEdge = Chute.Select(point => point.Add(y: upperOffset));
            var lowerEdge = Chute.Reverse().Select(point => point.Add(y: lowerOffset));
            return mesh.RoundedOutline(.2f, [.. upperEdge, .. lowerEdge]);
        }
    }

    static void DrawHandrail(MeshBuilder mesh)
    {
        const float Z = .85f;
        mesh.SetPaint(Palette.Milk);
        mesh.AddTube(radius: .09f, segments: 8, new(-3.2f, .8f, Z), new(-3.1f, 2.1f, Z), new(-.6f, 3.9f, Z), new(.5f, 3.9f, Z),
            new(.6f, 2.6f, Z));
    }

    /// <summary>Model of the branch on which characters can sit. It extends to the right from its tip, which is at the origin.</summary>
    public static readonly Toy Branch = new()
    {
        Name = "Branch",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Cocoa.WithGloss(.1f));
            mesh.AddTube(radius: .24f, segments: 10, new(-.9f, -.2f, 0), new(0, -.24f, 0), new(1.4f, -.3f, .2f), new(3, .1f, .5f));
            mesh.AddTube(radius: .1f, segments: 7, new(1.2f, -.3f, 0), new(1.5f, .4f, -.1f), new(1.4f, .9f, -.1f));
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .2f)).AddSphere(new(1.4f, 1, -.1f), radius: .34f, detail: 4);
            mesh.SetPaint(Palette.Honey).AddSphere(new(-.95f, .05f, 0), radius: .26f, detail: 4);
        }),
    };

    public static readonly Toy SwingFrame = new()
    {
        Name = "Swing",
        // The collision shapes surround the rider, who has a separate collider.
        CollisionShapes =
        [
            CollisionShape.Box(new(3.6f, .9f, .8f), new(0, SwingBarHeight, 0)),
            CollisionShape.Box(new(3.6f, 1, 2.6f), new(0, .5f, 0)),
            CollisionShape.Box(new(3.6f, SwingBarHeight, .2f), new(0, SwingBarHeight / 2, -1.1f)),
        ],
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Honey).AddTube(radius: .17f, segments: 10, new(-1.8f, SwingBarHeight, 0), new(1.8f, SwingBarHeight, 0));
            mesh.SetPaint(Palette.Ocean);
            mesh.ForBothSides(1.6f, x => mesh.ForBothSides(1.3f, z => DrawLeg(x, z)));

            void DrawLeg(float x, float z) => mesh.AddTube(radius: .14f, segments: 10, new(x * 1.1f, 0, z), new(x, SwingBarHeight, 0));
        }),
    };

    /// <summary>Model of the swing's seat with its ropes. The origin is at the upper end of the ropes.</summary>
    public static readonly Model SwingSeat = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.95f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, 0, 0), new(x, -SwingRopeLength, 0)));
        mesh.SetPaint(Palette.Poppy).AddBox(0, -SwingRopeLength - .1f, 0, new(2.15f, .2f, 1), edgeRadius: .09f);
    });
}
