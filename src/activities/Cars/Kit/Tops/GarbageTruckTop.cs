namespace Mobbi.Cars;

/// <summary>3D model of a toy garbage truck's body, with a dustbin being emptied into its container.</summary>
static class GarbageTruckTop
{
    public static Model Create() => TruckCab.Create(Palette.Leaf, roof: Palette.Milk).WithSideViewDetails(static mesh =>
    {
        TruckCab.DrawFront(mesh, trim: Palette.Milk);
        DrawContainer(mesh);
        mesh.DrawOnBothSides(-.72f, 1.6f, width: 1.98f, DrawHeartSign);
        using (mesh.PushTransform(new Vector3(-2.55f, 1.3f, 0), roll: -30)) DrawDustbin(mesh);
    });

    // Draws the garbage container, with two bands around it.
    static void DrawContainer(MeshBuilder mesh)
    {
        const float BandWidth = .18f;
        mesh.SetPaint(Palette.Lime).AddSideProfile(width: 1.9f, cornerRadius: .35f, edgeRadius: .2f,
            new(-2.15f, .45f), new(.2f, .45f), new(.2f, 2.75f), new(-1.55f, 2.75f), new(-2.3f, 1.9f));
        mesh.SetPaint(Palette.Leaf);
        foreach (float x in stackalloc[] { -.35f, -1.25f })
            mesh.AddSideProfile(width: 1.98f, cornerRadius: .06f, edgeRadius: .04f,
                new(x, .5f), new(x + BandWidth, .5f), new(x + BandWidth, 2.8f), new(x, 2.8f));
    }

    static void DrawHeartSign(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .36f, thickness: .05f);
        mesh.SetPaint(Palette.Leaf)
            .AddExtruded(new Vector3(0, 0, -.08f), Symbols.CreateHeart(mesh, radius: .26f), thickness: .06f, edgeRadius: .02f);
    }

    static void DrawDustbin(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Ocean).AddStandingBox(new(.7f, .95f, .95f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Night).AddStandingBox(0, .92f, 0, new(.78f, .14f, 1.02f), edgeRadius: .06f);
    }
}
