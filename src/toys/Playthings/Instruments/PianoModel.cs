using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a piano that plays by itself while "IsWorking" is true.</summary>
static class PianoModel
{
    /// <summary>Joints of the rig that animate the white keys of a piano: key <c>i</c> follows joint <c>i % 4</c>.</summary>
    static readonly Joint[] keyJoints = [Joint.ArmLeft, Joint.HandLeft, Joint.HandRight, Joint.ArmRight];

    /// <summary>Creates a piano that plays by itself while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour)
    {
        const int Keys = 15;
        const float KeyWidth = .205f, Depth = .78f;
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCase(mesh, colour);
            using (mesh.PushTransform(0, 1.36f, -.42f)) PianoKeys.DrawBlackKeys(mesh, Keys, KeyWidth, Depth);
            DrawSheetMusic(mesh);
            mesh.SetPaint(Materials.Brass)
                .ForBothSides(.16f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, .12f, .1f), new(x, .1f, -.12f)));
        });
        for (int i = 0; i < keyJoints.Length; i++)
        {
            model.AddBone(keyJoints[i], Joint.Body, new(0, 1.36f, -.42f));
            model.AddPart(keyJoints[i], CreateKeyGroup(i));
        }
        return Toy.CreateWorkingToy("Piano", model, seconds: 2,
        [
            .. keyJoints.Select((key, i) => Move(key, y: Beat(-.055f, cycles: 4, phase: i * .27f))),
            Squash(Joint.Body, Swing(.006f, cycles: 4)),
        ], new Socket(SocketKind.Hold, new(0, 2.99f, .45f), ParentJoint: Joint.Body, CustomName: "Top"));

        // The white keys move in groups, because there are not enough joints for all. Neighbouring keys are in different groups.
        Model CreateKeyGroup(int group) => Model.Create(mesh =>
        {
            for (int i = group; i < Keys; i += keyJoints.Length) PianoKeys.DrawWhiteKey(mesh, i, Keys, KeyWidth, Depth);
        });
    }

    static void DrawCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.AddStandingBox(0, .1f, .5f, new(3.6f, 2.75f, .75f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 2.78f, .45f, new(3.85f, .2f, 1), edgeRadius: .09f);
        mesh.AddStandingBox(0, 1.15f, -.3f, new(3.6f, .22f, 1.2f), edgeRadius: .09f);
        mesh.ForBothSides(1.68f, x =>
        {
            mesh.AddStandingBox(x, 1.2f, -.3f, new(.26f, .42f, 1.2f), edgeRadius: .1f);
            mesh.AddRevolved(new(x, 0, -.68f), segments: 14, edgeRadius: .05f, new(0, 0), new(.14f, 0), new(.1f, .2f),
                new(.16f, 1.15f), new(0, 1.15f));
        });
    }

    static void DrawSheetMusic(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f));
        mesh.ForBothSides(.34f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 2.2f, .02f), pitch: 9))
                mesh.AddBox(new(.64f, .72f, .05f), edgeRadius: .02f, steps: 1);
        });
        mesh.SetPaint(Palette.Night);
        foreach (var (x, y) in new[] { (-.5f, 2.3f), (-.28f, 2.2f), (.2f, 2.15f), (.45f, 2.32f) })
        {
            mesh.AddSphere(new(x, y, -.03f), new Vector3(.055f, .045f, .02f), detail: 3);
            mesh.AddTube(radius: .012f, segments: 4, new(x + .045f, y, -.03f), new(x + .045f, y + .2f, -.01f));
        }
    }
}
