using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>3D model of a conveyor belt.</summary>
static class ConveyorBeltModel
{
    /// <summary>Creates a conveyor belt. It runs to the right while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(float length, Colour frame)
    {
        const Joint Slats = Joint.Stick;
        const float Height = .95f;
        const float SlatWidth = .4f;
        float socketOffset = length / 2 - .5f;
        var model = ToyRig.Create(mesh =>
        {
            DrawFrame(mesh);
            DrawRollers(mesh);
        });
        model.AddMovingPart(Slats, new(0, Height, 0), DrawSlats);
        return new()
        {
            Name = "Conveyor belt",
            RiggedModel = model,
            Sockets =
            [
                Socket.Hold("Start", new(-socketOffset, Height + .02f, 0)),
                Socket.Hold("End", new(socketOffset, Height + .02f, 0)),
            ],
            // The belt moves by one slat in each loop, so that it seems to run endlessly.
            Controller = WorkControllers.CreateWorking(Loop("Conveyor belt", seconds: .5f, Move(Slats, x: Advance(SlatWidth)))),
        };

        void DrawFrame(MeshBuilder mesh)
        {
            mesh.Paint = frame;
            mesh.ForBothSides(.78f, z =>
            {
                mesh.AddBox(0, Height - .12f, z, size: new(length + .5f, .34f, .16f), edgeRadius: .07f);
                mesh.ForBothSides(length / 2 - .4f,
                    x => mesh.AddStandingBox(x, 0, z * .9f, size: new(.22f, Height - .2f, .22f), edgeRadius: .07f));
            });
        }

        void DrawRollers(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.ForBothSides(length / 2 + .02f, x =>
            {
                using (mesh.PushTransform(new Vector3(x, Height - .17f, -.7f), pitch: 90))
                    mesh.AddCylinder(radius: .2f, height: 1.4f, edgeRadius: .04f, segments: 22);
            });
        }

        void DrawSlats(MeshBuilder mesh)
        {
            int slatCount = (int)(length / SlatWidth);
            mesh.Paint = Palette.Night.Mix(Palette.Straw, .15f).WithGloss(.3f);
            for (int i = 0; i < slatCount; i++)
            {
                float x = (i - slatCount / 2f) * SlatWidth + .1f;
                mesh.AddBox(x, -.04f, 0, size: new(SlatWidth - .05f, .1f, 1.4f), edgeRadius: .035f, steps: 1);
            }
        }
    }
}
