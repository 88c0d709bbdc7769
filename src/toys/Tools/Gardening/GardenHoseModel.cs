namespace Toybox.Toys.Tools;

/// <summary>Model of a garden hose on a reel.</summary>
static class GardenHoseModel
{
    /// <summary>Creates a garden hose on a reel. Water flows while the animator parameter "IsOpen" is set.</summary>
    public static Toy Create(Colour colour, Colour reel)
    {
        const Joint Nozzle = Joint.Neck;
        const Joint WaterJet = Joint.Scoop;
        const float NozzleLength = .38f;
        Vector3 hoseEnd = new(-1.95f, .55f, -.1f);
        var model = ToyRig.Create(mesh =>
        {
            DrawReel(mesh);
            DrawWoundHose(mesh);
        });
        model.AddMovingPart(Nozzle, hoseEnd, DrawNozzle, angles: new(0, 0, 24));
        model.AddBone(WaterJet, Nozzle, new(0, NozzleLength, 0), scale: new(HiddenParts.Scale));
        model.AddPart(WaterJet, Model.Create(DrawWater));
        return new()
        {
            Name = "Garden hose",
            RiggedModel = model,
            Sockets = [Socket.Hold("Grip", new(0, .15f, 0), Nozzle)],
            Controller = WorkControllers.CreateOpenable(seconds: .5f, static (pose, open) =>
            {
                pose.ScaleHiddenPart(WaterJet, open, open);
                pose.Rotate(Nozzle, z: -8 * open);
            }),
        };

        void DrawReel(MeshBuilder mesh)
        {
            mesh.Paint = reel;
            mesh.ForBothSides(.42f, z =>
            {
                var disc = Outline.Circle(default, radius: .62f, mesh.GetStepCount(28, min: 14));
                var hole = Outline.Circle(default, radius: .16f, mesh.GetStepCount(12, min: 8));
                mesh.AddExtruded(new(0, .78f, z), disc, thickness: .1f, edgeRadius: .04f, hole);
                mesh.ForBothSides(.5f, x => mesh.AddTube(radius: .06f, segments: 7, new(x * .3f, .7f, z * 1.2f), new(x, .06f, z * 1.2f)));
            });
        }

        void DrawWoundHose(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            for (int i = -2; i <= 2; i++)
                using (mesh.PushTransform(0, .78f, i * .15f)) mesh.AddUprightRing(radius: .42f, thickness: .08f, segments: 22);
            mesh.AddTube(radius: .07f, segments: 8,
                new(-.42f, .75f, -.2f), new(-.62f, .25f, -.3f), new(-1, .07f, -.35f),
                new(-1.5f, .07f, -.2f), new(-1.85f, .25f, -.1f), hoseEnd);
        }

        static void DrawNozzle(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 16, edgeRadius: .03f,
                new(0, 0), new(.09f, 0), new(.12f, .1f), new(.08f, .26f), new(.1f, NozzleLength), new(0, NozzleLength));
            mesh.Paint = Palette.Poppy;
            mesh.AddTube(radius: .04f, segments: 6, new(.1f, .12f, 0), new(.2f, .26f, 0));
        }

        static void DrawWater(MeshBuilder mesh)
        {
            mesh.Paint = Materials.Water;
            mesh.AddTube(segments: 9, t => .07f + .07f * t, new(0, 0, 0), new(0, .6f, 0), new(-.22f, 1.15f, 0), new(-.75f, 1.45f, 0));
            for (int i = 0; i < 7; i++)
            {
                int column = i % 3;
                mesh.AddSphere(new(-.85f - column * .16f, 1.4f - i * .07f, (column - 1) * .14f), radius: .07f, detail: 3);
            }
        }
    }
}
