namespace Toybox.Toys;

// Factory methods for balloons. Their origin is the end of the string, where a hand holds it. The animator parameters "FillAmount" and
// "BendAmount" inflate and bend them.
public partial record Toy
{
    public static Toy Balloon(Colour? colour = null) =>
        GetOrBuild(colour, () => BalloonModel.Create("Balloon", colour ?? Palette.Poppy, BalloonShapes.DrawRound));

    public static Toy LongBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () => BalloonModel.Create("Long balloon", colour ?? Palette.Lime, BalloonShapes.DrawLong));

    public static Toy HeartBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            BalloonModel.Create("Heart balloon", colour ?? Palette.Blossom,
                mesh => BalloonShapes.DrawFoil(mesh, Symbols.CreateHeart)));

    public static Toy StarBalloon(Colour? colour = null) =>
        GetOrBuild(colour, () =>
            BalloonModel.Create("Star balloon", colour ?? Palette.Honey,
                mesh => BalloonShapes.DrawFoil(mesh, (mesh, radius) => Symbols.CreateStar(mesh, radius))));

    public static Toy NumberBalloon(int number = 3, Colour? colour = null) => GetOrBuild((number, colour), () =>
        BalloonModel.Create("Number balloon", colour ?? Palette.Sky, mesh => BalloonShapes.DrawNumber(mesh, number)));

    public static Toy BalloonDog(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Balloon dog", mesh => BalloonDogModel.Draw(mesh, colour ?? Palette.Sky));

    public static Toy Balloons(params Colour[] colours) =>
        GetOrBuildStatic(string.Join(' ', colours), "Balloons",
            mesh => BalloonBunchModel.Draw(mesh, OrPartyColours(colours)));
}
