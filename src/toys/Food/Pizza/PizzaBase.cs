namespace Toybox.Toys.Food;

/// <summary>3D model of a pizza base, with or without sauce and cheese.</summary>
static class PizzaBase
{
    /// <summary>Radius of a whole pizza, in units.</summary>
    public const float Radius = 2;

    /// <summary>Half the width of the raised rim, in units.</summary>
    public const float RimWidth = .26f;

    /// <summary>Radius of the sauce on the pizza from which a slice is cut, in units.</summary>
    public const float SauceRadius = Radius - .42f;

    /// <summary>Radius of the cheese on the pizza from which a slice is cut, in units.</summary>
    public const float CheeseRadius = Radius - .5f;

    /// <summary>Paint of the baked dough.</summary>
    public static readonly Paint Dough = Palette.Carrot.Mix(Palette.Straw, .5f).WithGloss(.3f);

    /// <summary>Paint of the tomato sauce.</summary>
    public static readonly Paint Sauce = Palette.Poppy.WithGloss(.5f);

    /// <summary>Paint of the melted cheese.</summary>
    public static readonly Paint Cheese = Palette.Honey.Mix(Palette.Milk, .22f).WithGloss(.5f);

    /// <summary>Adds a pizza base to the mesh, with or without sauce and cheese.</summary>
    public static void Draw(MeshBuilder mesh, bool withSauce, bool withCheese)
    {
        DrawDough(mesh.SetPaint(Dough));
        if (withSauce) DrawSauce(mesh.SetPaint(Sauce));
        if (withCheese) DrawCheese(mesh.SetPaint(Cheese));
    }

    static void DrawDough(MeshBuilder mesh)
    {
        const float RimHeight = .95f * RimWidth;
        // Radius and height of the hollow inside the rim.
        const float HollowRadius = Radius - .5f, HollowHeight = .24f;
        Vector2 rimCentre = new(Radius - RimWidth, RimHeight);
        var rim = mesh.GetArc(rimCentre, radii: new(RimWidth, RimHeight), from: -70, to: 110, steps: 8, min: 4);
        Vector2[] profile = [new(0, 0), new(Radius - .1f, 0), .. rim, new(HollowRadius, HollowHeight), new(0, HollowHeight)];
        mesh.AddRevolved(segments: 40, Outline.SmoothOpen(profile));
    }

    static void DrawSauce(MeshBuilder mesh) => mesh.AddRevolved(new(0, .2f, 0), segments: 36, edgeRadius: .02f,
        new(Radius - .3f, 0), new(Radius - .36f, .07f), new(0, .08f));

    static void DrawCheese(MeshBuilder mesh)
    {
        const float AverageRadius = Radius - .42f;
        var outline = WavyCircle.Create(mesh.GetStepCount(44, min: 20), AverageRadius,
            new(Count: 7, Height: .09f), new(Count: 3, Height: .04f, Phase: 1));
        mesh.AddFlatPlate(new(0, .3f, 0), outline, thickness: .12f, edgeRadius: .05f);
    }
}
