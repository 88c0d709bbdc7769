namespace Toybox.Toys;

// Factory methods for television, radio and other objects in a living room.
public partial record Toy
{
    public static Toy Television(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Television", mesh => TelevisionModel.Draw(mesh, colour ?? Palette.Carrot));

    public static Toy Radio(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Radio", mesh => RadioModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Telephone(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Telephone", mesh => TelephoneModel.Draw(mesh, colour ?? Palette.Poppy));

    public static Toy Vase(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Vase", mesh => VaseModel.Draw(mesh, colour ?? Palette.Ocean));

    public static Toy Book(Colour? cover = null, bool open = false) =>
        GetOrBuildStatic((cover, open), "Book", mesh =>
        {
            if (open) BookModels.DrawOpenBook(mesh, cover ?? Palette.Ocean);
            else BookModels.DrawClosedBook(mesh, cover ?? Palette.Ocean);
        });
}
