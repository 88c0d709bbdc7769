using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D model of the sign above the workshop's gate: a wheel that rotates around the y axis, in front of a round plate.</summary>
static class WorkshopSign
{
    /// <summary>Position of the wheel, relative to the workshop.</summary>
    public static readonly Vector3 Position = new(0, 5.85f, -.6f);

    public static readonly Toy Wheel = CreateProp("Sign", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: 90)) mesh.AddWheel(radius: .86f, thickness: .42f, Palette.Honey);
        // Coloured spokes make the rotation visible.
        mesh.Paint = Palette.Poppy;
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, .24f, 0), yaw: i * 60)) mesh.AddBox(new(1, .08f, .12f), edgeRadius: .03f, steps: 1);
    }, collisionShapes: []);

    public static void DrawPlate(MeshBuilder mesh)
    {
        mesh.Paint = WorkshopModel.Cream;
        using (mesh.PushTransform(Position.Add(z: .3f))) mesh.AddUprightDisc(radius: 1.1f, thickness: .16f);
    }
}
