using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Factory methods for beds. Sleeping figures lie with their head on the pillow on the left.
public partial record Toy
{
    public static Toy Bed(Colour? quilt = null, Colour? patches = null, Colour? frame = null) =>
        GetOrBuild((quilt, patches, frame), () =>
        {
            // The collider ends below the top of the quilt, so that taps reach the figure in the bed.
            var collider = CollisionShape.Box(new(7.4f, 1.2f, 3.6f), new(0, .6f, 0));
            return CreateStaticToy(
                "Bed",
                mesh => mesh.AddBed(frame ?? wood, quilt ?? Palette.Poppy, patches ?? Palette.Honey, Palette.Milk),
                collider)
                .WithSockets(CreateSleepingSocket(new(-1.25f, 1.62f, -.1f)));
        });

    /// <summary>Returns a small bed for toddlers.</summary>
    public static Toy Cot(Colour? quilt = null, Colour? frame = null) =>
        GetOrBuild((quilt, frame), () =>
            CreateStaticToy("Cot", mesh => CotModel.Draw(mesh, frame ?? Palette.Milk, quilt ?? Palette.Sky))
                .WithSockets(CreateSleepingSocket(new(-.15f, 1.32f, 0))));

    public static Toy BunkBed(Colour? lower = null, Colour? upper = null, Colour? frame = null) =>
        GetOrBuild((lower, upper, frame), () =>
            CreateStaticToy("Bunk bed", mesh => BunkBedModel.Draw(mesh, frame ?? wood, lower ?? Palette.Ocean, upper ?? Palette.Honey))
                .WithSockets(
                    CreateSleepingSocket(new(-1.1f, 1.5f, -.1f)),
                    CreateSleepingSocket(new(-1.1f, 4.4f, -.1f), name: "Upper sleeper")));

    /// <summary>Returns a cradle for a toddler, which rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy Cradle(Colour? quilt = null, Colour? frame = null) =>
        GetOrBuild((quilt, frame), () =>
        {
            var model = CreateJointedModel(mesh =>
            {
                using (mesh.PushTransform(Vector3.Zero, scale: 1.3f)) CradleModel.Draw(mesh, frame ?? wood, quilt ?? Palette.Blossom);
            });
            return CreateWorkingToy("Cradle", model, seconds: 2.4f, [Rotate(Joint.Body, x: Swing(9))],
                CreateSleepingSocket(new(.2f, 1.45f, 0), joint: Joint.Body));
        });

    /// <summary>Creates a socket for a figure lying on its back.</summary>
    static Socket CreateSleepingSocket(Vector3 position, string name = "Sleeper", Joint? joint = null) =>
        new(SocketKind.Hold, position, GetSleepingAngles(), joint, name);

    // Returns the rotation of a figure that lies on its back. It is turned slightly towards the camera, so that its face is visible.
    static Vector3 GetSleepingAngles()
    {
        var yaw = Matrix4x4.CreateRotationY(MathF.PI / 2);
        var pitch = Matrix4x4.CreateRotationX(-.6f);
        var roll = Matrix4x4.CreateRotationZ(-.1f);
        return Quaternion.CreateFromRotationMatrix(yaw * pitch * roll).ToEuler();
    }
}
