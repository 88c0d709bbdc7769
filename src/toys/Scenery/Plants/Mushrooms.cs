namespace Toybox.Toys.Scenery;

/// <summary>3D model of a mushroom with a dotted cap.</summary>
public static class Mushrooms
{
    /// <summary>Positions of the dots on a mushroom's cap: the angle around the stalk, and the angle from the top, in degrees.</summary>
    static readonly (float Angle, float Lean)[] dotPositions =
    [
        (0, 0), (-90, 40), (-18, 44), (54, 42), (126, 43), (198, 44), (-54, 70), (-126, 70), (18, 70), (90, 70), (162, 70),
    ];

    /// <summary>Adds a mushroom with a dotted cap to the mesh.</summary>
    public static void AddMushroom(this MeshBuilder mesh, Colour hat, Colour dots, float size = 1)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, scale: size);
        DrawStalk(mesh);
        DrawCap(mesh, hat);
        DrawDots(mesh.SetPaint(dots));
    }

    static void DrawStalk(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Straw, .25f).WithGloss(.4f);
        mesh.AddRevolved(segments: 18, edgeRadius: .12f, new(0, 0), new(.36f, 0), new(.3f, .5f), new(.26f, .9f), new(0, .95f));
    }

    static void DrawCap(MeshBuilder mesh, Colour colour)
    {
        var underside = Outline.SmoothOpen(new(.2f, .02f), new(.85f, 0), new(.88f, .08f));
        var top =
            Outline.SmoothOpen(new(.86f, -.02f), new(.95f, .1f), new(.88f, .35f), new(.66f, .6f), new(.36f, .76f), new(0, .82f));
        mesh.Paint = Palette.Straw.WithGloss(.3f);
        mesh.AddRevolved(new(0, .8f, 0), segments: 24, underside);
        mesh.Paint = colour;
        mesh.AddRevolved(new(0, .82f, 0), segments: 26, top);
    }

    /// <summary>Draws the dots of a mushroom's cap as spheres that are mostly sunk into it.</summary>
    static void DrawDots(MeshBuilder mesh)
    {
        // Distance from the middle of the cap to the centre of a dot's sphere, as a fraction of the distance to the surface.
        const float Depth = .86f;
        const float CapBottom = .84f;
        foreach (var (angle, lean) in dotPositions)
            mesh.AddSphere(GetPointOnCap(angle, lean) * Depth + new Vector3(0, CapBottom, 0), radius: .2f, detail: 5);
    }

    /// <summary>Returns a point on the surface of a mushroom's cap, relative to the centre of its lower edge.</summary>
    static Vector3 GetPointOnCap(float angle, float lean)
    {
        const float CapRadius = .93f, CapHeight = .8f;
        Vector2 around = Angle.Direction(angle);
        Vector2 profile = Angle.Direction(90 - lean);
        return new(CapRadius * profile.X * around.X, CapHeight * profile.Y, CapRadius * profile.X * around.Y);
    }
}
