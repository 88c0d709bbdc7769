using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a disco ball that turns.</summary>
static class DiscoBallModel
{
    /// <summary>Creates a rotating disco ball.</summary>
    public static Toy Create(Colour colour)
    {
        Vector3 centre = new(0, -1.6f, 0);
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, default, mesh => mesh.DrawAt(centre, mesh =>
        {
            mesh.SetPaint(Materials.Steel).AddTube(radius: .03f, segments: 6, -centre, new(0, .6f, 0));
            mesh.AddTaperedCylinder(new(0, .6f, 0), bottomRadius: .15f, topRadius: .1f, height: .1f, edgeRadius: .02f, segments: 16);
            mesh.SetPaint(colour.Mix(Palette.Night, .25f)).AddSphere(default, radius: .66f, detail: 7);
            if (mesh.Level != DetailLevel.Far) DrawMirrors(mesh, colour);
        }), Joint.Root);
        return new()
        {
            Name = "Disco ball",
            RiggedModel = model,
            CollisionShapes = [CollisionShape.Sphere(.7f, centre)],
            IdleClip = Loop("Disco ball", seconds: 8, Rotate(Joint.Body, y: Spin(turns: 1))),
        };
    }

    static void DrawMirrors(MeshBuilder mesh, Colour colour)
    {
        const int RowsPerHemisphere = 4;
        const int MirrorsAtEquator = 18;
        Colour pale = colour.Mix(Palette.Milk, .4f);
        Colour[] mirrorColours =
        [
            Palette.Milk, colour.Mix(Palette.Milk, .7f), Palette.Sky.Mix(Palette.Milk, .3f), Palette.Blossom.Mix(Palette.Milk, .4f),
            pale, pale, pale,
        ];
        for (int row = -RowsPerHemisphere; row <= RowsPerHemisphere; row++)
        {
            float latitude = row * 19.5f;
            int count = Math.Max((int)(MirrorsAtEquator * MathF.Cos(float.DegreesToRadians(latitude))), 4);
            for (int i = 0; i < count; i++)
            {
                // These factors make sure that neighbouring mirrors have different colours.
                mesh.Paint = mirrorColours[(20 + row * 3 + i * 5) % mirrorColours.Length];
                using (mesh.PushTransform(Vector3.Zero, yaw: i * 360f / count + row * 7))
                using (mesh.PushTransform(Vector3.Zero, pitch: latitude))
                    mesh.AddBox(0, 0, -.67f, new(.2f, .2f, .03f), edgeRadius: .01f, mesh.Level == DetailLevel.Near ? 1 : 0);
            }
        }
    }
}
