namespace Toybox.Toys.Playthings;

/// <summary>3D model of a thick sleeping bag with a pillow.</summary>
static class SleepingBagModel
{
    /// <summary>Draws a sleeping bag that lies along the x axis, with its open end to the left.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour lining)
    {
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(.45f, 0, 0, size: new(2.7f, .95f, 1.8f), edgeRadius: .4f, steps: 4);
        DrawSeams(mesh.SetPaint(colour.Mix(Palette.Milk, .2f).WithGloss(.2f)));
        DrawOpenEnd(mesh, lining.WithGloss(.1f));
    }

    static void DrawSeams(MeshBuilder mesh)
    {
        for (int i = 0; i < 4; i++) mesh.AddStandingBox(-.4f + i * .55f, -.01f, 0, size: new(.1f, .98f, 1.84f), edgeRadius: .05f);
    }

    static void DrawOpenEnd(MeshBuilder mesh, Paint lining)
    {
        mesh.SetPaint(lining).AddStandingBox(-1.35f, 0, 0, size: new(1.3f, .3f, 1.75f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(-1.4f, .38f, 0, size: new(.95f, .3f, 1.4f), edgeRadius: .14f, steps: 3);
        mesh.SetPaint(lining).AddStandingBox(-.85f, 0, 0, size: new(.3f, .98f, 1.86f), edgeRadius: .14f, steps: 3);
    }
}
