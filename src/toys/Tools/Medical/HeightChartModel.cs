namespace Toybox.Toys.Tools;

/// <summary>3D model of a giraffe-shaped height chart for measuring children.</summary>
static class HeightChartModel
{
    /// <summary>Draws a giraffe-shaped height chart for measuring children.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(.3f);
        mesh.AddStandingBox(0, 0, .1f, size: new(.85f, 3.9f, .16f), edgeRadius: .07f);
        mesh.Paint = Palette.Sky;
        mesh.AddStandingBox(0, 0, -.1f, size: new(1.2f, .14f, .9f), edgeRadius: .06f);
        DrawScale();
        DrawGiraffeHead();
        DrawSpots();
        DrawSlider();

        void DrawScale()
        {
            const int MarkCount = 12;
            const float FirstMarkY = .5f, MarkSpacing = .24f;
            for (int i = 0; i < MarkCount; i++)
            {
                bool isLong = i % 3 == 0;
                mesh.Paint = isLong ? Palette.Poppy : Palette.Cocoa;
                float length = isLong ? .3f : .2f;
                float x = isLong ? -.22f : -.26f;
                mesh.AddBox(x, FirstMarkY + i * MarkSpacing, .01f, size: new(length, .045f, .04f), edgeRadius: .015f, steps: 1);
            }
        }

        void DrawGiraffeHead()
        {
            mesh.Paint = Palette.Honey.Mix(Palette.Carrot, .2f).WithGloss(.3f);
            mesh.AddMetaballs([new(.05f, 4.1f, .05f, .42f), new(-.28f, 4, -.02f, .3f), new(-.45f, 3.95f, -.02f, .24f)],
                blendDistance: .2f, detail: 8);
            mesh.ForBothSides(.15f, DrawHorn);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(-.05f, 4.2f, -.35f), radius: .06f, detail: 3);
            mesh.AddSphere(new(-.58f, 4, -.18f), radius: .03f, detail: 2);
        }

        void DrawHorn(float x)
        {
            float tipX = .17f + x * 1.3f;
            mesh.AddTube(radius: .045f, segments: 6, new(.15f + x, 4.4f, .05f), new(tipX, 4.72f, .05f));
            mesh.AddSphere(new(tipX, 4.75f, .05f), radius: .09f, detail: 3);
        }

        void DrawSpots()
        {
            mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, .25f);
            foreach (var (x, y, radius) in new[] { (.25f, 1.15f, .14f), (.2f, 2.1f, .17f), (.28f, 2.9f, .13f), (.22f, 3.45f, .12f) })
                mesh.AddSphere(new(x, y, .02f), radii: new(radius, radius * 1.15f, .025f), detail: 4);
        }

        void DrawSlider()
        {
            mesh.Paint = Palette.Lagoon;
            mesh.AddBox(0, 2.45f, -.28f, size: new(.7f, .09f, .85f), edgeRadius: .04f);
        }
    }
}
