using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a carousel with six horses that rise and fall under a striped roof.</summary>
sealed record Carousel(Colour Colour, Colour SecondColour)
{
    const float RoofHeight = 4.7f;
    const float SaddleHeight = 1.2f;
    const float SeatCircleRadius = 2.9f;

    static readonly int angleBetweenHorses = 360 / RideSeats.Joints.Length;
    static readonly Colour[] coats = [Palette.Milk, Palette.Sky, Palette.Blossom];
    static readonly Colour[] saddles = [Palette.Poppy, Palette.Plum];

    static readonly Clip turning = Loop("Carousel", seconds: 12,
    [
        Rotate(Joint.Rotor, y: Spin(turns: -1)),
        .. RideSeats.Joints.Select((horse, i) => Move(horse, y: Swing(.28f, cycles: 6, phase: i / (float)RideSeats.Joints.Length))),
    ]);

    public Toy CreateToy() => new()
    {
        Name = "Carousel",
        RiggedModel = CreateModel(),
        Controller = WorkControllers.CreateWorking(turning),
        Sockets = [.. RideSeats.Joints.Select((horse, i) =>
            new Socket(SocketKind.Seat, new(0, .62f, -.15f), ParentJoint: horse, CustomName: RideSeats.GetName(i)))],
    };

    RiggedModel CreateModel()
    {
        var model = ToyRig.Create(DrawBase);
        model.AddMovingPart(Joint.Rotor, new(0, .3f, 0), DrawTurningPart);
        for (int i = 0; i < RideSeats.Joints.Length; i++) AddHorse(model, i);
        return model;
    }

    static void AddHorse(RiggedModel model, int index)
    {
        CarouselHorse horse = new(coats[index % coats.Length], saddles[index % saddles.Length], PoleHeight: RoofHeight - SaddleHeight);
        int angle = index * angleBetweenHorses;
        var position = Angle.Direction(angle).AtRadius(SeatCircleRadius, SaddleHeight);
        model.AddMovingPart(RideSeats.Joints[index], position, horse.Draw, parent: Joint.Rotor, angles: new(0, -angle, 0));
    }

    void DrawBase(MeshBuilder mesh)
    {
        mesh.Paint = Colour;
        mesh.AddCylinder(radius: 4.2f, height: .3f, edgeRadius: .1f, segments: 36);
    }

    void DrawTurningPart(MeshBuilder mesh)
    {
        var floor = Outline.RoundedOpen(.08f, mesh.GetStepCount(2, min: 0), new(0, 0), new(4, 0), new(4, .2f), new(0, .2f));
        mesh.AddRevolvedPanels(segments: 4, floor, CarouselRoof.CreateStripes(SecondColour));
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 24, edgeRadius: .08f,
            new(.95f, .2f), new(.7f, .8f), new(.7f, RoofHeight - .6f), new(1, RoofHeight), new(0, RoofHeight));
        mesh.DrawAt(new(0, RoofHeight - .1f, 0), new CarouselRoof(Colour, SecondColour).Draw);
    }
}
