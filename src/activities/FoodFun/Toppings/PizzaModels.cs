using static Mobbi.FoodFun.ToppingData;

namespace Mobbi.FoodFun;

/// <summary>
/// 3D models of the pizza, its board and the platter for the toppings. They lie in the x-y plane, and face the camera along the z axis.
/// </summary>
static class PizzaModels
{
    public const float PizzaRadius = 6.15f;

    /// <summary>Radius of the centre line of the crust.</summary>
    const float CrustRadius = PizzaRadius - .36f;

    static readonly Colour crust = new(0xE8A048);
    static readonly Colour burnt = new(0x98582C);

    /// <summary>3D model of a pizza without toppings, with its surface at z = 0.</summary>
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
    /// Adds a herb or a bubble to the cheese of the pizza. These specks are evenly distributed along a spiral, and flat so that they do not
    /// cover the outlines of the topping slots.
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

    /// <summary>3D model of the wooden board under the pizza, with a handle on the left and its top surface at z = 0.</summary>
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

    /// <summary>Adds a wavy line of wood grain to the pizza board.</summary>
    /// <param name="line">Index of the line, counted from the middle of the board. Negative below the middle.</param>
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

    /// <summary>3D model of a smiley burnt into the pizza board. It appears once the pizza has been eaten.</summary>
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

    /// <summary>3D model of a long platter with a painted rim, for the toppings.</summary>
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

    /// <summary>Returns a point on the rim of the platter, in a given direction from its centre.</summary>
    /// <param name="inset">Distance inwards from the rim.</param>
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

    /// <summary>3D model of a bite mask, with tooth marks along its edge and a radius of about one unit.</summary>
    public static readonly Model Bite = Model.Create(static mesh =>
    {
        var edge = Angle.Directions(96).Select(static (direction, i) => direction * (.92f + .1f * MathF.Abs(MathF.Sin(i * MathF.PI / 6))));
        mesh.AddExtruded(mesh.RoundedOutline(.005f, [.. edge]), thickness: .02f, edgeRadius: .005f);
    });
}
