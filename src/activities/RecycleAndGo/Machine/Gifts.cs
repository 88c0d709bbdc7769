using Toybox.Toys.Household;
using static Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using static Mobbi.RecycleAndGo.MNSceneController.SlotType;
using GiftType = Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>Definition of a gift that the recycling machine makes from bricks.</summary>
/// <param name="Lift">Height of the gift's base above the hands of the kid holding it, in toy units.</param>
/// <param name="Slots">Required contents of the machine's three slots, in any order.</param>
/// <param name="Radius">Radius of a round gift that stands on its edge, in toy units. Otherwise 0.</param>
sealed record RecycledGiftDefinition(GiftType Type, IPrefab Prefab, SlotType[] Slots, float Scale, float Lift = 0, float Radius = 0)
{
    /// <summary>
    /// All gifts that the recycling machine can make, one for each combination of slot contents. The flowers and the balloons come in two
    /// versions each.
    /// </summary>
    public static IReadOnlyList<RecycledGiftDefinition> All => field ??=
    [
        new(Flower, Toy.Sunflower(height: 2.6f), [Green, Empty, Empty], Scale: 1.1f),
        new(GiftType.Balloon, Toy.Balloon(Bins.Yellow), [Yellow, Empty, Empty], Scale: 1.5f),
        new(Flag, Toy.Flag(Palette.Plum, Palette.Honey, Palette.Lagoon), [Blue, Empty, Empty], Scale: 1.62f),
        new(Carrots, Toy.CarrotPlant(), [Green, Green, Empty], Scale: 2.75f, Lift: 1),
        new(BeeHive, Toy.Hive(), [Yellow, Yellow, Empty], Scale: 1.38f, Lift: .3f),
        new(Teapot, Toy.Teapot(Bins.Blue), [Blue, Blue, Empty], Scale: 2.88f),
        new(PineApple, Toy.Pineapple(), [Green, Yellow, Empty], Scale: 2.62f),
        new(GiftType.Camera, Toy.PhotoCamera(), [Green, Blue, Empty], Scale: 2.5f),
        new(Suitcase, Toy.Suitcase(), [Yellow, Blue, Empty], Scale: 2.88f),
        new(PineTree, Toy.Fir(), [Green, Green, Green], Scale: .78f),
        new(Trophy, Toy.Trophy(), [Yellow, Yellow, Yellow], Scale: 1.88f),
        new(BluePresent, Toy.Present(Bins.Blue, Bins.Yellow), [Blue, Blue, Blue], Scale: 2f),
        new(Pizza, Toy.Pizza(), [Green, Green, Yellow], Scale: 2.12f, Radius: 1.9f),
        new(GreenPresent, Toy.Present(Bins.Green, Palette.Milk), [Green, Green, Blue], Scale: 2f),
        new(Teddy, Toy.TeddyBear(), [Yellow, Yellow, Green], Scale: 2f),
        new(Radio, Toy.Radio(), [Yellow, Yellow, Blue], Scale: 1.75f),
        new(Flower, Toy.Tulip(Palette.Sky), [Blue, Blue, Green], Scale: 2.75f),
        new(GiftType.Balloon, Toy.Balloon(Bins.Blue), [Blue, Blue, Yellow], Scale: 1.5f),
        new(SparklyStar, StarBrick.Prefab, [Green, Yellow, Blue], Scale: .9f),
    ];
}
