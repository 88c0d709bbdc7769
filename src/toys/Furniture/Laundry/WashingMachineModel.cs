using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a washing machine.</summary>
static class WashingMachineModel
{
    const float DrumHeight = .86f;
    const float DrumRadius = .66f;

    /// <summary>
    /// Creates a washing machine. While the animator parameter "IsWorking" is true, clothes spin behind its round window.
    /// </summary>
    public static Toy Create(Colour colour)
    {
        const float Front = -KitchenUnit.Depth / 2;
        const float HingeX = .74f;
        var model = ToyRig.Create(mesh =>
        {
            DrawCasing(mesh.SetPaint(colour));
            mesh.DrawAt(new(0, KitchenUnit.Height - .24f, Front - .06f), DrawControls);
            using (mesh.PushTransform(0, DrumHeight, Front + .26f))
                mesh.SetPaint(Materials.BlackPlastic).AddUprightDisc(DrumRadius, thickness: .04f, edgeRadius: .01f, segments: 24);
        });
        model.AddMovingPart(Joint.Rotor, new(0, DrumHeight, Front + .14f), DrawSpinningClothes);
        model.AddMovingPart(Joint.DoorRight, new(HingeX, DrumHeight, Front - .03f), mesh => mesh.DrawAt(new(-HingeX, 0, 0), DrawWindow));
        return new()
        {
            Name = "Washing machine",
            RiggedModel = model,
            Sockets = [Socket.Hold("Inside", new(0, .5f, -.5f)), Socket.Hold("Top", new(0, KitchenUnit.Height, 0))],
            Controller = WorkControllers.CreateWorking(Loop("Washing machine", seconds: 2,
                Rotate(Joint.Rotor, z: Spin(turns: 1)),
                Rotate(Joint.Body, z: Swing(.6f, cycles: 12)))),
        };

        static void DrawCasing(MeshBuilder mesh)
        {
            const float Width = KitchenUnit.Width, Height = KitchenUnit.Height, Bottom = .04f;
            var front = mesh.CreateRoundedRectangle(radius: .1f, left: -Width / 2, bottom: Bottom, right: Width / 2, top: Height);
            var opening = Outline.Circle(new(0, DrumHeight), radius: .64f, mesh.GetStepCount(32, min: 14));
            mesh.AddExtruded(new Vector3(0, 0, Front + .12f), front, thickness: .24f, edgeRadius: .08f, opening);
            mesh.AddStandingBox(0, Bottom, .2f, size: new(Width - .04f, Height - .06f, KitchenUnit.Depth - .4f), edgeRadius: .08f);
        }
    }

    /// <summary>Adds the control panel of the washing machine to the mesh, with a dial and three indicator lights.</summary>
    static void DrawControls(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .35f))
            .AddStandingBox(0, -.16f, .05f, size: new(KitchenUnit.Width - .14f, .32f, .1f), edgeRadius: .04f);
        using (mesh.PushTransform(.72f, 0, 0))
            mesh.SetPaint(Palette.Poppy).AddUprightDisc(radius: .13f, thickness: .12f, edgeRadius: .04f, segments: 18);
        mesh.SetPaint(Palette.Honey);
        foreach (float x in stackalloc[] { -.85f, -.63f, -.41f }) mesh.AddSphere(new(x, 0, 0), radius: .06f, detail: 3);
    }

    static void DrawSpinningClothes(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Milk, Palette.Blossom];
        foreach (var (i, direction) in Angle.Directions(clothes.Length).Index())
        {
            Vector3 centre = new(direction * .34f, 0);
            Vector4 upperFold = new(centre + new Vector3(-.08f, .12f, 0), .13f);
            Vector4 lowerFold = new(centre + new Vector3(.13f, -.05f, 0), .13f);
            mesh.SetPaint(clothes[i].WithGloss(.1f)).AddMetaballs([new(centre, .2f), lowerFold, upperFold], blendDistance: .1f, detail: 5);
        }
    }

    static void DrawWindow(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.StainlessSteel).AddUprightRing(DrumRadius, thickness: .11f, segments: 32);
        mesh.SetPaint(Palette.Ocean).AddBox(-.72f, 0, -.08f, size: new(.16f, .34f, .14f), edgeRadius: .06f);
    }
}
