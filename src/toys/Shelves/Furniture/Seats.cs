using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Factory methods for seats that face the camera, in the right size for figures.
public partial record Toy
{
    public static Toy Chair(Colour? frame = null, Colour? cushion = null) =>
        GetOrBuild((frame, cushion), () =>
            CreateStaticToy("Chair", mesh => ChairModel.Draw(mesh, frame ?? wood, cushion ?? Palette.Poppy))
                .WithSockets(CreateSeatSocket(ChairModel.SeatHeight, z: -.05f)));

    public static Toy HighChair(Colour? seat = null, Colour? frame = null) =>
        GetOrBuild((seat, frame), () =>
            CreateStaticToy("High chair", mesh => HighChairModel.Draw(mesh, frame ?? wood, seat ?? Palette.Sky))
                .WithSockets(CreateSeatSocket(height: 1.62f), CreateHoldSocket("Tray", height: 2.21f, z: -.78f)));

    public static Toy Stool(Colour? seat = null, Colour? legs = null) =>
        GetOrBuild((seat, legs), () =>
            CreateStaticToy("Stool", mesh => StoolModel.Draw(mesh, seat ?? Palette.Honey, legs ?? wood))
                .WithSockets(CreateSeatSocket(ChairModel.SeatHeight)));

    public static Toy Armchair(Colour? cloth = null, Colour? cushion = null) =>
        GetOrBuild((cloth, cushion), () =>
            CreateStaticToy("Armchair", mesh => SofaModel.Draw(mesh, 1, cloth ?? Palette.Lagoon, cushion ?? Palette.Honey))
                .WithSockets(CreateSofaSeatSocket(x: 0)));

    /// <summary>Returns a sofa with the given number of seats side by side.</summary>
    public static Toy Sofa(Colour? cloth = null, Colour? cushions = null, int seats = 2) =>
        GetOrBuild((cloth, cushions, seats), () =>
            CreateStaticToy("Sofa", mesh => SofaModel.Draw(mesh, seats, cloth ?? Palette.Poppy, cushions ?? Palette.Honey))
                .WithSockets(CreateSofaSeatSockets(seats)));

    /// <summary>Returns a rocking chair that rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy RockingChair(Colour? cushion = null, Colour? frame = null) =>
        GetOrBuild((cushion, frame), () =>
        {
            var frameColour = frame ?? Palette.Cocoa.Mix(Palette.Carrot, .3f);
            var model = CreateJointedModel(mesh => RockingChairModel.Draw(mesh, frameColour, cushion ?? Palette.Lime));
            var seat = CreateSeatSocket(height: 1, z: -.05f, joint: Joint.Body);
            return CreateWorkingToy("Rocking chair", model, seconds: 2, [Rotate(Joint.Body, x: Swing(8))], seat);
        });

    public static Toy BeanBag(Colour? cloth = null) =>
        GetOrBuild(cloth, () =>
            CreateStaticToy("Bean bag", mesh => CushionModels.DrawBeanBag(mesh, cloth ?? Palette.Plum))
                .WithSockets(CreateSeatSocket(height: .95f, z: -.35f)));

    public static Toy Cushion(Colour? cloth = null) =>
        GetOrBuild(cloth, () =>
        {
            var colour = cloth ?? Palette.Blossom;
            var buttonPaint = colour.Mix(Palette.Milk, .5f).WithGloss(.2f);
            return CreateStaticToy("Cushion", mesh =>
            {
                using (mesh.PushTransform(0, .29f, 0)) CushionModels.DrawCushion(mesh, colour, size: .75f);
                mesh.SetPaint(buttonPaint).AddSphere(new(0, .64f, 0), radii: new(.12f, .06f, .12f), detail: 3);
            });
        });

    static Socket[] CreateSofaSeatSockets(int count)
    {
        const float SeatWidth = 1.72f;
        float firstX = (1 - count) / 2f * SeatWidth;
        return
        [
            CreateSofaSeatSocket(firstX),
            .. Enumerable.Range(1, count - 1).Select(i => CreateSofaSeatSocket(firstX + i * SeatWidth, $"Seat {i + 1}")),
        ];
    }

    static Socket CreateSofaSeatSocket(float x, string? name = null) => CreateSeatSocket(height: .86f, x: x, z: -.15f, name: name);
}
