using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Beds. Sleeping figures lie with the head on the pillow at the left.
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
                .WithSockets(CreateSleepingSocket(-1.25f, 1.62f, -.1f));
        });

    /// <summary>Returns a small bed for toddlers.</summary>
    public static Toy Cot(Colour? quilt = null, Colour? frame = null) =>
        GetOrBuild((quilt, frame), () =>
            CreateStaticToy("Cot", mesh => CotModel.Draw(mesh, frame ?? Palette.Milk, quilt ?? Palette.Sky))
                .WithSockets(CreateSleepingSocket(-.15f, 1.32f, 0)));

    public static Toy BunkBed(Colour? lower = null, Colour? upper = null, Colour? frame = null) =>
        GetOrBuild((lower, upper, frame), () =>
            CreateStaticToy("Bunk bed", mesh => BunkBedModel.Draw(mesh, frame ?? wood, lower ?? Palette.Ocean, upper ?? Palette.Honey))
                .WithSockets(
                    CreateSleepingSocket(-1.1f, 1.5f, -.1f),
                    CreateSleepingSocket(-1.1f, 4.4f, -.1f) with { CustomName = "Upper sleeper" }));

    /// <summary>Returns a cradle for a toddler, which rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy Cradle(Colour? quilt = null, Colour? frame = null) =>
        GetOrBuild((quilt, frame), () =>
        {
            var model = CreateJointedModel(mesh =>
            {
                using (mesh.PushTransform(Vector3.Zero, scale: 1.3f)) CradleModel.Draw(mesh, frame ?? wood, quilt ?? Palette.Blossom);
            });
            return CreateWorkingToy("Cradle", model, seconds: 2.4f, [Rotate(Joint.Body, x: Swing(9))],
                CreateSleepingSocket(.2f, 1.45f, 0, Joint.Body));
        });

    // Returns a socket for a figure that lies on its back. The figure is turned slightly towards the camera, so that its face is visible.
    static Socket CreateSleepingSocket(float x, float y, float z, Joint? joint = null)
    {
        var yaw = Matrix4x4.CreateRotationY(MathF.PI / 2);
        var pitch = Matrix4x4.CreateRotationX(-.6f);
        var roll = Matrix4x4.CreateRotationZ(-.1f);
        var rotation = Quaternion.CreateFromRotationMatrix(yaw * pitch * roll);
        return new(SocketKind.Hold, new(x, y, z), rotation.ToEuler(), joint, CustomName: "Sleeper");
    }
}
