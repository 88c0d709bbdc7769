namespace Toybox.Toys.Playthings;

/// <summary>3D model of an open umbrella.</summary>
static class UmbrellaModel
{
    /// <summary>Draws an open umbrella with eight panels in two colours.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawHandle(mesh);
        using (mesh.PushTransform(0, 1.45f, 0)) DrawCanopy(mesh, colour.WithGloss(.4f), secondColour.WithGloss(.4f));
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, 2.26f, 0), radius: .08f, detail: 4);
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddPole(radius: .04f, bottom: .35f, top: 2.2f, segments: 7);
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .065f, segments: 8,
            new(0, .55f, 0), new(0, .2f, 0), new(.1f, .08f, 0), new(.22f, .12f, 0), new(.25f, .26f, 0));
    }

    static void DrawCanopy(MeshBuilder mesh, Paint first, Paint second)
    {
        var outside = Outline.Arc(new(1.15f, .78f), steps: 8, fromDegrees: 90);
        var inside = Outline.RoundedOpen(radius: .02f, steps: 1, new(0, .5f), new(1.13f, 0));
        mesh.AddRevolvedPanels(5, outside, first, second, first, second, first, second, first, second);
        mesh.AddRevolvedPanels(5, inside, second, first, second, first, second, first, second, first);
    }
}
