using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a swing set with two swings, which move alternately.</summary>
sealed record SwingSet(Colour FrameColour, Colour BarColour, Colour SeatColour)
{
    const float HalfSwingSpacing = 1.3f;

    static readonly Clip swinging = Loop("Swings", seconds: 2.4f,
        Rotate(Joint.ArmRight, x: Swing(-30)),
        Rotate(Joint.ArmLeft, x: Swing(24, phase: .1f)));

    public Toy CreateToy()
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.AddSwingFrame(FrameColour, BarColour)));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, pivot: new(HalfSwingSpacing, SwingParts.BarHeight, 0),
            SwingParts.CreateSwingModel(SeatColour));
        return new()
        {
            Name = "Swings",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(swinging),
            Sockets =
            [
                new(SocketKind.Seat, SwingParts.SwingSeat, new(0, 180, 0), Joint.ArmRight),
                new(SocketKind.Seat, SwingParts.SwingSeat, new(0, 180, 0), Joint.ArmLeft, CustomName: "Second seat"),
            ],
        };
    }
}
