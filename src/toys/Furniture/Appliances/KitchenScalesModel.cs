using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of kitchen scales.</summary>
static class KitchenScalesModel
{
    const float Height = 1.15f;
    const float DialHeight = .58f;
    const Joint Needle = Joint.Boom;
    const Joint Pan = Joint.Stick;

    /// <summary>Looped animation of the scales as something is placed on the pan and taken off again.</summary>
    static readonly Clip weighing = Clip.Loop("Kitchen scales", seconds: 3, (pose, t) =>
    {
        const float Settled = .9f, Unloaded = 2.2f, SwungBack = 2.5f, AtRest = 2.7f;
        float weight = InterpolateKeys(t, (0, 0), (.25f, 1.2f), (.5f, .88f), (.7f, 1.04f),
            (Settled, 1), (Unloaded, 1), (SwungBack, -.06f), (AtRest, 0));
        pose.Rotate(Needle, z: -190 * weight);
        pose.Move(Pan, y: -.06f * weight);
    });

    /// <summary>
    /// Creates kitchen scales. The pan and the needle move, as if something was being weighed, while the animator parameter "IsWorking" is
    /// true.
    /// </summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour));
        model.AddMovingPart(Needle, new(0, DialHeight, -.5f), DrawNeedle, angles: new(0, 0, 130));
        model.AddMovingPart(Pan, new(0, Height, 0), DrawPan);
        return new()
        {
            Name = "Kitchen scales",
            RiggedModel = model,
            Sockets = [Socket.Hold("Top", new(0, .25f, 0), Pan)],
            Controller = WorkControllers.CreateWorking(weighing),
        };

        static void DrawNeedle(MeshBuilder mesh) =>
            mesh.SetPaint(Palette.Poppy).AddBox(0, .12f, 0, size: new(.06f, .36f, .04f), edgeRadius: .02f, steps: 1);
    }

    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        var front = mesh.CreateSymmetricOutline(radius: .2f, new(.75f, 0), new(.5f, Height));
        mesh.SetPaint(colour).AddExtruded(front, thickness: .85f, edgeRadius: .14f);
        using var _ = mesh.PushTransform(0, DialHeight, -.4f);
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddUprightDisc(radius: .42f, thickness: .08f, edgeRadius: .03f, segments: 28);
        ClockFace.DrawDial(mesh, radius: .33f, z: -.1f);
    }

    static void DrawPan(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.StainlessSteel).AddCylinder(new(0, -.1f, 0), radius: .1f, height: .25f, edgeRadius: .02f, segments: 14);
        using (mesh.PushTransform(0, .12f, 0))
            BowlModel.Draw(mesh, Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f), radius: .72f);
    }
}
