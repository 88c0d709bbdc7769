namespace Toybox.Toys.Furniture;

/// <summary>3D models of cups and glasses.</summary>
static class CupModels
{
    /// <summary>Adds a mug with a drink in it to the mesh.</summary>
    /// <param name="dots">Colour of the polka dots on the mug, or null for none.</param>
    public static void DrawMug(MeshBuilder mesh, Colour colour, Colour drink, Colour? dots = null)
    {
        const float Height = .68f;
        Vector2[] wall = [new(0, 0), new(.3f, 0), new(.33f, .05f), new(.34f, Height), new(.28f, Height), new(.27f, .56f)];
        Vector3[] handle = [new(.3f, .54f, 0), new(.52f, .54f, 0), new(.6f, .35f, 0), new(.5f, .17f, 0), new(.3f, .17f, 0)];
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .05f, wall);
        mesh.SetPaint(drink.WithGloss(.7f)).AddLiquidSurface(y: .55f, radius: .29f, segments: 20, bulge: .01f);
        mesh.SetPaint(colour).AddTube(radius: .06f, segments: 8, handle);
        if (dots is not { } tint || mesh.Level == DetailLevel.Far) return;
        mesh.Paint = tint;
        foreach (var (i, direction) in Angle.Directions(7).Index())
            mesh.AddDot(direction.AtRadius(.335f, i % 2 == 0 ? .22f : .46f), outward: direction.AtHeight(0), radius: .075f);
    }

    /// <summary>Adds a teacup on a saucer to the mesh.</summary>
    public static void DrawTeacup(MeshBuilder mesh, Colour colour, Colour drink)
    {
        Vector2[] saucer = [new(0, 0), new(.3f, 0), new(.54f, .09f), new(.52f, .13f), new(.3f, .06f), new(0, .06f)];
        Vector2[] cup = [new(0, 0), new(.17f, 0), new(.18f, .05f), new(.35f, .22f), new(.4f, .45f), new(.34f, .45f), new(.32f, .36f)];
        Vector3[] handle = [new(.36f, .37f, 0), new(.55f, .38f, 0), new(.55f, .2f, 0), new(.3f, .17f, 0)];
        mesh.SetPaint(colour.Mix(Palette.Milk, .6f)).AddRevolved(segments: 28, edgeRadius: .03f, saucer);
        using var _ = mesh.PushTransform(0, .06f, 0);
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .04f, cup);
        mesh.SetPaint(drink.WithGloss(.7f)).AddLiquidSurface(y: .35f, radius: .34f, segments: 18, bulge: .01f);
        mesh.SetPaint(colour).AddTube(radius: .045f, segments: 7, handle);
    }

    /// <summary>Adds a drinking glass to the mesh.</summary>
    public static void DrawGlass(MeshBuilder mesh, float radius = .27f, float height = .72f) =>
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 22, edgeRadius: .03f,
            new(0, 0), new(radius * .82f, 0), new(radius, height), new(radius * .9f, height), new(radius * .74f, .08f), new(0, .08f));
}
