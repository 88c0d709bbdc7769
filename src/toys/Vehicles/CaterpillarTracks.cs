using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of the caterpillar tracks of construction machines.</summary>
static class CaterpillarTracks
{
    // Adds caterpillar tracks to a construction machine. Their wheels turn, but the tracks themselves do not move.
    public static void AddCaterpillarTracks(this RiggedModel model, float halfWidth)
    {
        const float Radius = .62f;
        model.AddPart(Joint.Root, CreateSideViewModel(DrawTracks));
        var wheel = Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.44f, 0), new(.42f, .1f), new(.24f, .1f), new(.2f, .05f), new(0, .05f));
        });
        var left = wheel.Mirrored();
        model.AddLimbPair(Joint.WheelFrontRight, Joint.Root, new(1.64f, Radius, halfWidth - Radius), wheel, leftModel: left);
        model.AddLimbPair(Joint.WheelMiddleRight, Joint.Root, new(1.64f, Radius, 0), wheel, leftModel: left);
        model.AddLimbPair(Joint.WheelBackRight, Joint.Root, new(1.64f, Radius, Radius - halfWidth), wheel, leftModel: left);

        void DrawTracks(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour.WithGloss(.35f);
            float end = halfWidth - Radius;
            int steps = mesh.GetStepCount(10, min: 4);
            var front = Angle.DirectionsBetween(-90, 90, steps).Select(direction => direction * Radius + new Vector2(end, Radius));
            var back = Angle.DirectionsBetween(90, 270, steps).Select(direction => direction * Radius + new Vector2(-end, Radius));
            Vector2[] belt = [.. front, .. back];
            foreach (float side in stackalloc[] { -1.25f, 1.25f })
            {
                using (mesh.PushTransform(0, 0, side)) mesh.AddExtruded(mesh.RoundedOutline(.05f, belt), thickness: .8f, edgeRadius: .12f);
                if (mesh.Level == DetailLevel.Far) continue;
                int treads = (int)(halfWidth * 3.4f);
                for (int i = 0; i < treads; i++)
                {
                    float x = (i + .5f - treads / 2f) * 2 * end / treads;
                    mesh.AddBox(x, .06f, side, new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
                    mesh.AddBox(x, 2 * Radius - .02f, side, new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
                }
            }
            mesh.AddStandingBox(0, .4f, 0, new(1.8f, .7f, 1.9f), edgeRadius: .1f, steps: 1);
        }
    }
}
