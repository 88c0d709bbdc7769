namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pull-along duck on wheels.</summary>
static class PullDuckModel
{
    /// <summary>Creates a pull-along duck that rolls along the z axis.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, SideViewModel.Create(mesh => DrawDuck(mesh, colour)));
        model.AddAxles(sideOffset: .44f, radius: .24f, thickness: .16f, Palette.Honey, .5f, -.5f);
        return new() { Name = "Pull duck", RiggedModel = model, IdleClip = RideClips.Still };
    }

    static void DrawDuck(MeshBuilder mesh, Colour colour)
    {
        const float HeadY = 1.42f;
        DrawCart(mesh);
        mesh.SetPaint(colour)
            .AddMetaballs([new(-.15f, .78f, 0, .42f), new(.2f, .78f, 0, .36f), new(-.6f, .98f, 0, .15f)], blendDistance: .2f, detail: 9);
        mesh.AddTube(radius: .2f, segments: 12, new(.35f, .9f, 0), new(.42f, 1.3f, 0));
        mesh.AddSphere(new(.45f, HeadY, 0), radius: .28f, detail: 7);
        DrawWings();
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.76f, HeadY - .06f, 0), radii: new(.16f, .06f, .14f), detail: 4);
        DrawEyes();

        void DrawWings() => mesh.ForBothSides(.4f, z => mesh.AddSphere(new(-.1f, .84f, z), radii: new(.32f, .17f, .09f), detail: 5));

        void DrawEyes() => mesh.SetPaint(Palette.Night)
            .ForBothSides(.17f, z => mesh.AddSphere(new(.64f, HeadY + .08f, z), radii: new(.045f, .055f, .04f), detail: 3));
    }

    static void DrawCart(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, .24f, 0, size: new(1.7f, .16f, .72f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .025f, segments: 5, new(.84f, .32f, 0), new(1.2f, .2f, 0), new(1.6f, .3f, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(1.64f, .32f, 0), radius: .09f, detail: 4);
    }
}
