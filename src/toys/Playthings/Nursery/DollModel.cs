namespace Toybox.Toys.Playthings;

/// <summary>Model of a rag doll with woollen plaits.</summary>
static class DollModel
{
    const float HeadY = 1.42f;
    const float HemY = .42f;

    /// <summary>Adds a rag doll with woollen plaits to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour dress, Colour hair)
    {
        var skin = Palette.Straw.Mix(Palette.Carrot, .28f).WithGloss(.12f);
        DrawLegs(mesh.SetPaint(skin));
        DrawArms(mesh.SetPaint(skin));
        DrawShoes(mesh);
        DrawDress(mesh, dress);
        mesh.SetPaint(skin).AddSphere(new(0, HeadY, 0), radius: .36f, detail: 8);
        DrawHair(mesh, hair);
        DrawFace(mesh);
    }

    static void DrawLegs(MeshBuilder mesh) =>
        mesh.ForBothSides(.17f, x => mesh.AddTube(radius: .09f, segments: 8, new(x, .55f, 0), new(x * 1.15f, .14f, -.12f)));

    static void DrawArms(MeshBuilder mesh) =>
        mesh.ForBothSides(.3f, x => mesh.AddTube(radius: .085f, segments: 8, new(x * .8f, .98f, 0), new(x * 1.7f, .68f, -.06f)));

    static void DrawShoes(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy.WithGloss(.2f))
        .ForBothSides(.2f, x => mesh.AddSphere(new(x, .1f, -.16f), radii: new(.11f, .1f, .15f), detail: 4));

    static void DrawDress(MeshBuilder mesh, Colour dress)
    {
        mesh.SetPaint(dress.WithGloss(.12f)).AddRevolved(new(0, HemY, 0), segments: 24, mesh.CreateSmoothProfile(
            new(0, .02f), new(.42f, 0), new(.4f, .1f), new(.26f, .42f), new(.2f, .68f), new(0, .72f)));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddRevolved(new(0, HemY, 0), segments: 24, edgeRadius: .02f,
            new(.3f, 0), new(.435f, 0), new(.425f, .07f), new(.3f, .07f));
    }

    static void DrawHair(MeshBuilder mesh, Colour hair)
    {
        mesh.SetPaint(hair.WithGloss(.1f)).AddSphere(new(0, HeadY + .08f, .05f), radii: new(.38f, .34f, .36f), detail: 7);
        mesh.ForBothSides(.36f, DrawPlait);
        mesh.SetPaint(Palette.Honey).ForBothSides(.47f, x => mesh.AddSphere(new(x, .82f, -.02f), radius: .07f, detail: 3));

        // Draws a plait as a row of knots, which become smaller towards its end.
        void DrawPlait(float x)
        {
            const int KnotCount = 4;
            for (int i = 0; i < KnotCount; i++)
                mesh.AddSphere(new(x + x * i * .1f, 1.36f - i * .15f, -.02f), radius: .105f - i * .008f, detail: 4);
        }
    }

    static void DrawFace(MeshBuilder mesh)
    {
        mesh.AddEyes(rightEye: new(.13f, HeadY, -.34f), radii: new(.04f, .05f, .025f));
        mesh.SetPaint(Palette.Blossom)
            .ForBothSides(.21f, x => mesh.AddSphere(new(x, 1.32f, -.285f), radii: new(.06f, .045f, .03f), detail: 3));
        mesh.SetPaint(Palette.Poppy);
        mesh.AddSmile(new(0, 1.3f, -.345f), halfWidth: .08f, thickness: .014f);
    }
}
