using Toybox.Toys.Household;
using static Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using static Mobbi.RecycleAndGo.MNSceneController.SlotType;
using GiftType = Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>Definition of a gift, with the bricks from which the machine makes it.</summary>
/// <param name="Lift">Height of the gift's base above the hands of the child who holds it, in toy units.</param>
/// <param name="Slots">Required contents of the machine's three slots, in any order.</param>
sealed record RecycledGiftDefinition(GiftType Type, IPrefab Toy, SlotType[] Slots, float Scale, float Lift = 0, float Pitch = 0)
{
    /// <summary>
    /// Definitions of all gifts, one for each combination of slot contents. There are two versions each of the flowers and the balloons.
    /// </summary>
    public static IReadOnlyList<RecycledGiftDefinition> All => field ??=
    [
        new(Flower, Toybox.Toys.Toy.Sunflower(height: 2.6f), [Green, Empty, Empty], 1.1f),
        new(GiftType.Balloon, Toybox.Toys.Toy.Balloon(Bins.Yellow), [Yellow, Empty, Empty], 1.5f),
        new(Flag, Toybox.Toys.Toy.Flag(Palette.Plum, Palette.Honey, Palette.Lagoon), [Blue, Empty, Empty], 1.62f),
        new(Carrots, Toybox.Toys.Toy.CarrotPlant(), [Green, Green, Empty], 2.75f, Lift: 1),
        new(BeeHive, Toybox.Toys.Toy.Hive(), [Yellow, Yellow, Empty], 1.38f, Lift: .3f),
        new(Teapot, Toybox.Toys.Toy.Teapot(Bins.Blue), [Blue, Blue, Empty], 2.88f),
        new(PineApple, Toybox.Toys.Toy.Pineapple(), [Green, Yellow, Empty], 2.62f),
        new(GiftType.Camera, Toybox.Toys.Toy.PhotoCamera(), [Green, Blue, Empty], 2.5f),
        new(Suitcase, Toybox.Toys.Toy.Suitcase(), [Yellow, Blue, Empty], 2.88f),
        new(PineTree, Toybox.Toys.Toy.Fir(), [Green, Green, Green], .78f),
        new(Trophy, Toybox.Toys.Toy.Trophy(), [Yellow, Yellow, Yellow], 1.88f),
        new(BluePresent, Toybox.Toys.Toy.Present(Bins.Blue, Bins.Yellow), [Blue, Blue, Blue], 2f),
        new(Pizza, Toybox.Toys.Toy.Pizza(), [Green, Green, Yellow], 2.12f, Lift: 1.6f, Pitch: -60),
        new(GreenPresent, Toybox.Toys.Toy.Present(Bins.Green, Palette.Milk), [Green, Green, Blue], 2f),
        new(Teddy, Toybox.Toys.Toy.TeddyBear(), [Yellow, Yellow, Green], 2f),
        new(Radio, Toybox.Toys.Toy.Radio(), [Yellow, Yellow, Blue], 1.75f),
        new(Flower, Toybox.Toys.Toy.Tulip(Palette.Sky), [Blue, Blue, Green], 2.75f),
        new(GiftType.Balloon, Toybox.Toys.Toy.Balloon(Bins.Blue), [Blue, Blue, Yellow], 1.5f),
        new(SparklyStar, StarBrick.Prefab, [Green, Yellow, Blue], .9f),
    ];
}
