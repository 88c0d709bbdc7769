namespace Toybox.Toys;

// Factory methods for vegetables in the right size for the hands of figures.
public partial record Toy
{
    public static Toy Carrot(int bites = 0) =>
        GetOrBuild(bites, () => FromModel("Carrot", CarrotModel.Create(bites), size: .28f));

    public static Toy Tomato() =>
        GetOrBuildStatic("Tomato", TomatoModel.Draw, size: .24f);

    public static Toy Cucumber() =>
        GetOrBuildStatic("Cucumber", CucumberModel.Draw, size: .28f);

    public static Toy Potato() =>
        GetOrBuildStatic("Potato", PotatoModel.Draw, size: .24f);

    public static Toy Onion(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Onion", mesh => OnionModel.Draw(mesh, skin ?? Palette.Carrot.Mix(Palette.Straw, .3f)), size: .24f);

    public static Toy Pepper(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Pepper", mesh => PepperModel.Draw(mesh, skin ?? Palette.Honey), size: .26f);

    public static Toy Broccoli() =>
        GetOrBuildStatic("Broccoli", BroccoliModel.Draw, size: .26f);

    public static Toy Corn() =>
        GetOrBuildStatic("Corn", CornModel.Draw, size: .3f);

    public static Toy Peas() =>
        GetOrBuildStatic("Peas", PeaPodModel.Draw, size: .26f);

    public static Toy Aubergine() =>
        GetOrBuildStatic("Aubergine", AubergineModel.Draw, size: .3f);

    public static Toy Radish(Colour? skin = null) =>
        GetOrBuildStatic(skin, "Radish", mesh => RadishModel.Draw(mesh, skin ?? Palette.Berry.Mix(Palette.Poppy, .4f)), size: .2f);

    public static Toy Lettuce() =>
        GetOrBuildStatic("Lettuce", LettuceModel.Draw, size: .36f);

    public static Toy Leek() =>
        GetOrBuildStatic("Leek", LeekModel.Draw, size: .3f);

    public static Toy Chilli() =>
        GetOrBuildStatic("Chilli", ChilliModel.Draw, size: .18f);
}
