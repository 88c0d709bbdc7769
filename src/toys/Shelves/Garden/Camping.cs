namespace Toybox.Toys;

// Factory methods for camping equipment.
public partial record Toy
{
    /// <summary>Returns a campfire with flickering flames.</summary>
    public static Toy Campfire() =>
        GetOrBuild(() => CampfireModel.Create());

    public static Toy Lantern(Colour? metal = null) =>
        GetOrBuild(metal, () => CreateStaticToy("Lantern", mesh => LanternModel.Draw(mesh, metal ?? Palette.Poppy))
            .WithSockets(CreateGripSocket(height: 1.18f)).WithLamp(new(0, .35f, -.4f), radius: .9f));

    public static Toy Rucksack(Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((colour, trim), "Rucksack", mesh => RucksackModel.Draw(mesh, colour ?? Palette.Ocean, trim ?? Palette.Carrot));

    public static Toy SleepingBag(Colour? colour = null, Colour? lining = null) => GetOrBuild((colour, lining),
        () => CreateStaticToy("Sleeping bag", mesh => SleepingBagModel.Draw(mesh, colour ?? Palette.Leaf, lining ?? Palette.Honey))
        .WithSockets(CreateSleepingSocket(new(.45f, .5f, 0))));

    public static Toy Binoculars(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Binoculars", mesh => BinocularsModel.Draw(mesh, colour ?? Palette.Leaf));

    public static Toy ButterflyNet(Colour? rim = null, Colour? net = null) =>
        GetOrBuildStatic((rim, net), "Butterfly net", mesh => ButterflyNetModel.Draw(mesh, rim ?? Palette.Poppy, net ?? Palette.Sky));

    public static Toy Suitcase(Colour? leather = null, Colour? straps = null) =>
        GetOrBuild((leather, straps), () => CreateStaticToy("Suitcase", mesh =>
        {
            using (mesh.PushTransform(new Vector3(0, .86f, 0), yaw: 90))
                mesh.AddSuitcase(leather ?? Palette.Carrot, straps ?? Palette.Cocoa);
        }).WithSockets(CreateGripSocket(height: .86f)));
}
