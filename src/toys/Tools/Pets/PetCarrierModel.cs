namespace Toybox.Toys.Tools;

/// <summary>3D model of a pet carrier with a door that opens.</summary>
static class PetCarrierModel
{
    const float HalfWidth = .85f;
    const float HalfDepth = .85f;
    const float Height = 1.3f;

    /// <summary>Creates a pet carrier with a door that opens.</summary>
    /// <param name="accent">Colour of the door and the handle.</param>
    public static Toy Create(Colour colour, Colour accent)
    {
        const float GripHeight = 1.55f;
        const float HingeX = .62f;
        var model = ToyRig.Create(DrawBody);
        model.AddMovingPart(Joint.DoorRight, new(HingeX, .15f, -.78f), DrawDoor);
        return new()
        {
            Name = "Pet carrier",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .28f, .1f), new(0, 180, 0), Joint.Body, CustomName: "Inside"),
                Socket.Hold("Grip", new(0, GripHeight, .1f)),
            ],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            DrawFront(mesh);
            mesh.ForBothSides(.78f, x => DrawSide(mesh, x));
            mesh.AddStandingBox(0, 0, .1f, size: new(1.6f, .16f, 1.6f), edgeRadius: .06f);
            mesh.AddStandingBox(0, 1.18f, .1f, size: new(1.6f, .16f, 1.75f), edgeRadius: .07f);
            mesh.AddStandingBox(0, .05f, .9f, size: new(1.6f, 1.2f, .12f), edgeRadius: .05f);
            mesh.Paint = accent;
            mesh.AddTube(radius: .07f, segments: 8,
                new(0, Height, -.35f), new(0, GripHeight, -.28f), new(0, GripHeight, .45f), new(0, Height, .52f));
            mesh.Paint = Palette.Blossom.WithGloss(.1f);
            mesh.AddStandingBox(0, .14f, .1f, size: new(1.4f, .14f, 1.4f), edgeRadius: .06f);
        }

        static void DrawFront(MeshBuilder mesh)
        {
            var outline = mesh.CreateRoundedRectangle(.24f, left: -HalfWidth, bottom: 0, right: HalfWidth, top: Height);
            var doorway = mesh.CreateRoundedRectangle(.18f, left: -.6f, bottom: .18f, right: .6f, top: 1.12f);
            mesh.AddExtruded(new(0, 0, -.72f), outline, thickness: .16f, edgeRadius: .06f, doorway);
        }

        static void DrawSide(MeshBuilder mesh, float x)
        {
            var outline = mesh.CreateRoundedRectangle(.2f, left: -HalfDepth, bottom: 0, right: HalfDepth, top: Height);
            int airHoleCount = mesh.Level == DetailLevel.Far ? 0 : 3;
            var airHoles = Enumerable.Range(0, airHoleCount).Select(CreateAirHole);
            using (mesh.PushTransform(new Vector3(x, 0, .1f), yaw: 90))
                mesh.AddExtruded(outline, thickness: .14f, edgeRadius: .05f, [.. airHoles]);

            Outline CreateAirHole(int i)
            {
                float offset = i * .38f;
                return mesh.CreateRoundedRectangle(.05f, left: -.5f + offset, bottom: .62f, right: -.26f + offset, top: 1.04f);
            }
        }

        void DrawDoor(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(-HingeX, 0, 0);
            mesh.Paint = accent;
            foreach (float y in stackalloc[] { .05f, .5f, .95f }) mesh.AddCrossbar(radius: .04f, left: -.58f, right: .6f, segments: 7, y);
            for (int i = -2; i <= 2; i++) mesh.AddPole(radius: .035f, bottom: .04f, top: .96f, segments: 6, x: i * .28f);
        }
    }
}
