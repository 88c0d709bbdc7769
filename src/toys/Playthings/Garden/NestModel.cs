namespace Toybox.Toys.Playthings;

/// <summary>3D model of a bird's nest with three eggs.</summary>
static class NestModel
{
    /// <summary>Draws a nest of twigs with three eggs, each in a slightly different shade.</summary>
    public static void Draw(MeshBuilder mesh, Colour eggs)
    {
        for (int i = 0; i < 26; i++) DrawTwig(mesh, i);
        DrawHollow(mesh);
        DrawEggs(mesh, eggs);
    }

    static void DrawTwig(MeshBuilder mesh, int index)
    {
        int layer = index % 4;
        int shade = index % 5;
        float startAngle = index * GroundPlan.GoldenAngle;
        float height = .1f + layer * .085f;
        float radius = .52f + layer * .04f;
        var twig = Angle.DirectionsBetween(startAngle, startAngle + 75, steps: 4).Select(GetTwigPoint);
        mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .2f + shade * .12f).WithGloss(.1f);
        mesh.AddTube(radius: .05f, segments: 5, [.. twig]);

        Vector3 GetTwigPoint(Vector2 direction, int pointIndex)
        {
            bool isBentUp = pointIndex % 2 == 1;
            return direction.AtRadius(radius, isBentUp ? height + .04f : height);
        }
    }

    static void DrawHollow(MeshBuilder mesh)
    {
        var profile = mesh.CreateSmoothProfile(
            new(0, .02f), new(.35f, .02f), new(.56f, .2f), new(.5f, .34f), new(.3f, .16f), new(0, .12f));
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f)).AddRevolved(segments: 24, profile);
    }

    static void DrawEggs(MeshBuilder mesh, Colour colour)
    {
        foreach (var (i, direction) in Angle.Directions(3, startAngle: 30).Index())
        {
            var position = direction.AtRadius(.18f, .16f);
            using (mesh.PushTransform(position, roll: direction.X * -22, pitch: direction.Y * 22, scale: .2f))
                EggModels.DrawRawEgg(mesh, colour.Mix(Palette.Milk, i * .15f));
        }
    }
}
