using static Mobbi.CreativeBuilding.Packs.CakeModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack of cakes, set in a bakery.</summary>
static class CakePages
{
    public static Book Book =>
        new("icing", Ambience: "ambience_kitchen_atmos", CupcakePage, DoughnutPage, LayerCakePage, GingerbreadPage, BirthdayCakePage)
    {
        Backdrop = new RoomBackdrop(Pattern.Checks(new(0xFFF4DC), new(0xD8A880)), Pattern.Stripes(new(0xB8E8D8), new(0xD0F2E4)))
        {
            Width = Book.Width,
            LowerPattern = Pattern.Tiles(new(0x88CCBC)),
            Windows = Book.GetWindowsBetweenPages(new(0, Width: 3.6f, Height: 4.4f, SillHeight: 4.2f) { IsArched = true }),
            View = Skyline.Town(),
        },
        Lighting = LightingPresets.RoomByDay,
        BasePlateColour = PackColours.Toffee,
        DrawFront = WaterFronts.AddDrips,
        CreatePerch = static () => Toy.Stool(Palette.Blossom, Palette.Milk),
    };

    static Page CupcakePage => new(Cupcake, Characters.Baker, Animal: "mouse", static () =>
    [
        new(Toy.Cooker(), X: -9.6f, Z: 6.4f, Sound: "timer_ding"),
        new(Toy.KitchenCupboard(), X: 9.6f, Z: 6.4f, Sound: "door_open"),
        new(Toy.MixingBowl(), X: 8.4f, Z: .6f, Sound: "pot", Scale: 1.4f),
    ]);

    static Page DoughnutPage => new(Doughnut, Characters.Cook, Animal: "hamster", static () =>
    [
        new(Toy.Fridge(), X: 10, Z: 6.4f, Sound: "fridge_open"),
        new(Toy.Mixer(), X: -9, Z: 3, Sound: "mixer", Scale: 1.6f),
        new(Toy.Cupcake(), X: 8.4f, Z: .6f, Sound: "munch", Scale: 1.8f),
    ]);

    static Page LayerCakePage => new(LayerCake, Characters.Waiter, Animal: "cat", static () =>
    [
        new(Toy.KitchenCupboard(), X: -10, Z: 6.4f, Sound: "door_open"),
        new(Toy.Teapot(), X: 9, Z: 3, Sound: "ding", Scale: 1.7f),
        new(Toy.Cake(), X: -8.4f, Z: .6f, Sound: "yum", Scale: 1.1f),
    ]);

    static Page GingerbreadPage => new(Gingerbread, Characters.Grandfather, Animal: "fox", static () =>
    [
        new(Toy.Cooker(Palette.Poppy), X: 9.6f, Z: 6.4f, Sound: "timer_ding"),
        new(Toy.Jar(), X: -9, Z: 3, Sound: "lid_open", Scale: 1.8f),
        new(Toy.RollingPin(), X: 8.4f, Z: .6f, Sound: "wood_knock", Scale: 1.4f),
    ]);

    static Page BirthdayCakePage => new(BirthdayCake, Characters.PartyChild, Animal: "puppy", static () =>
    [
        new(Toy.Balloons(), X: -9.5f, Z: 5, Sound: "boing", Scale: 1.3f),
        new(Toy.Present(), X: 9, Z: 3, Sound: "paper_rustle", Scale: 1.8f),
        new(Toy.PartyHat(), X: -8.4f, Z: .6f, Sound: "trumpet", Scale: 1.3f),
    ]);
}
