namespace Toybox.Toys.Tools;

/// <summary>3D model of an open paint pot with paint running down its side.</summary>
static class PaintPotModel
{
    /// <summary>Draws an open paint pot with paint running down its side.</summary>
    public static void Draw(MeshBuilder mesh, Colour paint)
    {
        mesh.Paint = Materials.Steel;
        mesh.AddRevolved(segments: 28, edgeRadius: .04f,
            new(0, 0), new(.45f, 0), new(.45f, .78f), new(.49f, .8f), new(.49f, .86f), new(.4f, .86f), new(.39f, .7f));
        DrawPaint();
        DrawBail();

        void DrawPaint()
        {
            mesh.Paint = paint.WithGloss(.9f);
            mesh.AddLiquidSurface(y: .74f, radius: .42f, segments: 24);
            mesh.AddBand(new(0, .3f, 0), innerRadius: .42f, outerRadius: .462f, height: .24f, edgeRadius: .02f, segments: 28);
            DrawDrip(angle: -95, length: .34f);
            DrawDrip(angle: -78, length: .2f);
            DrawDrip(angle: -60, length: .28f);
            DrawDrip(angle: -112, length: .16f);
        }

        void DrawDrip(float angle, float length)
        {
            var direction = Angle.Direction(angle);
            mesh.AddTube(radius: .055f, segments: 7,
                direction.AtRadius(.44f, .87f), direction.AtRadius(.5f, .8f), direction.AtRadius(.475f, .8f - length));
        }

        void DrawBail()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .028f, segments: 6,
                new(-.47f, .74f, 0), new(-.44f, 1.1f, .14f), new(0, 1.3f, .2f), new(.44f, 1.1f, .14f), new(.47f, .74f, 0));
        }
    }
}
