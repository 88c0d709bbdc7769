using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D models of the caterpillar tracks of construction machines.</summary>
static class CaterpillarTracks
{
    const float Radius = .62f;

    // Adds caterpillar tracks to a construction machine. Their wheels turn, but the tracks themselves do not move.
    public static void AddCaterpillarTracks(this RiggedModel model, float halfWidth)
    {
        float end = halfWidth - Radius;
        model.AddPart(Joint.Root, SideViewModel.Create(mesh =>
        {
            mesh.Paint = DarkColour.WithGloss(.35f);
            foreach (float side in stackalloc[] { -1.25f, 1.25f }) DrawTrack(mesh, side, end);
            mesh.AddStandingBox(0, .4f, 0, size: new(1.8f, .7f, 1.9f), edgeRadius: .1f, steps: 1);
        }));
        var rightWheel = Model.Create(DrawWheel);
        var leftWheel = rightWheel.Mirrored();
        AddWheels(Joint.WheelFrontRight, end);
        AddWheels(Joint.WheelMiddleRight, 0);
        AddWheels(Joint.WheelBackRight, -end);

        void AddWheels(Joint joint, float z) =>
            model.AddLimbPair(joint, Joint.Root, new(1.64f, Radius, z), rightWheel, leftModel: leftWheel);
    }

    static void DrawWheel(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.44f, 0), new(.42f, .1f), new(.24f, .1f), new(.2f, .05f), new(0, .05f));
    }

    /// <summary>Draws a single caterpillar track.</summary>
    /// <param name="end">Distance from the middle of the track to the centre of its rounded ends.</param>
    static void DrawTrack(MeshBuilder mesh, float z, float end)
    {
        int steps = mesh.GetStepCount(10, min: 4);
        var front = Angle.DirectionsBetween(-90, 90, steps).Select(direction => direction * Radius + new Vector2(end, Radius));
        var back = Angle.DirectionsBetween(90, 270, steps).Select(direction => direction * Radius + new Vector2(-end, Radius));
        mesh.AddExtruded(new(0, 0, z), mesh.RoundedOutline(radius: .05f, [.. front, .. back]), thickness: .8f, edgeRadius: .12f);
        if (mesh.Level != DetailLevel.Far) DrawTreads(mesh, z, end);
    }

    static void DrawTreads(MeshBuilder mesh, float z, float end)
    {
        int count = (int)((end + Radius) * 3.4f);
        for (int i = 0; i < count; i++)
        {
            float x = (i + .5f - count / 2f) * 2 * end / count;
            mesh.AddBox(x, .06f, z, size: new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
            mesh.AddBox(x, 2 * Radius - .02f, z, size: new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
        }
    }
}
