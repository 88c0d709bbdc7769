using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a carrot.</summary>
static class CarrotModel
{
    /// <summary>Creates the model of a carrot, with the given number of bites taken out.</summary>
    public static Model Create(int bites)
    {
        // The carrot lies on its side. Its radius increases from the tip to the top.
        const float BiteLength = .42f, TipRadius = .2f, TopRadius = .5f;
        Vector3 tip = new(-1.45f, .3f, 0), top = new(.75f, .5f, 0);
        FoodPart carrot = new(Sdf.Capsule(tip, top, TipRadius, TopRadius),
            Palette.Carrot.WithGloss(.7f), Palette.Carrot.Mix(Palette.Honey, .5f).WithGloss(.3f));
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitX, start: -1.7f, BiteLength, halfWidth: .55f);
        return FoodModel.Create([carrot], eaten, mesh =>
        {
            if (mesh.Level != DetailLevel.Far) DrawGrooves(mesh);
            DrawLeaves(mesh);
        });

        void DrawGrooves(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .16f);
            float bittenEnd = -1.2f + bites * BiteLength;
            (float X, float Angle)[] grooves = [(.45f, 20), (.05f, 75), (-.45f, 10), (.3f, 110)];
            foreach (var (x, angle) in grooves.Where(groove => groove.X >= bittenEnd)) DrawGroove(mesh, x, angle);
        }

        void DrawGroove(MeshBuilder mesh, float x, float startAngle)
        {
            float progress = (x - tip.X) / (top.X - tip.X);
            float radius = Blend.LerpUnclamped(TipRadius, TopRadius, progress);
            float axisY = Blend.LerpUnclamped(tip.Y, top.Y, progress);
            var points = Angle.DirectionsBetween(startAngle, startAngle + 70, steps: 4)
                .Select(direction => new Vector3(x, axisY + direction.Y * radius, -direction.X * radius));
            mesh.AddTube(radius: .03f, segments: 5, [.. points]);
        }
    }

    static void DrawLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Green.WithGloss(.5f));
        (float Z, float Rise)[] leaves = [(0, .45f), (-.3f, .1f), (.32f, .15f)];
        foreach (var (z, rise) in leaves)
            mesh.AddTube(segments: 8, t => .07f + .1f * MathF.Sin(t * 3),
                new(1.1f, .5f, 0), new(1.5f, .5f + rise * .7f, z * .7f), new(2, .5f + rise, z * 1.3f));
    }
}
