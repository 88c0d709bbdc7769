namespace Toybox.Toys.Furniture;

/// <summary>3D model of an old-fashioned rotary telephone.</summary>
static class TelephoneModel
{
    /// <summary>Adds an old-fashioned rotary telephone to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var front = mesh.CreateSymmetricOutline(radius: .2f, new(.85f, 0), new(.55f, .85f));
        mesh.SetPaint(colour).AddExtruded(front, thickness: 1.1f, edgeRadius: .16f);
        using (mesh.PushTransform(new Vector3(0, .42f, -.55f), pitch: 8)) DrawDial(mesh, holes: colour.Mix(Palette.Night, .25f));
        DrawReceiver(mesh.SetPaint(colour));
        DrawCord(mesh.SetPaint(Palette.Milk));
    }

    static void DrawCord(MeshBuilder mesh)
    {
        const int PointCount = 14;
        const float Radius = .1f, PointSpacing = .05f, AngleBetweenPoints = 1.7f;
        var coil = Enumerable.Range(0, PointCount).Select(i => new Vector3(.85f + i * PointSpacing,
            .2f + Radius * MathF.Sin(i * AngleBetweenPoints), Radius * MathF.Cos(i * AngleBetweenPoints)));
        mesh.AddTube(radius: .05f, segments: 6, [.. coil]);
    }

    static void DrawDial(MeshBuilder mesh, Colour holes)
    {
        mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .36f, thickness: .08f, edgeRadius: .03f, segments: 24);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.SetPaint(holes);
        foreach (var direction in Angle.Directions(8))
            mesh.AddSphere(new(direction * .25f, -.09f), radii: new(.055f, .055f, .03f), detail: 2);
    }

    static void DrawReceiver(MeshBuilder mesh)
    {
        Vector3[] grip = [new(-.72f, 1.05f, 0), new(-.4f, 1.22f, 0), new(.4f, 1.22f, 0), new(.72f, 1.05f, 0)];
        Vector2[] earpiece = [new(0, 0), new(.27f, 0), new(.25f, .26f), new(.1f, .36f), new(0, .36f)];
        mesh.AddTube(radius: .13f, segments: 10, grip);
        mesh.ForBothSides(.8f, x => mesh.AddRevolved(new(x, .82f, 0), segments: 18, edgeRadius: .07f, earpiece));
    }
}
