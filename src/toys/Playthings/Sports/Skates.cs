namespace Toybox.Toys.Playthings;

/// <summary>3D models of roller skates and ice skates.</summary>
static class Skates
{
    /// <summary>Creates a roller skate that faces along the z axis.</summary>
    public static Toy CreateRollerSkate(Colour boot, Colour wheels)
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, SideViewModel.Create(mesh => DrawRollerSkateBoot(mesh, boot)));
        model.AddAxles(sideOffset: .2f, radius: .15f, thickness: .13f, wheels, .34f, -.32f);
        return new() { Name = "Roller skate", RiggedModel = model, IdleClip = RideClips.Still };
    }

    static void DrawRollerSkateBoot(MeshBuilder mesh, Colour boot)
    {
        const float SoleHeight = .33f;
        mesh.SetPaint(boot).DrawAt(new(0, SoleHeight, 0), DrawBoot);
        mesh.SetPaint(Palette.Milk).AddRevolved(new(-.25f, 1.2f, 0), segments: 20, edgeRadius: .05f,
            new(0, 0), new(.24f, 0), new(.24f, .14f), new(0, .1f));
        mesh.AddBox(.02f, SoleHeight - .05f, 0, size: new(1.05f, .1f, .38f), edgeRadius: .045f);
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, SoleHeight, 0), DrawLaces);
        DrawStopper(mesh.SetPaint(Palette.Poppy));
    }

    /// <summary>Draws the toe stop of a roller skate.</summary>
    static void DrawStopper(MeshBuilder mesh) => mesh.AddTube(radius: .08f, segments: 8, new(.52f, .26f, 0), new(.62f, .16f, 0));

    /// <summary>Draws an ice skate pointing to the right.</summary>
    public static void DrawIceSkate(MeshBuilder mesh, Colour boot)
    {
        const float SoleHeight = .29f;
        mesh.SetPaint(boot).DrawAt(new(0, SoleHeight, 0), DrawBoot);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddRevolved(new(-.25f, 1.14f, 0), segments: 20, edgeRadius: .07f,
            new(0, 0), new(.28f, 0), new(.28f, .18f), new(0, .12f));
        mesh.SetPaint(Palette.Night).DrawAt(new(0, SoleHeight, 0), DrawLaces);
        DrawBlade(mesh.SetPaint(Materials.Steel));
    }

    /// <summary>Draws the boot of a skate, standing on its sole and pointing to the right.</summary>
    static void DrawBoot(MeshBuilder mesh) => mesh.AddMetaballs(
        [
            new(-.22f, .25f, 0, .26f), new(.12f, .17f, 0, .2f), new(.36f, .13f, 0, .17f), new(-.24f, .55f, 0, .23f),
            new(-.25f, .75f, 0, .22f),
        ],
        blendDistance: .12f, detail: 9);

    static void DrawLaces(MeshBuilder mesh)
    {
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(.02f - i * .06f, .37f + i * .13f, 0))
                mesh.AddTube(radius: .025f, segments: 5, new(0, 0, -.14f), new(.03f, .03f, 0), new(0, 0, .14f));
    }

    /// <summary>Draws the blade of an ice skate, with the two posts that hold it.</summary>
    static void DrawBlade(MeshBuilder mesh)
    {
        var outline = mesh.RoundedOutline(radius: .05f,
            new(-.55f, 0), new(.6f, 0), new(.72f, .14f), new(.6f, .14f), new(.5f, .07f), new(-.5f, .07f));
        mesh.AddExtruded(outline, thickness: .06f, edgeRadius: .02f);
        mesh.ForBothSides(.3f, x => mesh.AddBox(x, .17f, 0, size: new(.1f, .24f, .07f), edgeRadius: .025f, steps: 1));
    }
}
