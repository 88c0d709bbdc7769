namespace Toybox.Toys;

// Factory methods for decorations that hang between two walls. Their origin is in the middle.
public partial record Toy
{
    public static Toy Bunting(float width = 5, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Bunting",
            mesh => Garlands.DrawBunting(mesh, width, OrPartyColours(colours)));

    public static Toy PaperChain(float width = 4, params Colour[] colours) =>
        GetOrBuildStatic((width, string.Join(' ', colours)), "Paper chain",
            mesh => Garlands.DrawPaperChain(mesh, width, OrPartyColours(colours)));

    static Colour[] OrPartyColours(Colour[] colours) => colours.Length > 0 ? colours : ColourSequences.Party;

    /// <summary>Returns a string of fairy lights that glow in the dark.</summary>
    public static Toy FairyLights(float width = 6) => GetOrBuild(width, () =>
    {
        var bulbs = Garlands.CreateSaggingLine(width, relativeSag: .1f, (int)(width * 1.4f) + 1);
        var toy =
            CreateStaticToy("Fairy lights", mesh => mesh.AddFairyLights(bulbs, Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Lime));
        return toy.WithLamps(bulbs.Select(bulb => (bulb - new Vector3(0, .17f, .3f), Radius: .6f)));
    });

    /// <summary>Returns a rotating disco ball. It hangs from its origin.</summary>
    public static Toy DiscoBall(Colour? colour = null) =>
        GetOrBuild(colour, () => DiscoBallModel.Create(colour ?? Palette.Sky));

    /// <summary>Returns a paper lantern. It hangs from its origin.</summary>
    public static Toy PaperLantern(Colour? colour = null) =>
        GetOrBuild(colour, () => CreateStaticToy("Paper lantern", mesh => PaperLanternModel.Draw(mesh, colour ?? Palette.Poppy))
            .WithLamp(new(0, -.95f, -.7f), radius: 1.3f));
}
