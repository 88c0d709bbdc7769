namespace Toybox.Toys;

// Factory methods for picnic equipment.
public partial record Toy
{
    public static Toy PicnicBasket(Colour? cloth = null) =>
        GetOrBuild(cloth, () => PicnicBasketModel.Create(cloth ?? Palette.Poppy));

    public static Toy PicnicBlanket(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuildStatic((colour, secondColour), "Picnic blanket",
            mesh => PicnicBlanketModel.Draw(mesh, colour ?? Palette.Poppy, secondColour ?? Palette.Milk));

    public static Toy LunchBox(Colour? colour = null) =>
        GetOrBuild(colour, () => LunchBoxModel.Create(colour ?? Palette.Lagoon));

    public static Toy Flask(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Flask", mesh => FlaskModel.Draw(mesh, colour ?? Palette.Poppy));
}
