using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a player piano, an upright piano that plays by itself.</summary>
static class PianoModel
{
    static readonly PianoKeys keys = new(Count: 15, KeyWidth: .205f, Depth: .78f);
    static readonly Vector3 keyPosition = new(0, 1.36f, -.42f);

    /// <summary>Joints for the four groups of white keys that move together. Neighbouring keys are in different groups.</summary>
    static readonly Joint[] keyGroupJoints = [Joint.Keys1, Joint.Keys2, Joint.Keys3, Joint.Keys4];

    /// <summary>Creates a piano whose keys move while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawCase(mesh.SetPaint(colour));
            mesh.DrawAt(keyPosition, keys.DrawBlackKeys);
            DrawSheetMusic(mesh);
            DrawPedals(mesh.SetPaint(Materials.Brass));
        });
        foreach (var (group, joint) in keyGroupJoints.Index())
            model.AddMovingPart(joint, keyPosition, mesh => DrawKeyGroup(mesh, group));
        return Toy.CreateWorkingToy("Piano", model, seconds: 2,
        [
            .. keyGroupJoints.Select((joint, i) => Move(joint, y: Beat(-.055f, cycles: 4, phase: i * .27f))),
            Squash(Joint.Body, Swing(.006f, cycles: 4)),
        ], new Socket(SocketKind.Hold, new(0, 2.99f, .45f), ParentJoint: Joint.Body, CustomName: "Top"));
    }

    static void DrawKeyGroup(MeshBuilder mesh, int group)
    {
        for (int i = group; i < keys.Count; i += keyGroupJoints.Length) keys.DrawWhiteKey(mesh, i);
    }

    static void DrawCase(MeshBuilder mesh)
    {
        mesh.AddStandingBox(0, .1f, .5f, size: new(3.6f, 2.75f, .75f), edgeRadius: .12f, steps: 3);
        mesh.AddStandingBox(0, 2.78f, .45f, size: new(3.85f, .2f, 1), edgeRadius: .09f);
        mesh.AddStandingBox(0, 1.15f, -.3f, size: new(3.6f, .22f, 1.2f), edgeRadius: .09f);
        mesh.ForBothSides(1.68f, x => DrawCheekAndLeg(mesh, x));
    }

    // Draws a cheek of the piano, which is the block at one end of the keyboard, and the leg below it.
    static void DrawCheekAndLeg(MeshBuilder mesh, float x)
    {
        Vector2[] leg = [new(0, 0), new(.14f, 0), new(.1f, .2f), new(.16f, 1.15f), new(0, 1.15f)];
        mesh.AddStandingBox(x, 1.2f, -.3f, size: new(.26f, .42f, 1.2f), edgeRadius: .1f);
        mesh.AddRevolved(new(x, 0, -.68f), segments: 14, edgeRadius: .05f, leg);
    }

    static void DrawPedals(MeshBuilder mesh) =>
        mesh.ForBothSides(.16f, x => mesh.AddTube(radius: .05f, segments: 6, new(x, .12f, .1f), new(x, .1f, -.12f)));

    static void DrawSheetMusic(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).ForBothSides(.34f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 2.2f, .02f), pitch: 9))
                mesh.AddBox(new(.64f, .72f, .05f), edgeRadius: .02f, steps: 1);
        });
        mesh.Paint = Palette.Night;
        foreach (var (x, y) in new[] { (-.5f, 2.3f), (-.28f, 2.2f), (.2f, 2.15f), (.45f, 2.32f) }) DrawNote(mesh, x, y);
    }

    static void DrawNote(MeshBuilder mesh, float x, float y)
    {
        float stemX = x + .045f;
        mesh.AddSphere(new(x, y, -.03f), radii: new(.055f, .045f, .02f), detail: 3);
        mesh.AddTube(radius: .012f, segments: 4, new(stemX, y, -.03f), new(stemX, y + .2f, -.01f));
    }
}
