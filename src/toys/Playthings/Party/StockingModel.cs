namespace Toybox.Toys.Playthings;

/// <summary>3D model of a stocking filled with presents.</summary>
static class StockingModel
{
    /// <summary>Draws a stocking filled with presents, hanging down from the origin.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.08f)).AddExtruded(
            mesh.RoundedOutline(radius: .16f,
                new(-.3f, -.1f), new(.28f, -.1f), new(.28f, -1.1f), new(.2f, -1.45f), new(-.55f, -1.45f), new(-.72f, -1.22f),
                new(-.6f, -1), new(-.3f, -.92f)),
            thickness: .36f, edgeRadius: .16f);
        mesh.SetPaint(Palette.Milk.WithGloss(.05f)).AddBox(0, -.12f, 0, size: new(.78f, .3f, .46f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Leaf.WithGloss(.08f)).AddSphere(new(-.5f, -1.22f, 0), radii: new(.23f, .22f, .2f), detail: 5);
        DrawBall();
        DrawCane();
        DrawRibbon();

        void DrawBall() => mesh.SetPaint(Palette.Honey).AddSphere(new(-.08f, .12f, 0), radius: .14f, detail: 4);

        void DrawCane() => mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .045f, segments: 7, new(.12f, 0, 0), new(.14f, .28f, 0), new(.28f, .34f, 0), new(.34f, .2f, 0));

        void DrawRibbon() => mesh.SetPaint(colour)
            .AddTube(radius: .03f, segments: 5, new(.32f, -.05f, 0), new(.42f, .1f, 0), new(.34f, .02f, 0));
    }
}
