using static Mobbi.CreativeBuilding.Packs.BooModels;

namespace Mobbi.CreativeBuilding.Packs;

/// <summary>Puzzle pack with ghosts and other Halloween figures, in a forest at night.</summary>
static class BooPages
{
    public static Book Book => new("tiptoe", "ambience_night", new(Ghost, Characters.Wizard, "black cat", static () =>
        [
            Prop.CreateInSky(Toy.Moon(), -13, 6.5f, "moon_lullaby", size: 1.2f), new(Toy.BareTree(), 10, 7, "creak", Size: 1.2f),
            new(Toy.PumpkinLantern(), -8.6f, 1, "giggle"),
        ]) { Companion = LittleGhost }, new(Pumpkin, Characters.CatChild, "ghost", static () =>
        [
            new(Toy.BareTree(), -10, 7, "creak", Size: 1.3f), new(Toy.Broom(), 9, 3, "swish", Size: 1.2f),
            new(Toy.PumpkinPlant(), 8.6f, .6f, "pumpkin_boing"),
        ]), new(Bat, Characters.Magician, "spider", static () =>
        [
            Prop.CreateInSky(Toy.Moon(), 12, 5.5f, "moon_lullaby", size: 1.2f), new(Toy.Gate(), -11, 6, "gate_creak"),
            new(Toy.Lantern(), -8.4f, .6f, "ding", Size: 1.4f),
        ]), new(Owl, Characters.Pirate, "mouse", static () =>
        [
            new(Toy.BareTree(), 10, 7, "creak", Size: 1.3f), new(Toy.Mushroom(Palette.Plum), -9, 3, "mushroom_boing", Size: 1.7f),
            new(Toy.PumpkinLantern(), 8.6f, .6f, "giggle"),
        ]), new(HauntedHouse, Characters.DinosaurChild, "ghost", static () =>
        [
            Prop.CreateInSky(Toy.Moon(), -13, 8, "moon_lullaby", size: 1.2f), new(Toy.LampPost(), 9.4f, 4, "ding"),
            new(Toy.PumpkinLantern(), -8.6f, 1, "giggle", Size: 1.2f),
        ]))
    {
        Backdrop = new LandBackdrop(Pattern.Strewn(new(0x605088), Palette.Carrot),
            Skyline.Firs(new(0x383868), new(0x484080))) { Width = Book.Width },
        Lighting = BookLighting.CreateMoonlit(LightingPresets.Night),
        Weather = Weather.Fireflies,
        BoardColour = Palette.Leaf,
        DrawFront = BasePlates.AddCaves,
        HasFallingStars = true,
    };
}
