using static Mobbi.FoodFun.ToppingData;

namespace Mobbi.FoodFun;

/// <summary>
/// Models of the pizza and its toppings. They lie in the x-y plane, and face the viewer along the z axis. The types of toppings have
/// different outlines.
/// </summary>
static class ToppingModels
{
    public const float PizzaRadius = 6.15f;

    /// <summary>Distance from the centre of the pizza to the middle of its crust.</summary>
    const float CrustRadius = PizzaRadius - .36f;

    static readonly Colour crust = new(0xE8A048);
    static readonly Colour rim = new(0xB8843C);
    static readonly Colour pink = new(0xF8A0A8);
    static readonly Colour gill = new(0xB89070);
    static readonly Colour burnt = new(0x98582C);
    static readonly Colour slotPaper = new(0xEBC95C);

    /// <summary>Model of a pizza without toppings. Its surface is at z = 0.</summary>
    public static readonly Model Pizza = Model.Create(static mesh =>
    {
        const int SpeckCount = 46;
        using (mesh.PushTransform(0, 0, .1f))
            mesh.SetPaint(crust.WithGloss(.2f)).AddUprightRing(CrustRadius, thickness: .38f, segments: 64);
        DrawSauceAndCheese(mesh);
        for (int i = 0; i < SpeckCount; i++) DrawSpeck(mesh, i);
        DrawBurntSpots(mesh);
    });

    static void DrawSauceAndCheese(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, .2f))
        {
            mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
            mesh.AddExtruded(Outline.Circle(default, PizzaRadius - .4f, segments: 48), thickness: .2f, edgeRadius: .04f);
        }
        using (mesh.PushTransform(0, 0, .1f))
        {
            mesh.SetPaint(new Colour(0xFFEFA8).WithGloss(.15f));
            mesh.AddExtruded(FoodModels.CreateScallopedCircle(mesh, PizzaRadius - .95f, 13, depth: .13f), thickness: .2f, edgeRadius: .08f);
        }
    }

    /// <summary>
    /// Adds a herb or a bubble to the cheese of the pizza. These specks are evenly distributed in a spiral, and are flatter than the
    /// outlines of the slots.
    /// </summary>
    static void DrawSpeck(MeshBuilder mesh, int index)
    {
        const float GoldenAngle = 137.5f;
        const float HalfThickness = .012f;
        bool isHerb = index % 2 == 0;
        var colour = isHerb ? Palette.Lime.Mix(Palette.Leaf, .4f) : new Colour(0xFCDC84);
        Vector3 herbSize = new(.1f, .04f, HalfThickness);
        Vector3 bubbleSize = new(.2f + index % 5 * .04f, .17f + index % 3 * .04f, HalfThickness);
        var position = Angle.Direction(index * GoldenAngle) * (.72f * MathF.Sqrt(index + 1));
        using var _ = mesh.PushTransform(new(position, 0), roll: index * 50);
        mesh.SetPaint(colour.WithGloss(.1f)).AddSphere(default, isHerb ? herbSize : bubbleSize, detail: 3);
    }

    static void DrawBurntSpots(MeshBuilder mesh)
    {
        const int Count = 17;
        mesh.SetPaint(crust.Mix(Palette.Cocoa, .3f).WithGloss(.1f));
        foreach (var (i, direction) in Angle.Directions(Count).Index())
        {
            float distance = CrustRadius + (i % 3 - 1) * .07f;
            using var _ = mesh.PushTransform(new(direction * distance, -.24f), roll: i * 360f / Count);
            mesh.AddSphere(default, new Vector3(.1f, .16f + i % 3 * .06f, .05f), detail: 2);
        }
    }

    /// <summary>Model of a wooden board below the pizza, with a handle at the lower left. Its top is at z = 0.</summary>
    public static readonly Model PizzaBoard = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(new Vector3(0, 0, .1f), roll: 148);
        DrawBoard(mesh);
        using (mesh.PushTransform(0, 0, -.08f))
            mesh.SetPaint(burnt.WithGloss(.3f)).AddUprightRing(PizzaRadius + .2f, thickness: .17f, segments: 64);
        mesh.SetPaint(new Colour(0xBC8450).WithGloss(.1f));
        for (int line = -7; line <= 7; line++) DrawWoodGrain(mesh, line);
    });

    static void DrawBoard(MeshBuilder mesh)
    {
        var disc = Angle.DirectionsBetween(8, 352, steps: 48).Select(static direction => direction * (PizzaRadius + .35f));
        Outline outline = mesh.RoundedOutline(.3f, [.. disc, new(9.4f, -.75f), new(9.9f, 0), new(9.4f, .75f)]);
        var hole = Outline.Circle(new(9, 0), radius: .26f, segments: 12);
        mesh.SetPaint(new Colour(0xD8A468).WithGloss(.2f)).AddExtruded(outline, thickness: .2f, edgeRadius: .08f, hole);
    }

    /// <summary>Adds one of the wavy lines to the wood of the pizza board.</summary>
    /// <param name="line">Number of the line, counted from the middle of the board. Negative values are below it.</param>
    static void DrawWoodGrain(MeshBuilder mesh, int line)
    {
        float y = line * .78f + .16f * MathF.Sin(line * 2.3f);
        float halfLength = MathF.Sqrt(PizzaRadius * PizzaRadius - y * y) - .15f;
        float thickness = line % 3 == 0 ? .06f : .035f;
        mesh.AddTube(thickness, segments: 4, [.. Enumerable.Range(-6, 13).Select(GetPoint)]);

        Vector3 GetPoint(int step)
        {
            float x = halfLength * step / 6;
            return new(x, y + .13f * MathF.Sin(x + line * .7f), -.09f);
        }
    }

    /// <summary>Model of a smiling face that is burnt into the pizza board, and is visible when the pizza has been eaten.</summary>
    public static readonly Model BurntFace = Model.Create(static mesh =>
    {
        mesh.SetPaint(burnt.Mix(Palette.Night, .3f).WithGloss(0));
        mesh.ForBothSides(1.7f, x => DrawArc(x, y: 1.1f, radius: .75f, from: 15, to: 165));
        DrawArc(x: 0, y: .3f, radius: 2.4f, from: 205, to: 335);
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Poppy, .3f).WithGloss(0));
        mesh.ForBothSides(3.3f, x => mesh.AddSphere(new(x, -.1f, 0), new Vector3(.7f, .5f, .08f), detail: 5));
        mesh.SetPaint(Palette.Poppy.WithGloss(.3f)).AddSphere(new(1, -2.3f, 0), new Vector3(.55f, .6f, .1f), detail: 5);

        void DrawArc(float x, float y, float radius, float from, float to)
        {
            var points = Angle.DirectionsBetween(from, to, steps: 12)
                .Select(direction => new Vector3(direction * radius + new Vector2(x, y), 0));
            mesh.AddTube(radius: .15f, segments: 6, [.. points]);
        }
    });

    /// <summary>Model of a long platter with a painted rim, on which the toppings lie.</summary>
    public static readonly Model Platter = Model.Create(static mesh =>
    {
        using (mesh.PushTransform(0, 0, .15f))
            mesh.SetPaint(Palette.Ocean.Mix(Palette.Sky, .3f))
                .AddExtruded(CreateOval(inset: 0), thickness: .7f, edgeRadius: .2f, CreateOval(inset: .55f));
        using (mesh.PushTransform(0, 0, .2f))
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .55f).WithGloss(.2f))
                .AddExtruded(CreateOval(inset: .4f), thickness: .2f, edgeRadius: .04f);
        DrawDotsOnRim(mesh);
    });

    static Outline CreateOval(float inset) =>
        Outline.SmoothClosed([.. Angle.Directions(72, startAngle: 2.5f).Select(direction => GetRimPoint(direction, inset))]);

    /// <summary>Returns the point on the rim of the platter in the given direction from its centre.</summary>
    /// <param name="inset">Distance by which the point is moved inward.</param>
    static Vector2 GetRimPoint(Vector2 direction, float inset)
    {
        Vector2 halfSize = new(2.9f - inset, 6.3f - inset);
        return Vector2.SquareRoot(Vector2.Abs(direction)) * Vector2.CopySign(halfSize, direction);
    }

    static void DrawDotsOnRim(MeshBuilder mesh)
    {
        const float MinSpacing = .95f;
        // The dots are placed by their distance along the rim, because equal angles would be unequal distances on an oval. The number of
        // steps is large, so that the distances hardly differ.
        const int Steps = 2000;
        mesh.SetPaint(Palette.Milk);
        var lastDot = Vector2.Zero;
        foreach (var position in Angle.Directions(Steps).Select(static direction => GetRimPoint(direction, inset: .28f)))
        {
            if (Vector2.Distance(position, lastDot) <= MinSpacing) continue;
            lastDot = position;
            mesh.AddSphere(new(position, -.2f), new Vector3(.12f, .12f, .03f), detail: 3);
        }
    }

    /// <summary>Model of the mask of a bite in the pizza, with tooth marks along its edge. Its radius is about one unit.</summary>
    public static readonly Model Bite = Model.Create(static mesh =>
    {
        var edge = Angle.Directions(96).Select(static (direction, i) => direction * (.92f + .1f * MathF.Abs(MathF.Sin(i * MathF.PI / 6))));
        mesh.AddExtruded(mesh.RoundedOutline(.005f, [.. edge]), thickness: .02f, edgeRadius: .005f);
    });

    /// <summary>
    /// Creates the model of an empty slot for a type of topping: a flat picture with a border that is tinted by the renderer.
    /// </summary>
    public static Model CreateSlot(ToppingType type) => Model.Create(mesh =>
    {
        AddLayer(z: 0, rim.WithGloss(0), size: 1.05f);
        AddLayer(z: -.02f, Paint.Tinted.WithGloss(0), size: 1);
        AddLayer(z: -.04f, slotPaper.WithGloss(0), size: .8f);
        using var _ = mesh.PushTransform(0, 0, -.06f);
        AddDetails(mesh.SetPaint(rim.WithGloss(0)), type);

        void AddLayer(float z, Paint paint, float size)
        {
            using var _ = mesh.PushTransform(0, 0, z);
            mesh.SetPaint(paint).AddExtruded(CreateSilhouette(mesh, type, size), thickness: .04f, edgeRadius: .015f);
        }
    });

    /// <summary>Creates the model of a pizza topping.</summary>
    public static Model CreateTopping(ToppingType type) => Model.Create(mesh =>
    {
        var (skin, flesh, details) = GetColours(type);
        mesh.SetPaint(skin.WithGloss(.6f)).AddExtruded(CreateSilhouette(mesh, type, size: 1), thickness: .24f, edgeRadius: .1f);
        using (mesh.PushTransform(0, 0, -.09f))
            mesh.SetPaint(flesh.WithGloss(.6f)).AddExtruded(CreateSilhouette(mesh, type, size: .85f), thickness: .14f, edgeRadius: .06f);
        using (mesh.PushTransform(0, 0, -.16f)) AddDetails(mesh.SetPaint(details), type);
    });

    static (Colour Skin, Colour Flesh, Colour Details) GetColours(ToppingType type) => type switch
    {
        ToppingType.Basil => (Palette.Leaf, Palette.Leaf.Mix(Palette.Lime, .45f), Palette.Pine),
        ToppingType.Ham => (new(0xE87888), pink, Palette.Milk),
        ToppingType.Mushroom => (gill, new(0xF4E4D0), gill),
        ToppingType.Olive => (Palette.Night, Palette.Night.Mix(Palette.Plum, .5f), Palette.Carrot),
        ToppingType.Pepperoni => (Palette.Berry, new(0xC03C40), pink),
        ToppingType.Pineapple => (Palette.Carrot.Mix(Palette.Cocoa, .35f), new(0xFFAC10), Palette.Milk),
        _ => (new(0xE02818), new(0xFF6840), Palette.Honey),
    };

    static Outline CreateSilhouette(MeshBuilder mesh, ToppingType type, float size)
    {
        IEnumerable<Vector2> corners = type switch
        {
            ToppingType.Basil =>
            [
                .. Arc(38, 142, width: 1.2f, height: 1.45f, rise: -.9f).SkipLast(1),
                .. Arc(218, 322, width: 1.2f, height: 1.45f, rise: .9f).SkipLast(1),
            ],
            ToppingType.Ham =>
            [
                new(-.66f, -.66f), new(0, -.58f), new(.66f, -.66f), new(.58f, 0),
                new(.66f, .66f), new(0, .58f), new(-.66f, .66f), new(-.58f, 0),
            ],
            ToppingType.Mushroom =>
            [
                new(-.34f, -.82f), new(.34f, -.82f), new(.26f, -.12f),
                .. Arc(-6, 186, width: .88f, height: .88f, rise: -.03f),
                new(-.26f, -.12f),
            ],
            ToppingType.Olive => Arc(0, 336, width: .8f, height: .56f),
            ToppingType.Pepperoni => Angle.Directions(24).Select(static direction => direction * .86f),
            ToppingType.Pineapple => [new(0, -.92f), .. Arc(63, 117, width: 1.6f, height: 1.6f, rise: -.88f)],
            _ => Arc(0, 180, width: .86f, height: .98f, rise: -.38f),
        };
        return mesh.RoundedOutline(.12f, [.. corners.Select(corner => corner * size)]);

        // Returns points on an ellipse between two angles in degrees. The width and the height are measured from its centre.
        static IEnumerable<Vector2> Arc(float from, float to, float width, float height, float rise = 0) =>
            Angle.DirectionsBetween(from, to, steps: 14).Select(direction => direction * new Vector2(width, height) + new Vector2(0, rise));
    }

    /// <summary>Adds the details of a pizza topping, such as veins, seeds and spots. They are also visible in the empty slot.</summary>
    static void AddDetails(MeshBuilder mesh, ToppingType type)
    {
        switch (type)
        {
            case ToppingType.Basil:
                AddLine(-.68f, 0, .6f, 0);
                foreach (float x in new[] { -.4f, 0 }) mesh.ForBothSides(.26f, y => AddLine(x, 0, x + .3f, y));
                break;
            case ToppingType.Ham:
                AddLine(-.38f, -.05f, .05f, .38f);
                AddLine(-.25f, -.36f, .36f, .25f);
                break;
            case ToppingType.Mushroom:
                mesh.ForBothSides(.44f, x => AddSpot(x, .14f, width: .19f, height: .11f));
                break;
            case ToppingType.Olive:
                AddSpot(0, 0, width: .3f, height: .21f);
                break;
            case ToppingType.Pepperoni:
                foreach (var (i, direction) in Angle.Directions(5).Index())
                {
                    float radius = .09f + i % 2 * .04f;
                    AddSpot(direction.X * .44f, direction.Y * .44f, radius, radius);
                }
                AddSpot(0, 0, width: .1f, height: .1f);
                break;
            case ToppingType.Pineapple:
                foreach (float x in new[] { -.3f, 0, .3f }) AddLine(x * .4f, -.12f, x, .42f);
                break;
            default:
                foreach (var direction in Angle.DirectionsBetween(25, 155, steps: 3))
                    AddSpot(direction.X * .42f, direction.Y * .48f - .24f, width: .08f, height: .12f);
                break;
        }

        void AddLine(float fromX, float fromY, float toX, float toY) =>
            mesh.AddTube(radius: .035f, segments: 5, new(fromX, fromY, 0), new(toX, toY, 0));

        void AddSpot(float x, float y, float width, float height) =>
            mesh.AddSphere(new(x, y, 0), new Vector3(width, height, .04f), detail: 4);
    }
}
