namespace Toybox.Toys;

// Factory methods for objects beside the road.
public partial record Toy
{
    /// <summary>Returns a traffic light. Parts 1 to 3 of its renderer are the red, amber and green lamps.</summary>
    public static Toy TrafficLight() => GetOrBuild(TrafficLights.CreateTrafficLight);

    /// <summary>Returns a barrier with a boom that can be raised, as at a level crossing.</summary>
    public static Toy Barrier() => GetOrBuild(Barriers.CreateBarrier);

    public static Toy StopSign() =>
        GetOrBuildStatic("Stop sign", mesh => RoadSigns.DrawSign(mesh, RoadSigns.DrawStopPlate));

    /// <summary>Returns a road sign with an arrow.</summary>
    /// <param name="angle">Direction of the arrow in degrees. 0 points to the right, 90 points up.</param>
    public static Toy ArrowSign(float angle = 0, Colour? colour = null) =>
        GetOrBuildStatic((angle, colour), "Arrow sign",
            mesh => RoadSigns.DrawSign(mesh, plate => RoadSigns.DrawArrowPlate(plate, colour ?? Palette.Ocean, angle)));

    public static Toy Signpost(params Colour[] boards) =>
        GetOrBuildStatic(string.Join(' ', boards), "Signpost",
            new Signpost(boards.Length > 0 ? boards : [Palette.Honey, Palette.Sky, Palette.Poppy]).Draw);

    /// <summary>Returns a stone bridge with a single round arch, along the x axis.</summary>
    public static Toy Bridge(Colour? stone = null, float length = 9) =>
        GetOrBuild((stone, length), () =>
            CreateStaticToy("Bridge", new Bridge(stone ?? Palette.Straw.Mix(Palette.Cocoa, .22f), length).Draw)
                .WithSockets(CreateStandSocket(height: 2.3f)));

    /// <summary>Returns a rope bridge along the x axis.</summary>
    public static Toy RopeBridge(float length = 9) =>
        GetOrBuild(length, () =>
            CreateStaticToy("Rope bridge", new RopeBridge(length).Draw)
                .WithSockets(CreateStandSocket(height: .53f)));

    public static Toy LampPost(Colour? metal = null) =>
        GetOrBuild(metal, () =>
            CreateStaticToy(
                "Lamp post",
                mesh => mesh.AddLampPost(metal ?? Palette.Night),
                CollisionShape.Capsule(radius: .35f, height: 4.2f, new(0, 2.1f, 0)))
                .WithLamp(new(0, 3.4f, -.5f), radius: 1.6f));

    public static Toy Bench(Colour? wood = null, Colour? legs = null) =>
        GetOrBuild((wood, legs), () =>
            CreateStaticToy("Bench", mesh => mesh.AddBench(wood ?? Palette.Carrot, legs ?? Palette.Night))
                .WithSockets(
                    CreateSeatSocket(height: .8f, x: -.8f, z: -.06f),
                    CreateSeatSocket(height: .8f, x: .8f, z: -.06f, name: "Second seat")));
}
