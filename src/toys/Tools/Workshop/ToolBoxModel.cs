namespace Toybox.Toys.Tools;

/// <summary>Model of a tool box with tools inside and a lid that opens.</summary>
static class ToolBoxModel
{
    /// <summary>Creates a tool box with tools inside and a lid that opens.</summary>
    public static Toy Create(Colour colour)
    {
        const float HingeZ = .44f;
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawBox(mesh);
            DrawContents(mesh);
        });
        model.AddMovingPart(Joint.Lid, new(0, .76f, HingeZ), mesh =>
        {
            using (mesh.PushTransform(0, 0, -HingeZ)) DrawLid(mesh);
        });
        return new()
        {
            Name = "Tool box",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .5f, -HingeZ), ParentJoint: Joint.Lid, CustomName: "Grip"),
            ],
        };

        void DrawBox(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            OpenBox.Draw(mesh, width: 1.9f, height: .75f, depth: .95f, thickness: .12f);
            mesh.Paint = Palette.Honey;
            mesh.ForBothSides(.5f, x => mesh.AddBox(x, .66f, -.5f, new(.16f, .26f, .08f), edgeRadius: .03f));
        }

        static void DrawContents(MeshBuilder mesh)
        {
            using (mesh.PushTransform(new Vector3(.2f, .3f, .1f), roll: 76, scale: .72f)) HammerModel.Draw(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.65f, .45f, -.15f), roll: 80, scale: .7f)) ScrewdriverModel.Draw(mesh, Palette.Ocean);
            using (mesh.PushTransform(new Vector3(-.1f, .45f, .15f), roll: -74, scale: .6f)) SpannerModel.Draw(mesh, Palette.Lagoon);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .12f);
            mesh.AddStandingBox(new(1.96f, .28f, 1.02f), edgeRadius: .12f, steps: 3);
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .06f, segments: 8, new(-.4f, .26f, 0), new(-.34f, .5f, 0), new(.34f, .5f, 0), new(.4f, .26f, 0));
        }
    }
}
