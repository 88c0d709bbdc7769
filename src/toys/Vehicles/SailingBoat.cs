using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a small sailing boat with two sails.</summary>
static class SailingBoat
{
    /// <summary>Spot where the sailor stands in a sailing boat.</summary>
    public static readonly Vector3 SailorPosition = new(0, 1.42f, -1.25f);

    public static RiggedModel CreateModel(Colour hull, Colour sail, Colour trim) =>
        CreateVehicleRig(mesh => Draw(mesh, hull, sail, trim));

    static void Draw(MeshBuilder mesh, Colour hull, Colour sail, Colour trim)
    {
        Vector2 stern = new(-2.1f, 1.2f);
        Vector2 bow = new(2.4f, 1.35f);
        mesh.SetPaint(hull).AddSideProfile(width: 1.9f, cornerRadius: .3f, edgeRadius: .42f, new(-1.7f, 0), new(1.3f, 0), bow, stern);
        mesh.SetPaint(trim).AddSideProfile(width: 2, cornerRadius: .1f, edgeRadius: .1f,
            stern + new Vector2(-.05f, -.1f), bow + new Vector2(0, -.1f), bow + new Vector2(.1f, .15f), stern + new Vector2(-.1f, .16f));

        Vector3 mastFoot = new(.1f, 1.2f, 0);
        Vector3 mastTop = new(.1f, 5.7f, 0);
        mesh.SetPaint(Palette.Cocoa).AddTube(radius: .1f, segments: 10, mastFoot, mastTop);

        Vector2[] mainSail = [new(-.08f, 1.9f), new(-.08f, 5.4f), new(-.75f, 4.2f), new(-1.3f, 3.1f), new(-1.8f, 1.95f)];
        Vector2[] jib = [new(.3f, 1.9f), new(1.95f, 1.95f), new(1.25f, 3.1f), new(.3f, 4.7f)];
        mesh.AddSail(sail, cornerRadius: .16f, mainSail);
        mesh.AddSail(trim, cornerRadius: .14f, jib);
        using (mesh.PushTransform(mastTop)) mesh.AddFlag(Palette.Poppy, new(0, -.35f), new(0, .15f), new(-.85f, -.1f));
    }
}
