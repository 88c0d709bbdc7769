namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of musical instruments, treasure and party decorations.</summary>
static class PartyShelves
{
    public static void Register()
    {
        ShelfPage.Register("Instruments", columns: 7, () =>
        [
            Toy.Drum(), Toy.DrumKit(), Toy.Guitar(), Toy.Violin(), Toy.Piano(), Toy.Keyboard(), Toy.Xylophone(),
            Toy.Trumpet(), Toy.Saxophone(), Toy.Tambourine(), Toy.Maracas(), Toy.Triangle(), Toy.Recorder(), Toy.Accordion(),
            Toy.Bell(), Toy.Harp(), Toy.MusicBox(), Toy.Microphone(), Toy.MicrophoneStand(), Toy.Speaker(),
        ]);
        ShelfPage.Register("Treasure", columns: 6, () =>
        [
            Toy.TreasureChest(), Toy.Coin(), Toy.Gem(), Toy.Key(), Toy.Padlock(), Toy.Crown(),
            Toy.TreasureMap(), Toy.Compass(), Toy.Telescope(), Toy.Trophy(), Toy.Medal(), Toy.Rosette(),
            Toy.GoldStar(), Toy.Heart(), Toy.Flag(),
        ]);
        ShelfPage.Register("Party", columns: 7, () =>
        [
            Toy.Balloon(), Toy.LongBalloon(), Toy.HeartBalloon(), Toy.StarBalloon(), Toy.NumberBalloon(), Toy.BalloonDog(), Toy.Balloons(),
            Toy.Present(), Toy.GiftBag(), Toy.Bunting(), Toy.PaperChain(), Toy.FairyLights(), Toy.DiscoBall(), Toy.PaperLantern(),
            Toy.PartyHat(), Toy.PartyBlower(), Toy.PartyPopper(), Toy.Kite(), Toy.PaintedEgg(), Toy.PumpkinLantern(), Toy.FestiveTree(),
            Toy.Bauble(), Toy.Stocking(), Toy.CandyCane(), Toy.SnowGlobe(),
        ]);
    }
}
