namespace Mobbi.DoctorDoctor;

/// <summary>3D models of the height chart, its measuring stick and its arrow buttons.</summary>
static class HeightModels
{
    public static void DrawChart(MeshBuilder mesh)
    {
        const float BrickHeight = .55f;
        Colour[] colours =
            [Palette.Ocean, Palette.Sky, Palette.Lagoon, Palette.Lime, Palette.Honey, Palette.Milk, Palette.Blossom, Palette.Plum];
        foreach (var (i, colour) in colours.Index())
        {
            using var _ = mesh.PushTransform(0, i * BrickHeight, 0);
            mesh.SetPaint(colour).AddBrick(width: 2, depth: 1, BrickHeight, hasPegs: i == colours.Length - 1);
            // Line of the scale.
            mesh.SetPaint(Palette.Night).AddBox(-.5f, BrickHeight / 2, -.4f, new(.45f, .06f, .04f), edgeRadius: .015f, steps: 1);
        }
        DrawStar(mesh);
        DrawStand(mesh);
    }

    public static void DrawHeightMarker(MeshBuilder mesh)
    {
        const float EyeOffset = .28f;
        mesh.SetPaint(Palette.Poppy);
        mesh.AddBox(0, .1f, 0, new(1.95f, .42f, 1.15f), edgeRadius: .14f);
        mesh.AddBox(-1.3f, .02f, -.1f, new(1.2f, .2f, .9f), edgeRadius: .09f);
        mesh.SetPaint(Palette.Milk).ForBothSides(EyeOffset, x => mesh.AddSphere(new(x, .14f, -.56f), radius: .13f, detail: 4));
        mesh.SetPaint(Palette.Night).ForBothSides(EyeOffset, x => mesh.AddSphere(new(x - .03f, .14f, -.66f), radius: .06f, detail: 3));
    }

    public static void DrawArrow(MeshBuilder mesh, float angle, Colour colour)
    {
        mesh.SetPaint(colour).AddUprightDisc(radius: .75f, thickness: .25f, edgeRadius: .1f);
        var triangle = mesh.RoundedOutline(.08f, new(-.45f, -.25f), new(.45f, -.25f), new(0, .48f));
        using (mesh.PushTransform(new Vector3(0, 0, -.28f), roll: angle))
            mesh.SetPaint(Palette.Milk).AddExtruded(triangle, thickness: .12f, edgeRadius: .04f);
    }

    /// <summary>Adds the geometry of the star that marks the patients' height on the chart.</summary>
    static void DrawStar(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(.2f, 2.75f, -.44f);
        mesh.SetPaint(Palette.Carrot).AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .1f, edgeRadius: .04f);
    }

    static void DrawStand(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.AddStandingBox(1.95f, 0, 0, new(.3f, 3.4f, .3f), edgeRadius: .1f);
        mesh.AddStandingBox(.8f, 0, 0, new(3.4f, .14f, 1.1f), edgeRadius: .06f);
    }
}
