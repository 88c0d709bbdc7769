using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a drum.</summary>
static class DrumModel
{
    const float Radius = .75f;
    const float Height = .85f;

    /// <summary>Creates a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two drumsticks, which play while the animator parameter "IsWorking" is set.</param>
    public static Toy Create(Colour shell, Colour trim, bool hasSticks)
    {
        var model = ToyRig.Create(mesh => DrawDrum(mesh, shell, trim));
        if (hasSticks) model.AddLimbPair(Joint.ArmRight, Joint.Body, new(.3f, Height + .08f, -.05f), Model.Create(DrawStick));
        return Toy.CreateWorkingToy("Drum", model, seconds: 1,
        [
            Rotate(Joint.ArmRight, z: Beat(-26, cycles: 4)),
            Rotate(Joint.ArmLeft, z: Beat(26, cycles: 4, phase: .5f)),
            Squash(Joint.Body, Bounce(.02f, count: 8)),
        ]);
    }

    static void DrawDrum(MeshBuilder mesh, Colour shell, Colour trim)
    {
        DrumParts.DrawShell(mesh, Radius, Height, shell, trim);
        if (mesh.Level != DetailLevel.Far) DrawCords(mesh.SetPaint(trim));
    }

    static void DrawStick(MeshBuilder mesh) => DrumParts.DrawStick(mesh, new(.7f, .42f, -.1f), new(-.12f, .02f, 0), Palette.Poppy);

    // Draws the cords of the drum, which run in a zigzag between the two rims.
    static void DrawCords(MeshBuilder mesh)
    {
        const int ZigzagCount = 8;
        const float CordRadius = Radius + .02f;
        for (int i = 0; i < ZigzagCount; i++)
        {
            var low = GetLowerPoint(i);
            var top = GetDirection(i + .5f).AtRadius(CordRadius, Height - .1f);
            var next = GetLowerPoint(i + 1);
            mesh.AddTube(radius: .022f, segments: 4, low, top);
            mesh.AddTube(radius: .022f, segments: 4, top, next);
        }

        static Vector3 GetLowerPoint(int index) => GetDirection(index).AtRadius(CordRadius, .08f);
        static Vector2 GetDirection(float index) => Angle.Direction(index * 360f / ZigzagCount);
    }
}
