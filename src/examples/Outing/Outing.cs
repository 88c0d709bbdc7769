using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// An activity of three places side by side: ducks on a pond, a morning at the beach, and a fire under the stars. Swipe or tap an arrow to
/// go from one to the next; behind the last one comes the first.
/// </summary>
static class Outing
{
    public const string Name = "Examples/Outing";

    public static void Register() => PlaySet.Register(Name, () => new OutingScene(),
        ("Pond", () => new PondScene()), ("Beach", () => new BeachScene()), ("Camp", () => new CampScene()));
}
