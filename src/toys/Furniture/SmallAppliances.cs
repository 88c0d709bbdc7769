using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>Models of small kitchen appliances with moving parts.</summary>
static class SmallAppliances
{
    // Joints of the kitchen scales.
    const Joint Needle = Joint.Boom;
    const Joint Pan = Joint.Stick;

    public static Toy CreateKettle(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawKettleBody(mesh, colour)));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .93f, 0));
        model.AddPart(Joint.Lid, Model.Create(mesh => DrawKettleLid(mesh, colour)));
        var controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Kettle", seconds: 1, (pose, t) =>
        {
            pose.Move(Joint.Lid, y: .05f * MathF.Abs(SineWave(t, 4)));
            pose.Rotate(Joint.Lid, z: 5 * SineWave(t, 4));
            pose.Rotate(Joint.Body, z: 1.2f * SineWave(t, 7));
        }));
        return new()
        {
            Name = "Kettle", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(.1f, 1.48f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = Kitchens.WithOpening(controller, (pose, open) =>
            {
                pose.Move(Joint.Lid, .2f * open, .35f * open);
                pose.Rotate(Joint.Lid, z: -60 * open);
            }),
        };
    }

    static void DrawKettleBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 26, edgeRadius: .03f, new(0, 0), new(.6f, 0), new(.6f, .1f), new(0, .1f));
        mesh.SetPaint(colour).AddRevolved(new(0, .1f, 0), segments: 30, edgeRadius: .09f,
            new(0, 0), new(.62f, 0), new(.58f, .35f), new(.36f, .84f), new(0, .84f));
        mesh.AddTube(segments: 10, t => .15f - .05f * t, new(-.45f, .48f, 0), new(-.72f, .62f, 0), new(-.84f, .86f, 0));
        mesh.SetPaint(Palette.Night).AddTube(radius: .085f, segments: 9, new(.38f, .82f, 0), new(.55f, 1.25f, 0), new(.1f, 1.5f, 0),
            new(-.38f, 1.32f, 0), new(-.36f, .88f, 0));
    }

    static void DrawKettleLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f))
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.33f, 0), new(.28f, .1f), new(0, .12f));
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .16f, 0), radius: .085f, detail: 4);
    }

    public static Toy CreateKitchenScales(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawScalesBody(mesh, colour)));
        model.AddBone(Needle, Joint.Body, new(0, .58f, -.5f), new(0, 0, 130));
        model.AddPart(Needle, 
            Model.Create(mesh => mesh.SetPaint(Palette.Poppy).AddBox(0, .12f, 0, new(.06f, .36f, .04f), edgeRadius: .02f, steps: 1)));
        model.AddBone(Pan, Joint.Body, new(0, 1.15f, 0));
        model.AddPart(Pan, Model.Create(DrawScalesPan));
        return new()
        {
            Name = "Kitchen scales", RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(0, .25f, 0), ParentJoint: Pan, CustomName: "Top")],
            Controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Kitchen scales", seconds: 3, (pose, t) =>
            {
                float amount =
                    InterpolateKeys(t, (0, 0), (.25f, 1.2f), (.5f, .88f), (.7f, 1.04f), (.9f, 1), (2.2f, 1), (2.5f, -.06f), (2.7f, 0));
                pose.Rotate(Needle, z: -190 * amount);
                pose.Move(Pan, y: -.06f * amount);
            })),
        };
    }

    static void DrawScalesBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.2f, new(-.75f, 0), new(.75f, 0), new(.5f, 1.15f), new(-.5f, 1.15f)),
            thickness: .85f, edgeRadius: .14f);
        using (mesh.PushTransform(0, .58f, -.4f))
        {
            mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .42f, thickness: .08f, edgeRadius: .03f, segments: 28);
            HomeDecor.DrawDial(mesh, radius: .33f, -.1f);
        }
    }

    static void DrawScalesPan(MeshBuilder mesh)
    {
        mesh.SetPaint(Kitchens.Steel)
            .AddRevolved(segments: 14, edgeRadius: .02f, new(0, -.1f), new(.1f, -.1f), new(.1f, .15f), new(0, .15f));
        using (mesh.PushTransform(0, .12f, 0))
            Crockery.DrawBowl(mesh, Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f), radius: .72f);
    }
}
