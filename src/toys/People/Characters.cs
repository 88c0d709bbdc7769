using System.Runtime.CompilerServices;

namespace Toybox.Toys.People;

/// <summary>
/// Appearances of all people, by name or trade. Anyone can wear the clothes of any trade:
/// <c>Characters.Amara.DressedAs(Characters.Firefighter)</c>.
/// </summary>
public static partial class Characters
{
    static readonly Colour white = new(0xF4EFE6);

    public static IReadOnlyList<Appearance> All =>
        field ??= [.. Children, .. GrownUps, .. Professions, .. StoryCharacters, .. OccasionCharacters, .. WheelchairUsers];

    /// <summary>Returns the appearance of a random kid in everyday clothes.</summary>
    public static Appearance RandomChild() => GameRandom.Pick(Children);

    /// <summary>Returns the appearance of a random grown-up in everyday clothes.</summary>
    public static Appearance RandomGrownUp() => GameRandom.Pick(GrownUps);

    /// <summary>
    /// Returns the appearance of a random kid or grown-up in everyday clothes, sometimes in a wheelchair. Not suitable for people who have
    /// to sit on a seat, climb or slide.
    /// </summary>
    public static Appearance RandomPerson() =>
        GameRandom.Range(0, 12) switch { 0 => GameRandom.Pick(WheelchairUsers), < 7 => RandomGrownUp(), _ => RandomChild() };

    /// <summary>Returns the appearance of a random grown-up in the work clothes of a trade.</summary>
    /// <param name="trade">Appearance that provides the work clothes, such as <see cref="Firefighter"/>.</param>
    public static Appearance RandomDressedAs(Appearance trade) => RandomGrownUp().DressedAs(trade);

    static Appearance WithName(Appearance appearance, [CallerMemberName] string name = "") => appearance with { Name = name };
}
