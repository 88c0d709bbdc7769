namespace Toybox.Toys.Food;

/// <summary>3D model of a tub of popcorn.</summary>
static class PopcornModel
{
    /// <summary>Adds a striped tub of popcorn to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour stripes)
    {
        const int StripePairs = 5;
        var side = Outline.RoundedOpen(.04f, mesh.GetStepCount(2, min: 0), new(0, 0), new(.66f, 0), new(.92f, 1.55f), new(.85f, 1.55f));
        Paint[] stripePair = [stripes.WithGloss(.25f), Palette.Milk.WithGloss(.25f)];
        mesh.AddRevolvedPanels(4, side, [.. Enumerable.Repeat(stripePair, StripePairs).SelectMany(pair => pair)]);
        var random = new Random(3);
        foreach (var direction in Sdf.PointsOnSphere(mesh.Level == DetailLevel.Near ? 26 : 14, minHeight: .1f))
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Honey, random.NextSingle() * .35f).WithGloss(.15f);
            DrawPoppedGrain(new(direction.X * .74f, 1.45f + direction.Y * .5f, direction.Z * .74f));
        }
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .2f).WithGloss(.15f))
            .AddRevolved(new(0, 1.42f, 0), segments: 18, Outline.SmoothOpen(new(.85f, 0), new(.6f, .3f), new(0, .42f)));

        void DrawPoppedGrain(Vector3 position)
        {
            Vector3 rightBulge = new(.13f, .05f, .03f), leftBulge = new(-.1f, .08f, -.08f);
            mesh.AddMetaballs([new(position, .17f), new(position + rightBulge, .12f), new(position + leftBulge, .12f)],
                blendDistance: .03f, detail: 3);
        }
    }
}
