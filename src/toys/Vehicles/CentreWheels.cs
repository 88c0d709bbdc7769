using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Wheels on the centre line of bicycles, motorbikes and scooters.</summary>
static class CentreWheels
{
    public static void AddWheel(RiggedModel model, Joint joint, float forwardOffset, float radius, Action<MeshBuilder> wheel)
    {
        model.AddBone(joint, Joint.Root, new(0, radius, forwardOffset));
        model.AddPart(joint, Model.Create(wheel));
    }

    // Draws the thick wheel of a motorbike or scooter, with a hub on both sides.
    public static void DrawFatWheel(MeshBuilder mesh, float radius, Colour rim, float thickness = .5f)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        float halfThickness = thickness / 2;
        mesh.Paint = DarkColour.WithGloss(.35f);
        mesh.AddRevolved(segments: 26, edgeRadius: .14f * radius,
            new(0, -halfThickness * .7f), new(radius * .6f, -halfThickness), new(radius, -halfThickness),
            new(radius, halfThickness), new(radius * .6f, halfThickness), new(0, halfThickness * .7f));
        mesh.Paint = rim;
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            var hub = Outline.SmoothOpen(new(radius * .56f, side * halfThickness * .8f),
                new(radius * .45f, side * (halfThickness + .04f)), new(0, side * (halfThickness + .06f)));
            mesh.AddRevolved(segments: 20, hub);
        }
    }
}
