using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a rotating disco ball.</summary>
static class DiscoBallModel
{
    const float BallRadius = .66f;

    /// <summary>Centre of the disco ball, relative to the ceiling.</summary>
    static readonly Vector3 centre = new(0, -1.6f, 0);

    /// <summary>Creates a rotating disco ball that hangs from a ceiling at the origin.</summary>
    public static Toy Create(Colour colour)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, default, mesh => mesh.DrawAt(centre, mesh =>
        {
            DrawHanger(mesh);
            DrawBall(mesh, colour);
        }), Joint.Root);
        return new()
        {
            Name = "Disco ball",
            RiggedModel = model,
            CollisionShapes = [CollisionShape.Sphere(.7f, centre)],
            IdleClip = Loop("Disco ball", seconds: 8, Rotate(Joint.Body, y: Spin(turns: 1))),
        };
    }

    static void DrawHanger(MeshBuilder mesh)
    {
        const float CapY = .6f;
        mesh.SetPaint(Materials.Steel).AddTube(radius: .03f, segments: 6, -centre, new(0, CapY, 0));
        mesh.AddTaperedCylinder(new(0, CapY, 0), bottomRadius: .15f, topRadius: .1f, height: .1f, edgeRadius: .02f, segments: 16);
    }

    static void DrawBall(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Night, .25f)).AddSphere(default, BallRadius, detail: 7);
        if (mesh.Level != DetailLevel.Far) DrawMirrors(mesh, CreateMirrorColours(colour));
    }

    // Returns the colours of the mirrors. The pale colour occurs several times, so that most mirrors have it.
    static Colour[] CreateMirrorColours(Colour colour)
    {
        Colour pale = colour.Mix(Palette.Milk, .4f);
        return
        [
            Palette.Milk, colour.Mix(Palette.Milk, .7f), Palette.Sky.Mix(Palette.Milk, .3f), Palette.Blossom.Mix(Palette.Milk, .4f),
            pale, pale, pale,
        ];
    }

    static void DrawMirrors(MeshBuilder mesh, Colour[] colours)
    {
        const int RowsPerHemisphere = 4, MirrorsAtEquator = 18;
        const float DegreesPerRow = 19.5f;
        for (int row = -RowsPerHemisphere; row <= RowsPerHemisphere; row++)
        {
            float latitude = row * DegreesPerRow;
            int count = Math.Max((int)(MirrorsAtEquator * MathF.Cos(float.DegreesToRadians(latitude))), 4);
            for (int i = 0; i < count; i++)
            {
                // These factors make sure that neighbouring mirrors have different colours.
                mesh.Paint = colours[(20 + row * 3 + i * 5) % colours.Length];
                DrawMirror(mesh, longitude: i * 360f / count + row * 7, latitude);
            }
        }
    }

    static void DrawMirror(MeshBuilder mesh, float longitude, float latitude)
    {
        int edgeSteps = mesh.Level == DetailLevel.Near ? 1 : 0;
        using (mesh.PushTransform(Vector3.Zero, yaw: longitude))
        using (mesh.PushTransform(Vector3.Zero, pitch: latitude))
            mesh.AddBox(0, 0, -BallRadius - .01f, size: new(.2f, .2f, .03f), edgeRadius: .01f, edgeSteps);
    }
}
