using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// An activity of five places that could never stand side by side, each a world of its own. Swipe or tap an arrow to turn the page; behind
/// the last one comes the first.
/// </summary>
public sealed class Book : ActivityScene
{
    public new const string Name = "Examples/Book";

    public static void Register() => PlaySet.Register(Name, () => new Book(),
        ("Bedroom", () => new BedroomScene()),
        ("Cave", () => new CaveScene()),
        ("Road", () => new RoadScene()),
        ("Pairs", () => new PairsScene()),
        ("Meadow", () => new MeadowScene()));

    protected override void Build() { }
}
