namespace Toybox.Toys;

// Factory methods for objects that figures take along on an outing.
public partial record Toy
{
    public static Toy PhotoCamera(Colour? colour = null, Colour? trim = null) =>
        GetOrBuildStatic((colour, trim), "Photo camera",
            mesh => PhotoCameraModel.Draw(mesh, colour ?? Palette.Poppy, trim ?? Palette.Milk));

    public static Toy BubbleWand(Colour? colour = null) => GetOrBuild(colour, () =>
    {
        var wand = CreateStaticToy("Bubble wand", mesh => BubbleWandModel.Draw(mesh, colour ?? Palette.Plum));
        var bubbles = CreateTransparentToy(
            "Bubbles", Model.Create(BubbleWandModel.DrawBubbles), Palette.Sky.Mix(Palette.Milk, .4f), opacity: .45f);
        return wand.WithPieces([new(bubbles)]);
    });

    public static Toy Umbrella(Colour? colour = null, Colour? secondColour = null) => GetOrBuild((colour, secondColour),
        () => CreateStaticToy("Umbrella", mesh => UmbrellaModel.Draw(mesh, colour ?? Palette.Lagoon, secondColour ?? Palette.Milk))
        .WithSockets(CreateGripSocket(height: .5f)));
}
