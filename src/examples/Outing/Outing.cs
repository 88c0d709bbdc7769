using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// An activity of three places side by side: ducks on a pond, a morning at the beach, and a fire under the stars. Swipe or tap an arrow to
/// go from one to the next; behind the last one comes the first.
/// </summary>
static class Outing
{
    public const string Name = "Examples/Outing";

    /// <summary>The same way round, but past the house of surprises, where doors open and stars are hidden.</summary>
    public const string Visit = "Examples/Visit";

    public static void Register()
    {
        PlaySet.Register(Name, () => new OutingScene(),
            ("Pond", () => new PondScene()), ("Beach", () => new BeachScene()), ("Camp", () => new CampScene()));
        PlaySet.Register(Visit, () => new OutingScene(hasBeach: false),
            ("Pond", () => new PondScene()), ("House", () => new SurpriseHouse(hasLand: false)), ("Camp", () => new CampScene()));
    }
}
