namespace Toybox.Toys;

// Factory methods for garden play equipment, such as trampolines and hammocks. For slides, swings and sandpits, see Playground.cs.
public partial record Toy
{
    public static Toy ClimbingFrame(Colour? posts = null, Colour? bars = null, Colour? rungs = null) =>
        GetOrBuild((posts, bars, rungs), () =>
            CreateStaticToy("Climbing frame", mesh =>
                ClimbingFrameModel.Draw(mesh, posts ?? Palette.Ocean, bars ?? Palette.Poppy, rungs ?? Palette.Honey))
                .WithSockets(CreateStandSocket(height: 3.5f)));

    /// <summary>Returns a trampoline whose mat bounces while the animator parameter "IsWorking" is set.</summary>
    public static Toy Trampoline(Colour? rim = null, Colour? legs = null) =>
        GetOrBuild((rim, legs), () => TrampolineModel.Create(rim ?? Palette.Ocean, legs ?? Palette.Milk));

    /// <summary>Returns a paddling pool with water.</summary>
    public static Toy PaddlingPool(Colour? lowerRing = null, Colour? upperRing = null) =>
        GetOrBuild((lowerRing, upperRing), () =>
            CreateStaticToy(
                "Paddling pool",
                mesh => InflatableModels.DrawPaddlingPool(mesh, lowerRing ?? Palette.Blossom, upperRing ?? Palette.Honey),
                CollisionShape.Box(new(4, .85f, 4), new(0, .42f, 0)))
                .WithSockets(CreateSeatSocket(height: .08f))
                .WithPieces([new(Water(width: 3.3f, depth: 3.3f), new(0, .5f, 0))]));

    /// <summary>Returns a hammock that swings while the animator parameter "IsWorking" is set.</summary>
    public static Toy Hammock(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () => HammockModel.Create(colour ?? Palette.Lagoon, stripes ?? Palette.Milk));

    public static Toy DeckChair(Colour? colour = null, Colour? stripes = null) =>
        GetOrBuild((colour, stripes), () =>
            CreateStaticToy("Deck chair", mesh => DeckChairModel.Draw(mesh, colour ?? Palette.Poppy, stripes ?? Palette.Milk))
                .WithSockets(CreateSeatSocket(height: .8f, z: .1f)));

    public static Toy PicnicTable(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Picnic table", mesh => PicnicTableModel.Draw(mesh, colour ?? Palette.Carrot))
                .WithSockets(
                    CreateHoldSocket("Top", height: 1.64f),
                    CreateSeatSocket(height: .86f, x: -.85f, z: 1.5f),
                    CreateSeatSocket(height: .86f, x: .85f, z: 1.5f, name: "Second seat")));

    public static Toy Barbecue(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Barbecue", mesh => BarbecueModel.Draw(mesh, colour ?? Palette.Poppy))
                .WithSockets(CreateHoldSocket("Top", height: 1.48f))
                .WithLamp(new(0, 1.4f, -.9f), radius: .9f));
}
