namespace Toybox.Toys.Playthings;

/// <summary>3D model of a doll's pram with a folding hood.</summary>
static class DollsPramModel
{
    const Joint Hood = Joint.Lid;

    /// <summary>Width of the pram, relative to its length.</summary>
    public const float WidthScale = .68f;

    /// <summary>Creates a doll's pram that rolls along the z axis. Opening it folds back the hood.</summary>
    public static Toy Create(Colour colour, Colour wheels)
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawBasket(mesh, colour);
            DrawHandle(mesh);
            DrawAxlesAndStruts(mesh.SetPaint(Materials.Steel));
        }));
        model.AddBone(Hood, Joint.Body, new(0, 1.24f, .18f));
        model.AddPart(Hood, SideViewModel.Create(mesh => PramHoodModel.Draw(mesh, colour)));
        model.AddAxles(sideOffset: .46f, radius: .3f, thickness: .1f, wheels, .5f, -.5f);
        return new()
        {
            Name = "Doll's pram",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, 1.1f, 0))],
            Controller = WorkControllers.CreateOpenable(seconds: .6f, (pose, open) => pose.Rotate(Hood, x: 80 * open)),
        };
    }

    static void DrawBasket(MeshBuilder mesh, Colour colour)
    {
        var profile = mesh.CreateSmoothProfile(
            new(0, 0), new(.5f, .05f), new(.82f, .35f), new(.88f, .65f), new(.78f, .66f), new(.6f, .3f), new(0, .2f));
        mesh.Paint = colour;
        using (mesh.PushScale(z: WidthScale)) mesh.AddRevolved(new(0, .62f, 0), segments: 28, profile);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(.1f, 1.16f, 0), radii: new(.6f, .13f, .42f), detail: 6);
    }

    static void DrawHandle(MeshBuilder mesh)
    {
        Vector3 gripEnd = new(-1.32f, 1.52f, .42f);
        mesh.Paint = Materials.Steel;
        mesh.ForBothSides(.38f, z =>
            mesh.AddTube(radius: .04f, segments: 7, new(-.72f, 1.05f, z), new(-1.2f, 1.5f, z), gripEnd with { Z = z }));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .06f, segments: 8, gripEnd with { Z = -gripEnd.Z }, gripEnd);
    }

    static void DrawAxlesAndStruts(MeshBuilder mesh)
    {
        mesh.ForBothSides(.5f, x =>
        {
            mesh.AddTube(radius: .035f, segments: 6, new(x, .3f, -.44f), new(x, .3f, .44f));
            mesh.ForBothSides(.3f, z => mesh.AddTube(radius: .035f, segments: 6, new(x, .3f, z), new(x * .6f, .78f, z)));
        });
    }
}
