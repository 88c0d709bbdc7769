using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a party popper that fires confetti.</summary>
static class PartyPopperModel
{
    /// <summary>Creates a party popper that fires confetti while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Confetti = Joint.Scoop;
        var model = ToyRig.Create(mesh => DrawPopper(mesh, colour));
        model.AddBone(Confetti, Joint.Body, new(0, .6f, 0), scale: new(HiddenParts.Scale));
        model.AddPart(Confetti, Model.Create(DrawConfetti));
        return new()
        {
            Name = "Party popper",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Clip.Loop("Party popper", seconds: 1.6f, Pop)),
        };

        static void Pop(Pose pose, float t)
        {
            float burst = InterpolateKeys(t, (.2f, 0), (.36f, 1), (1.3f, 1.25f), (1.5f, 0));
            pose.ScaleHiddenPart(Confetti, burst, burst * (1 - .25f * t));
            pose.Squash(Joint.Body, .16f * InterpolateKeys(t, (0, 0), (.2f, 1), (.28f, -.6f), (.45f, 0)));
        }
    }

    static void DrawPopper(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour)
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, .12f), new(.16f, .12f), new(.3f, .75f), new(.25f, .75f), new(0, .55f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, .66f, 0), segments: 24, edgeRadius: .02f, new(.22f, 0), new(.31f, 0), new(.315f, .1f), new(.24f, .1f));
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 5, new(0, .14f, 0), new(.04f, .05f, 0), new(.1f, .02f, -.05f));
        mesh.AddExtruded(new(0, .4f, -.235f), Symbols.CreateStar(mesh, radius: .13f), thickness: .04f, edgeRadius: .015f);
    }

    static void DrawConfetti(MeshBuilder mesh)
    {
        var colours = ColourSequences.Party;
        foreach (var (i, direction) in Sdf.PointsOnSphere(30, minHeight: .25f).Index())
        {
            using var _ = mesh.PushTransform(direction * (.6f + i % 4 * .24f), yaw: i * 50, pitch: i * 70);
            mesh.Paint = colours[i % colours.Length].WithGloss(.4f);
            bool isRound = i % 3 == 0;
            if (isRound) mesh.AddSphere(default, radii: new(.06f, .015f, .06f), detail: 2);
            else mesh.AddBox(new(.12f, .018f, .08f), edgeRadius: .006f, steps: 1);
        }
    }
}
