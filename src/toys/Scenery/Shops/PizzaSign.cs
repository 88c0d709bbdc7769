namespace Toybox.Toys.Scenery;

/// <summary>3D model of a shop sign shaped like a slice of pizza.</summary>
public static class PizzaSign
{
    // Angles of the two straight edges of a slice of pizza, in degrees.
    const float PizzaSliceStart = 66, PizzaSliceEnd = 114;

    /// <summary>Draws a slice of pizza standing on its tip.</summary>
    public static void DrawPizza(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(new Vector3(0, -.1f, 0), roll: -6);
        DrawDough(mesh);
        DrawCrust(mesh);
        mesh.ForBothSides(.17f, side =>
        {
            DrawSalami(mesh, side);
            DrawBasil(mesh, side);
        });
    }

    static void DrawDough(MeshBuilder mesh)
    {
        var edge = Angle.DirectionsBetween(PizzaSliceStart, PizzaSliceEnd, mesh.GetStepCount(10, min: 4))
            .Select(direction => direction * 2.3f);
        mesh.Paint = Palette.Honey.Mix(Palette.Straw, .3f).WithGloss(.6f);
        mesh.AddExtruded(mesh.RoundedOutline(radius: .1f, [new(0, .1f), .. edge]), thickness: .34f, edgeRadius: .1f);
    }

    static void DrawCrust(MeshBuilder mesh)
    {
        const float CrustRadius = 2.28f;
        var line = Angle.DirectionsBetween(PizzaSliceStart, PizzaSliceEnd, steps: 6)
            .Select(direction => new Vector3(direction.X, direction.Y, 0) * CrustRadius);
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .3f).WithGloss(.5f);
        mesh.AddTube(radius: .2f, segments: 9, [.. line]);
    }

    static void DrawSalami(MeshBuilder mesh, float z)
    {
        mesh.Paint = Palette.Poppy;
        foreach (var (x, y) in new[] { (-.36f, 1.75f), (.3f, 1.5f), (-.05f, 1.02f) })
            using (mesh.PushTransform(new Vector3(x, y, z), pitch: 90))
                mesh.AddRevolved(segments: 14, Outline.SmoothOpen(new(0, -.07f), new(.21f, -.05f), new(.21f, .05f), new(0, .07f)));
    }

    static void DrawBasil(MeshBuilder mesh, float z)
    {
        mesh.Paint = Palette.Leaf;
        foreach (var (x, y) in new[] { (.08f, 1.9f), (-.2f, 1.35f) })
            mesh.AddSphere(new(x, y, z), radii: new(.12f, .06f, .06f), detail: 3);
    }
}
