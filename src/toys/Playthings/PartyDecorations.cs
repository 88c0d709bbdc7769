using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>
/// Models of party decorations such as bunting. Some hang down from the origin, and others between two walls, with the origin in the
/// middle.
/// </summary>
static class PartyDecorations
{
    /// <summary>Bright colours for decorations, which are used in turn.</summary>
    public static readonly Colour[] Colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime, Palette.Blossom, Palette.Carrot];

    public static void DrawBunting(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int flagCount = (int)(width / .55f);
        var line = CreateSaggingLine(width, relativeSag: .07f, flagCount + 1);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .025f, segments: 5, line);
        for (int i = 0; i < flagCount; i++)
        {
            var (start, end) = (line[i], line[i + 1]);
            float slope = float.RadiansToDegrees(MathF.Atan2(end.Y - start.Y, end.X - start.X));
            using var _ = mesh.PushTransform((start + end) / 2, roll: slope);
            var flag = mesh.RoundedOutline(.03f, new(-.23f, .02f), new(0, -.52f), new(.23f, .02f));
            mesh.SetPaint(colours[i % colours.Length].WithGloss(.2f)).AddExtruded(flag, thickness: .05f, edgeRadius: .02f);
        }
    }

    public static void DrawPaperChain(MeshBuilder mesh, float width, ReadOnlySpan<Colour> colours)
    {
        int linkCount = (int)(width / .26f);
        Vector3[] link = [.. Angle.DirectionsBetween(0, 360, mesh.Level == DetailLevel.Near ? 10 : 6)
            .Select(direction => new Vector3(direction * .18f, 0))];
        foreach (var (i, position) in CreateSaggingLine(width, relativeSag: .09f, linkCount).Index())
            using (mesh.PushTransform(position, yaw: i % 2 * 90))
            using (mesh.PushScale(z: 2.2f))
                mesh.SetPaint(colours[i % colours.Length].WithGloss(.3f)).AddTube(radius: .028f, segments: 5, link);
    }

    /// <summary>
    /// Returns the points of a line that sags between two ends at the same height. The origin is in the middle between the ends.
    /// </summary>
    /// <param name="relativeSag">Maximum sag of the line, as a fraction of its width.</param>
    public static Vector3[] CreateSaggingLine(float width, float relativeSag, int pointCount) =>
        Lights.CreateSaggingLine(new(-width / 2, 0, 0), new(width / 2, 0, 0), width * relativeSag, pointCount);

    public static void DrawPaperLantern(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .02f, segments: 5, default, new(0, -.5f, 0));
        mesh.Paint = colour.WithGlow(.6f, coloured: true).WithGloss(.2f);
        for (int i = 0; i < 7; i++)
        {
            float radius = .55f * MathF.Sqrt(1 - MathF.Pow((i - 3) / 4.2f, 2));
            mesh.AddRevolved(new(0, -1.4f + i * .15f, 0), segments: 26,
                Outline.SmoothOpen(new(radius * .8f, 0), new(radius + .03f, .07f), new(radius * .8f, .15f)));
        }
        mesh.Paint = Palette.Honey;
        foreach (float y in stackalloc[] { -1.45f, -.4f })
            mesh.AddCylinder(new(0, y, 0), radius: .26f, height: .08f, edgeRadius: .02f, segments: 20);
        for (int i = -1; i < 2; i++) mesh.AddTube(radius: .022f, segments: 4, new(i * .05f, -1.45f, 0), new(i * .08f, -1.85f, 0));
    }

    /// <summary>Creates a rotating disco ball.</summary>
    public static Toy CreateDiscoBall(Colour colour)
    {
        Vector3 centre = new(0, -1.6f, 0);
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.DrawAt(centre, mesh =>
        {
            mesh.SetPaint(HandTools.Steel).AddTube(radius: .03f, segments: 6, -centre, new(0, .6f, 0));
            mesh.AddRevolved(new(0, .6f, 0), segments: 16, edgeRadius: .02f, new(0, 0), new(.15f, 0), new(.1f, .1f), new(0, .1f));
            mesh.SetPaint(colour.Mix(Palette.Night, .25f)).AddSphere(default, radius: .66f, detail: 7);
            if (mesh.Level != DetailLevel.Far) DrawMirrors(mesh, colour);
        })));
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
