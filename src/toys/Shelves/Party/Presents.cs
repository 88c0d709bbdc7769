namespace Toybox.Toys;

// Factory methods for presents.
public partial record Toy
{
    /// <summary>Returns a gift box whose lid pops off when it opens.</summary>
    public static Toy Present(Colour? paper = null, Colour? ribbon = null, float width = 1.1f, float height = .9f) =>
        GetOrBuild((paper, ribbon, width, height), () =>
            new PresentModel(paper ?? Palette.Ocean, ribbon ?? Palette.Honey, width, height).Create());

    public static Toy GiftBag(Colour? paper = null, Colour? ribbon = null) =>
        GetOrBuildStatic((paper, ribbon), "Gift bag", mesh => GiftBagModel.Draw(mesh, paper ?? Palette.Plum, ribbon ?? Palette.Honey));
}
