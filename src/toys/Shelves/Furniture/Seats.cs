using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys;

// Factory methods for seats that face the camera, in the right size for figures.
public partial class Toy
{
    public static Toy Chair(Colour? frame = null, Colour? cushion = null) =>
        GetOrBuild((frame, cushion), () => CreateStaticToy("Chair", mesh => ChairModel.Draw(mesh, frame ?? wood, cushion ?? Palette.Poppy))
            .WithSockets(CreateSeatSocket(0, ChairModel.SeatHeight, -.05f)));

    public static Toy HighChair(Colour? seat = null, Colour? frame = null) =>
        GetOrBuild((seat, frame), () => CreateStaticToy("High chair", mesh => HighChairModel.Draw(mesh, frame ?? wood, seat ?? Palette.Sky))
            .WithSockets(CreateSeatSocket(0, height: 1.62f), CreateHoldSocket("Tray", 0, height: 2.21f, -.78f)));

    public static Toy Stool(Colour? seat = null, Colour? legs = null) =>
        GetOrBuild((seat, legs), () => CreateStaticToy("Stool", mesh => StoolModel.Draw(mesh, seat ?? Palette.Honey, legs ?? wood))
            .WithSockets(CreateSeatSocket(0, ChairModel.SeatHeight)));

    public static Toy Armchair(Colour? cloth = null, Colour? cushion = null) => GetOrBuild((cloth, cushion),
        () => CreateStaticToy("Armchair", mesh => SofaModel.Draw(mesh, 1, cloth ?? Palette.Lagoon, cushion ?? Palette.Honey))
        .WithSockets(CreateSeatSocket(x: 0, height: .86f, z: -.15f)));

    /// <summary>Returns a sofa with the given number of seats side by side.</summary>
    public static Toy Sofa(Colour? cloth = null, Colour? cushions = null, int seats = 2) =>
        GetOrBuild((cloth, cushions, seats), () =>
        {
            const float SeatWidth = 1.72f;
            var sockets = Enumerable.Range(0, seats)
                .Select(i => CreateSeatSocket((i - (seats - 1) / 2f) * SeatWidth, height: .86f, -.15f, i == 0 ? null : $"Seat {i + 1}"));
            return CreateStaticToy("Sofa", mesh => SofaModel.Draw(mesh, seats, cloth ?? Palette.Poppy, cushions ?? Palette.Honey))
                .WithSockets([.. sockets]);
        });

    /// <summary>Returns a rocking chair that rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy RockingChair(Colour? cushion = null, Colour? frame = null) =>
        GetOrBuild((cushion, frame), () =>
            CreateWorkingToy(
                "Rocking chair",
                CreateJointedModel(mesh =>
                    RockingChairModel.Draw(mesh, frame ?? Palette.Cocoa.Mix(Palette.Carrot, .3f), cushion ?? Palette.Lime)),
                seconds: 2,
                [Rotate(Joint.Body, x: Swing(8))],
                CreateSeatSocket(x: 0, height: 1, z: -.05f, joint: Joint.Body)));

    public static Toy BeanBag(Colour? cloth = null) =>
        GetOrBuild(cloth, () => CreateStaticToy("Bean bag", mesh => CushionModels.DrawBeanBag(mesh, cloth ?? Palette.Plum))
            .WithSockets(CreateSeatSocket(x: 0, height: .95f, z: -.35f)));

    public static Toy Cushion(Colour? cloth = null) => GetOrBuild(cloth, () => CreateStaticToy("Cushion", mesh =>
        {
            using (mesh.PushTransform(0, .29f, 0)) CushionModels.DrawCushion(mesh, cloth ?? Palette.Blossom, size: .75f);
            var buttonColour = (cloth ?? Palette.Blossom).Mix(Palette.Milk, .5f);
            mesh.SetPaint(buttonColour.WithGloss(.2f)).AddSphere(new(0, .64f, 0), new Vector3(.12f, .06f, .12f), detail: 3);
        }));
}
