namespace Toybox.Toys;

// Factory methods for bread and rolls. Most of them can be shown with up to three bites taken out.
public partial record Toy
{
    public static Toy Bread() =>
        GetOrBuildStatic("Bread", LoafModel.Draw, size: .42f);

    /// <summary>Returns a slice of toast.</summary>
    /// <param name="spread">Colour of butter, jam or honey. Null for no spread.</param>
    public static Toy Toast(Colour? spread = null, int bites = 0) =>
        GetOrBuild((spread, bites), () => FromModel("Toast", ToastModel.Create(spread, bites), size: .36f));

    public static Toy Baguette(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Baguette", BaguetteModel.Create(bites), size: .38f));

    public static Toy BreadRoll(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bread roll", RollModels.CreateRoll(bites), size: .3f));

    public static Toy Croissant(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Croissant", RollModels.CreateCroissant(bites), size: .32f));

    public static Toy Pretzel() =>
        GetOrBuildStatic("Pretzel", PretzelModel.Draw, size: .32f);

    public static Toy Bagel(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Bagel", BagelModel.Create(bites), size: .32f));
}
