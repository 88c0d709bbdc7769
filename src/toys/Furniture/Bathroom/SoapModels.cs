namespace Toybox.Toys.Furniture;

/// <summary>3D models of soap and foam.</summary>
static class SoapModels
{
    /// <summary>Adds a bar of soap in a soap dish to the mesh.</summary>
    public static void DrawSoap(MeshBuilder mesh, Colour soap, Colour dish)
    {
        mesh.SetPaint(dish).AddStandingBox(new(.95f, .1f, .65f), edgeRadius: .045f);
        mesh.SetPaint(dish.Mix(Palette.Milk, .4f)).AddStandingBox(0, .06f, 0, size: new(.8f, .08f, .5f), edgeRadius: .03f);
        mesh.SetPaint(soap.WithGloss(.6f)).AddBox(0, .26f, 0, size: new(.68f, .26f, .42f), edgeRadius: .12f, steps: 4);
        mesh.SetPaint(soap.Mix(Palette.Milk, .4f)).AddSphere(new(0, .38f, 0), radii: new(.17f, .03f, .1f), detail: 4);
        DrawFoam(mesh, (.36f, .2f, -.18f, .11f), (.46f, .14f, -.08f, .07f), (.28f, .13f, -.28f, .07f), (-.38f, .17f, .14f, .08f));
    }

    /// <summary>Adds soap foam made of the given bubbles to the mesh.</summary>
    /// <param name="bubbles">Centre and radius of each bubble, in units.</param>
    public static void DrawFoam(MeshBuilder mesh, params ReadOnlySpan<(float X, float Y, float Z, float Radius)> bubbles)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .12f);
        foreach (var (x, y, z, radius) in bubbles) mesh.AddSphere(new(x, y, z), radius, detail: 4);
    }

    /// <summary>Adds a heap of soap foam to the mesh, about one unit wide.</summary>
    public static void DrawFoamHeap(MeshBuilder mesh)
    {
        var random = new Random(9);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 34 : 18, minHeight: .02f))
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Sky, random.NextSingle() * .16f);
            mesh.AddSphere(new(direction.X * .4f, .08f + direction.Y * .34f, direction.Z * .4f),
                .09f + random.NextSingle() * .09f, detail: 3);
        }
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .1f, 0), radii: new(.42f, .34f, .42f), detail: 4);
    }
}
