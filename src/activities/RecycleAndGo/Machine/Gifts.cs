using Toybox.Toys.Household;
using static Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using static Mobbi.RecycleAndGo.MNSceneController.SlotType;
using GiftType = Mobbi.RecycleAndGo.MNRecicledGift.GiftType;
using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>One kind of gift: what it takes, and how it is carried.</summary>
/// <param name="Lift">How far above the hands its foot is, in the units of toys.</param>
sealed record Gift(GiftType Type, IDesign Toy, SlotType[] Slots, float Scale = 1, float Yaw = 0, float Lift = 0)
{
    /// <summary>Every mixture of three slots gives one; two kinds come in two colours.</summary>
    public static IReadOnlyList<Gift> All => field ??=
    [
        new(Flower, Toybox.Toys.Toy.Sunflower(), [Green, Empty, Empty]),
        new(GiftType.Balloon, Toybox.Toys.Toy.Balloon(Bins.Yellow), [Yellow, Empty, Empty]),
        new(Flag, Toybox.Toys.Toy.Flag(), [Blue, Empty, Empty]),
        new(Carrots, Toybox.Toys.Toy.CarrotPlant(), [Green, Green, Empty]),
        new(BeeHive, Toybox.Toys.Toy.Hive(), [Yellow, Yellow, Empty]),
        new(Teapot, Toybox.Toys.Toy.Teapot(Bins.Blue), [Blue, Blue, Empty]),
        new(PineApple, Toybox.Toys.Toy.Pineapple(), [Green, Yellow, Empty]),
        new(GiftType.Camera, Toybox.Toys.Toy.PhotoCamera(), [Green, Blue, Empty]),
        new(Suitcase, Toybox.Toys.Toy.Suitcase(), [Yellow, Blue, Empty]),
        new(PineTree, Toybox.Toys.Toy.Fir(), [Green, Green, Green]),
        new(Trophy, Toybox.Toys.Toy.Trophy(), [Yellow, Yellow, Yellow]),
        new(BluePresent, Toybox.Toys.Toy.Present(Bins.Blue, Bins.Yellow), [Blue, Blue, Blue]),
        new(Pizza, Toybox.Toys.Toy.Pizza(), [Green, Green, Yellow]),
        new(GreenPresent, Toybox.Toys.Toy.Present(Bins.Green, Palette.Milk), [Green, Green, Blue]),
        new(Teddy, Toybox.Toys.Toy.TeddyBear(), [Yellow, Yellow, Green]),
        new(Radio, Toybox.Toys.Toy.Radio(), [Yellow, Yellow, Blue]),
        new(Flower, Toybox.Toys.Toy.Tulip(Palette.Sky), [Blue, Blue, Green]),
        new(GiftType.Balloon, Toybox.Toys.Toy.Balloon(Bins.Blue), [Blue, Blue, Yellow]),
        new(SparklyStar, StarBrick.Design, [Green, Yellow, Blue]),
    ];
}
