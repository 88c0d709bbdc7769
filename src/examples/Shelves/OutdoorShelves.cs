namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of garden, beach and woodland items.</summary>
static class OutdoorShelves
{
    public static void Register()
    {
        ShelfPage.Register("Garden", columns: 7, () =>
        [
            Toy.ClimbingFrame(), Toy.Trampoline(), Toy.PaddlingPool(), Toy.Hammock(), Toy.DeckChair(), Toy.PicnicTable(), Toy.Barbecue(),
            Toy.Daisy(), Toy.Rose(), Toy.Daffodil(), Toy.Lavender(), Toy.Bluebell(), Toy.Seedling(), Toy.SeedPacket(),
            Toy.FlowerPot(), Toy.BirdHouse(), Toy.BirdTable(), Toy.Nest(), Toy.Gnome(), Toy.Pinwheel(), Toy.Seedling(stage: 1),
            Toy.Seedling(stage: 3),
        ]);
        ShelfPage.Register("Beach and woods", columns: 7, () =>
        [
            Toy.RubberRing(), Toy.AirBed(), Toy.Surfboard(), Toy.DivingMask(), Toy.Flippers(), Toy.Anchor(), Toy.SeaShell(),
            Toy.FishingRod(), Toy.Campfire(), Toy.Lantern(), Toy.Rucksack(), Toy.SleepingBag(), Toy.Binoculars(), Toy.ButterflyNet(),
            Toy.Suitcase(), Toy.SeaShell(ShellKind.Pointed),
        ]);
    }
}
