using System.Runtime.CompilerServices;

namespace Toybox.Toys.People;

/// <summary>
/// Everybody who can be asked to come, by name or by trade. No trade belongs to one kind of person: <c>Folk.Amara.As(Folk.Firefighter)</c>
/// dresses anybody.
/// </summary>
public static partial class Characters
{
    public static IReadOnlyList<Appearance> All => field ??= [.. Children, .. GrownUps, .. Trades, .. Stories, .. Occasions, .. Rollers];

    /// <summary>Somebody small, in everyday clothes.</summary>
    public static Appearance RandomChild() => Chance.Pick(Children);

    /// <summary>Somebody big, in everyday clothes.</summary>
    public static Appearance RandomGrownUp() => Chance.Pick(GrownUps);

    /// <summary>Whoever comes by and needs no seat, rope or slide.</summary>
    public static Appearance RandomPerson() =>
        Chance.Range(0, 12) switch { 0 => Chance.Pick(Rollers), < 7 => RandomGrownUp(), _ => RandomChild() };

    /// <summary>Any grown-up in the clothes of a trade: another one each time.</summary>
    public static Appearance RandomDressedAs(Appearance trade) => RandomGrownUp().DressedAs(trade);

    static Appearance WithName(Appearance appearance, [CallerMemberName] string name = "") => appearance with { Name = name };
}
