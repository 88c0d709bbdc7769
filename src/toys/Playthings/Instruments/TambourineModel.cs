namespace Toybox.Toys.Playthings;

/// <summary>Model of a tambourine.</summary>
static class TambourineModel
{
    /// <summary>Draws an upright tambourine with a heart on its drumhead.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .73f, 0);
        DrawFrame(mesh.SetPaint(colour));
        DrawDrumhead(mesh.SetPaint(Palette.Milk.WithGloss(.25f)));
        DrawJingles(mesh.SetPaint(Materials.Brass));
        mesh.SetPaint(Palette.Poppy)
            .AddExtruded(new(0, 0, -.14f), Symbols.CreateHeart(mesh, radius: .22f), thickness: .03f, edgeRadius: .01f);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(0, 0, -.14f), pitch: 90))
            mesh.AddBand(innerRadius: .52f, outerRadius: .6f, height: .28f, edgeRadius: .03f, segments: 32);
    }

    static void DrawDrumhead(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, -.1f)) mesh.AddUprightDisc(radius: .55f, thickness: .03f, edgeRadius: .01f, segments: 28);
    }

    // Draws the jingles of a tambourine: pairs of small cymbals in its frame.
    static void DrawJingles(MeshBuilder mesh)
    {
        Vector2[] cymbal = [new(0, -.015f), new(.14f, -.015f), new(.14f, .015f), new(0, .015f)];
        float[] cymbalPositions = [-.035f, .045f];
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            foreach (float z in cymbalPositions)
                using (mesh.PushTransform(new Vector3(direction * .59f, z), pitch: -90))
                    mesh.AddRevolved(segments: 14, edgeRadius: .01f, cymbal);
    }
}
