namespace Toybox.Toys.Playthings;

/// <summary>3D model of a snow globe with a tree and a snowman.</summary>
static class SnowGlobeModel
{
    /// <summary>Draws the base and the contents of a snow globe, without the glass.</summary>
    public static void DrawBaseAndContents(MeshBuilder mesh, Colour foot)
    {
        mesh.SetPaint(foot).AddTaperedCylinder(bottomRadius: .62f, topRadius: .5f, height: .3f, edgeRadius: .06f, segments: 30);
        mesh.SetPaint(Palette.Honey)
            .AddExtruded(new(0, .2f, -.55f), Symbols.CreateStar(mesh, radius: .12f), thickness: .04f, edgeRadius: .015f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, .32f, 0), radii: new(.45f, .13f, .45f), detail: 6);
        using (mesh.PushTransform(new Vector3(.12f, .38f, .08f), scale: .13f)) mesh.AddRingTree(Palette.Pine, Palette.Leaf, rings: 3);
        mesh.DrawAt(new(-.16f, .4f, -.12f), DrawSnowman);
        if (mesh.Level != DetailLevel.Far) mesh.DrawAt(new(0, .75f, 0), DrawSnowflakes);
    }

    static void DrawSnowman(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .07f, 0), radius: .11f, detail: 4);
        mesh.AddSphere(new(0, .22f, 0), radius: .08f, detail: 4);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, .22f, -.09f), radii: new(.015f, .015f, .04f), detail: 2);
        mesh.SetPaint(Palette.Poppy)
            .AddTaperedCylinder(new(0, .28f, 0), bottomRadius: .06f, topRadius: .05f, height: .06f, edgeRadius: .01f, segments: 10);
    }

    static void DrawSnowflakes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        foreach (var direction in Sdf.PointsOnSphere(22))
        {
            float distance = .25f + .18f * MathF.Abs(direction.X + direction.Z);
            mesh.AddSphere(direction * distance, radius: .022f, detail: 2);
        }
    }

    /// <summary>Adds the glass sphere of a snow globe to the mesh.</summary>
    public static void DrawGlass(MeshBuilder mesh) => mesh.AddSphere(new(0, .74f, 0), radius: .56f, detail: 9);
}
