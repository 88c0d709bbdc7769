namespace Toybox.Toys.Scenery;

/// <summary>Model of a mushroom with a dotted cap.</summary>
public static class Mushrooms
{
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

    /// <summary>Draws the dots: spheres that are sunk into the cap, so that only a small part of each is visible.</summary>
    static void DrawDots(MeshBuilder mesh)
    {
        (float Angle, float Lean)[] dotAngles =
        [
            (0f, 0f), (-90f, 40f), (-18f, 44f), (54f, 42f), (126f, 43f), (198f, 44f), (-54f, 70f), (-126f, 70f),
            (18f, 70f), (90f, 70f), (162f, 70f),
        ];
        foreach (var (angle, lean) in dotAngles)
        {
            Vector2 up = Angle.Direction(90 - lean);
            Vector2 around = Angle.Direction(angle);
            var position = new Vector3(.93f * up.X * around.X, .8f * up.Y, .93f * up.X * around.Y);
            mesh.AddSphere(position * .86f + new Vector3(0, .84f, 0), radius: .2f, detail: 5);
        }
    }
}
