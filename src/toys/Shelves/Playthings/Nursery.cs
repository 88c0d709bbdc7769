namespace Toybox.Toys;

// Factory methods for soft toys, dolls and pull toys.
public partial record Toy
{
    public static Toy TeddyBear(Colour? fur = null, Colour? bow = null) =>
        GetOrBuildStatic((fur, bow), "Teddy bear",
            mesh => TeddyBearModel.Draw(mesh, fur ?? Palette.Cocoa.Mix(Palette.Carrot, .45f), bow ?? Palette.Poppy));

    public static Toy SoftRabbit(Colour? fur = null) =>
        GetOrBuildStatic(fur, "Soft rabbit", mesh => SoftRabbitModel.Draw(mesh, fur ?? Palette.Blossom.Mix(Palette.Milk, .3f)));

    public static Toy Doll(Colour? dress = null, Colour? hair = null) =>
        GetOrBuildStatic((dress, hair), "Doll", mesh => DollModel.Draw(mesh, dress ?? Palette.Plum, hair ?? Palette.Carrot));

    /// <summary>Returns a rocking horse that faces the positive z axis.</summary>
    public static Toy RockingHorse(Colour? coat = null, Colour? mane = null, Colour? saddle = null) =>
        GetOrBuild((coat, mane, saddle), () => RockingHorseModel.Create(coat ?? wood, mane ?? Palette.Cocoa, saddle ?? Palette.Poppy));

    /// <summary>Returns a jack-in-the-box. The clown springs up when the box opens.</summary>
    public static Toy JackInTheBox(Colour? box = null, Colour? hat = null) =>
        GetOrBuild((box, hat), () => JackInTheBoxModel.Create(box ?? Palette.Ocean, hat ?? Palette.Lime));

    public static Toy PullDuck(Colour? colour = null) =>
        GetOrBuild(colour, () => PullDuckModel.Create(colour ?? Palette.Honey));

    /// <summary>Returns a toy train with an engine and two wagons. It faces left.</summary>
    public static Toy ToyTrain() =>
        GetOrBuildStatic("Toy train", mesh => mesh.AddToyTrain());

    public static Toy Cart(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            CreateStaticToy("Cart", mesh => mesh.AddCart(colour ?? Palette.Poppy))
                .WithSockets(CreateHoldSocket("Inside", height: .6f)));

    public static Toy DollsHouse(Colour? walls = null, Colour? roof = null) =>
        GetOrBuildStatic((walls, roof), "Doll's house",
            mesh => DollsHouseModel.Draw(mesh, walls ?? Palette.Blossom, roof ?? Palette.Poppy));

    /// <summary>Returns a pram with a folding hood. Opening the pram folds the hood back.</summary>
    public static Toy Pram(Colour? colour = null, Colour? wheels = null) =>
        GetOrBuild((colour, wheels), () => DollsPramModel.Create(colour ?? Palette.Plum, wheels ?? Palette.Honey));
}
