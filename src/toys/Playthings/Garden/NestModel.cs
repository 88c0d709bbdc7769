namespace Toybox.Toys.Playthings;

/// <summary>Model of a bird's nest with three eggs.</summary>
static class NestModel
{
    /// <summary>Draws a bird's nest with three eggs.</summary>
    public static void Draw(MeshBuilder mesh, Colour eggs)
    {
        DrawTwigs(mesh);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.1f)).AddRevolved(segments: 24, mesh.CreateSmoothProfile(
            new(0, .02f), new(.35f, .02f), new(.56f, .2f), new(.5f, .34f), new(.3f, .16f), new(0, .12f)));
        DrawEggs(mesh, eggs);
    }

    static void DrawTwigs(MeshBuilder mesh)
    {
        for (int i = 0; i < 26; i++)
        {
            int layer = i % 4;
            int shade = i % 5;
            float angle = i * 137.5f;
            float height = .1f + layer * .085f;
            float radius = .52f + layer * .04f;
            Vector3[] twig = [.. Angle.DirectionsBetween(angle, angle + 75, steps: 4).Select(GetTwigPoint)];
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .2f + shade * .12f).WithGloss(.1f);
            mesh.AddTube(radius: .05f, segments: 5, twig);

            Vector3 GetTwigPoint(Vector2 direction, int pointIndex)
            {
                bool isBentUp = pointIndex % 2 == 1;
                return new(direction.X * radius, height + (isBentUp ? .04f : 0), direction.Y * radius);
            }
        }
    }

    static void DrawEggs(MeshBuilder mesh, Colour eggs)
    {
        foreach (var (i, direction) in Angle.Directions(3, startAngle: 30).Index())
            using (mesh.PushTransform(direction.AtRadius(.18f, .16f),
                roll: direction.X * -22, pitch: direction.Y * 22, scale: .2f))
                EggModels.DrawRawEgg(mesh, eggs.Mix(Palette.Milk, i * .15f));
    }
}
