using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// One day in four places: morning on the farm, noon on the green, evening at the pond and night at the tents. One sky goes along. Suns and
/// clouds answer to touches, and now and then somebody flies by.
/// </summary>
static class Day
{
    public const string Name = "Examples/Day";

    public static void Register() => PlaySet.Register(Name, () => new DayScene(),
        ("Morning", () => new MorningScene()), ("Noon", () => new NoonScene()), ("Evening", () => new EveningScene()),
        ("Night", () => new NightScene()));
}
