using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a stand mixer.</summary>
static class StandMixerModel
{
    /// <summary>
    /// Creates a stand mixer with a head that can be raised. Its whisk spins while the animator parameter "IsWorking" is true. The bowl is
    /// attached to <see cref="Joint.Scoop"/>.
    /// </summary>
    public static Toy Create(Colour colour, Colour bowl)
    {
        const Joint Head = Joint.Lid, Bowl = Joint.Scoop, Whisk = Joint.Rotor;
        var model = ToyRig.Create(mesh => DrawStand(mesh, colour));
        model.AddMovingPart(Bowl, new(0, .2f, -.3f), mesh => DrawBowl(mesh, bowl));
        model.AddMovingPart(Head, new(0, 1.48f, .62f), mesh => DrawHead(mesh, colour));
        model.AddMovingPart(Whisk, new(0, -.2f, -.92f), DrawWhisk, parent: Head);
        var mixing = Loop("Mixer", seconds: 1, Rotate(Whisk, y: Spin(turns: 3)), Squash(Joint.Body, Swing(.008f, cycles: 8)));
        return new()
        {
            Name = "Mixer",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(mixing)
                .WithOpening(seconds: .7f, (pose, open) => pose.Rotate(Head, x: 52 * open)),
        };

        static void DrawWhisk(MeshBuilder mesh)
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 180)) WhiskModel.DrawLoops(mesh, height: .62f, radius: .2f);
        }
    }

    static void DrawStand(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, 0, size: new(1, .22f, 1.7f), edgeRadius: .1f, steps: 3);
        mesh.AddStandingBox(0, .1f, .6f, size: new(.62f, 1.35f, .5f), edgeRadius: .2f, steps: 4);
    }

    /// <summary>Adds the bowl of the stand mixer to the mesh, filled with dough.</summary>
    static void DrawBowl(MeshBuilder mesh, Colour bowl)
    {
        const float Height = .72f;
        Vector2[] outside = [new(0, 0), new(.3f, 0), new(.3f, .05f), new(.52f, .4f), new(.6f, Height)];
        Vector2[] inside = [new(.54f, Height), new(.44f, .36f), new(0, .3f)];
        mesh.SetPaint(bowl).AddRevolved(segments: 26, edgeRadius: .05f, [.. outside, .. inside]);
        mesh.SetPaint(Palette.Blossom.WithGloss(.4f))
            .AddRevolved(new(0, .5f, 0), segments: 20, edgeRadius: .03f, new(.5f, 0), new(.3f, .06f), new(0, .1f));
    }

    static void DrawHead(MeshBuilder mesh, Colour colour)
    {
        const float Length = 1.9f, CentreZ = -.6f, FrontZ = CentreZ - Length / 2;
        using var _ = mesh.PushTransform(0, .05f, 0);
        mesh.SetPaint(colour).AddBox(0, 0, CentreZ, size: new(.72f, .58f, Length), edgeRadius: .28f, steps: 4);
        mesh.SetPaint(Palette.Milk).DrawAt(new(0, 0, FrontZ), DrawBadge);
        mesh.ForBothSides(.37f, DrawTrim);

        static void DrawBadge(MeshBuilder mesh) => mesh.AddUprightDisc(radius: .16f, thickness: .06f, edgeRadius: .03f, segments: 16);

        void DrawTrim(float x) => mesh.AddTube(radius: .05f, segments: 7, new(x, 0, -1.4f), new(x, 0, .1f));
    }
}
