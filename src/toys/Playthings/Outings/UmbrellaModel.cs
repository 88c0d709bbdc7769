namespace Toybox.Toys.Playthings;

/// <summary>Model of an open umbrella.</summary>
static class UmbrellaModel
{
    /// <summary>Draws an open umbrella.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawHandle();
        DrawCanopy();
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, 2.26f, 0), radius: .08f, detail: 4);

        void DrawHandle()
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .04f, segments: 7, new(0, .35f, 0), new(0, 2.2f, 0));
            mesh.SetPaint(Palette.Poppy).AddTube(radius: .065f, segments: 8, new(0, .55f, 0), new(0, .2f, 0), new(.1f, .08f, 0),
                new(.22f, .12f, 0), new(.25f, .26f, 0));
        }

        void DrawCanopy()
        {
            Paint first = colour.WithGloss(.4f);
            Paint second = secondColour.WithGloss(.4f);
            using (mesh.PushTransform(0, 1.45f, 0))
            {
                mesh.AddRevolvedPanels(5, Outline.Arc(new(1.15f, .78f), steps: 8, from: .5f, to: 1),
                    first, second, first, second, first, second, first, second);
                mesh.AddRevolvedPanels(5, Outline.RoundedOpen(radius: .02f, steps: 1, new(0, .5f), new(1.13f, 0)),
                    second, first, second, first, second, first, second, first);
            }
        }
    }
}
