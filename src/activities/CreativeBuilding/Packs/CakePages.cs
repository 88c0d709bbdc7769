using static Mobbi.CreativeBuilding.Packs.CakeModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with cakes, in a bakery.</summary>
static class CakePages
{
    public static Book Book => new("icing", "ambience_kitchen_atmos", new(Cupcake, Characters.Baker, "mouse", static () =>
        [
            new(Toy.Cooker(), -9.6f, 6.4f, "timer_ding"), new(Toy.KitchenCupboard(), 9.6f, 6.4f, "door_open"),
            new(Toy.MixingBowl(), 8.4f, .6f, "pot", Size: 1.4f),
        ]), new(Doughnut, Characters.Cook, "hamster", static () =>
        [
            new(Toy.Fridge(), 10, 6.4f, "fridge_open"), new(Toy.Mixer(), -9, 3, "mixer", Size: 1.6f),
            new(Toy.Cupcake(), 8.4f, .6f, "munch", Size: 1.8f),
        ]), new(LayerCake, Characters.Waiter, "cat", static () =>
        [
            new(Toy.KitchenCupboard(), -10, 6.4f, "door_open"), new(Toy.Teapot(), 9, 3, "ding", Size: 1.7f),
            new(Toy.Cake(), -8.4f, .6f, "yum", Size: 1.1f),
        ]), new(Gingerbread, Characters.Grandfather, "fox", static () =>
        [
            new(Toy.Cooker(Palette.Poppy), 9.6f, 6.4f, "timer_ding"), new(Toy.Jar(), -9, 3, "lid_open", Size: 1.8f),
            new(Toy.RollingPin(), 8.4f, .6f, "wood_knock", Size: 1.4f),
        ]), new(BirthdayCake, Characters.PartyChild, "puppy", static () =>
        [
            new(Toy.Balloons(), -9.5f, 5, "boing", Size: 1.3f), new(Toy.Present(), 9, 3, "paper_rustle", Size: 1.8f),
            new(Toy.PartyHat(), -8.4f, .6f, "trumpet", Size: 1.3f),
        ]))
    {
        Backdrop = new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xD8A880)), Pattern.Stripes(new(0xB8E8D8), new(0xD0F2E4)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Tiles(new(0x88CCBC)),
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 3.6f, Height: 4.4f, SillHeight: 4.2f) { IsArched = true }),
            View = Skyline.Town(),
        },
        Lighting = LightingPresets.RoomByDay,
        BoardColour = Paints.Toffee,
        DrawFront = BasePlates.AddDrips,
        CreatePerch = static () => Toy.Stool(Palette.Blossom, Palette.Milk),
    };
}
