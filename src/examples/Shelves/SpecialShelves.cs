namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of opened or switched-on models, of letters and digits, and of models that glow in the dark.</summary>
static class SpecialShelves
{
    public static void Register()
    {
        ShelfPage.RegisterActive("At work", columns: 8, () =>
        [
            Toy.Wardrobe(), Toy.ChestOfDrawers(), Toy.BedsideTable(), Toy.ToyChest(),
            Toy.Cooker(), Toy.Fridge(), Toy.Sink(), Toy.KitchenCupboard(),
            Toy.WallCupboard(), Toy.Microwave(), Toy.Toaster(), Toy.Mixer(),
            Toy.Kettle(), Toy.KitchenScales(), Toy.Pot(), Toy.Bath(),
            Toy.Shower(), Toy.WashBasin(), Toy.Toilet(), Toy.WashingMachine(),
            Toy.BathroomCabinet(), Toy.PicnicBasket(), Toy.LunchBox(), Toy.DoorBrick(),
            Toy.ToolBox(), Toy.Drill(), Toy.Hoover(), Toy.Bin(),
            Toy.GardenHose(), Toy.DoctorsBag(), Toy.PetCarrier(), Toy.Piano(),
            Toy.MusicBox(), Toy.Accordion(), Toy.Bell(), Toy.Drum(),
            Toy.JackInTheBox(), Toy.Pram(), Toy.TreasureChest(), Toy.Padlock(),
            Toy.Present(), Toy.PartyBlower(), Toy.PartyPopper(), Toy.Robot(),
            Toy.Trampoline(), Toy.SpinningTop(),
        ]);
        ShelfPage.Register("Letters", columns: 12, static () => [.. "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789".Select(CreateLetter)]);
        ShelfPage.RegisterDark("After dark", columns: 7, static () =>
        [
            Toy.TableLamp(), Toy.FloorLamp(), Toy.CeilingLamp(), Toy.Fireplace(), Toy.Television(), Toy.Torch(), Toy.Campfire(),
            Toy.Lantern(), Toy.PaperLantern(), Toy.FairyLights(), Toy.DiscoBall(), Toy.PumpkinLantern(), Toy.FestiveTree(), Toy.Candle(),
            Toy.Cake(), Toy.LampBrick(), Toy.XRay(), Toy.RoadBarrier(), Toy.Robot(), Toy.Barbecue(), Toy.Cooker(),
        ]);
    }

    // Creates a letter sign. Skips the first distinct colour, which is hard to see.
    static Toy CreateLetter(char letter, int i)
    {
        const int ColourCount = 7;
        return Toy.Sign(letter, Palette.Distinct[1 + i % ColourCount]);
    }
}
