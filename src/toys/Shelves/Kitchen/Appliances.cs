namespace Toybox.Toys;

// Factory methods for kitchen appliances, which run while the animator parameter "IsWorking" is true.
public partial record Toy
{
    public static Toy Microwave(Colour? colour = null) =>
        GetOrBuild(colour, () => MicrowaveModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a toaster with two slices of toast that pop up.</summary>
    public static Toy Toaster(Colour? colour = null) =>
        GetOrBuild(colour, () => ToasterModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns a stand mixer with a spinning whisk and a head that can be lifted.</summary>
    public static Toy Mixer(Colour? colour = null, Colour? bowl = null) =>
        GetOrBuild((colour, bowl), () => StandMixerModel.Create(colour ?? Palette.Lagoon, bowl ?? Palette.Milk));

    /// <summary>Returns a kettle that rattles while the water boils.</summary>
    public static Toy Kettle(Colour? colour = null) =>
        GetOrBuild(colour, () => KettleModel.Create(colour ?? Palette.Poppy));

    /// <summary>Returns kitchen scales with a moving pointer.</summary>
    public static Toy KitchenScales(Colour? colour = null) =>
        GetOrBuild(colour, () => KitchenScalesModel.Create(colour ?? Palette.Honey));
}
