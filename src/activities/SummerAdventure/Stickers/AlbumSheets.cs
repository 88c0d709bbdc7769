using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Pages of the animal sticker album: four landscapes, each with stickers of the animals that live there.</summary>
static class AlbumSheets
{
    /// <summary>Adds the landscapes and their stickers to the sticker game. The first sticker for each landscape is a photo.</summary>
    public static void AddLandscapes(AnimalStickerGame game)
    {
        game.AddSheet(JungleSheet.Picture,
        [
            game.AddPhotoSticker("monkey", "sloth", new(0x6DB46C)),
            AddAnimalSticker("jaguar", size: 430),
            AddAnimalSticker("monkey"),
            AddAnimalSticker("sloth"),
            AddAnimalSticker("toucan", size: 360),
            AddAnimalSticker("snake", size: 340),
            AddAnimalSticker("parrot", size: 330),
            AddAnimalSticker("chameleon", size: 350),
        ]);
        game.AddSheet(RiverSheet.Picture,
        [
            game.AddPhotoSticker("hippo", "frog", new(0x5FB4B0)),
            AddAnimalSticker("crocodile", size: 480),
            AddAnimalSticker("frog", size: 300),
            AddAnimalSticker("hippo", size: 430),
            AddAnimalSticker("flamingo"),
            AddAnimalSticker("tortoise", size: 340),
            AddAnimalSticker("duck", size: 320),
            AddAnimalSticker("dragonfly", size: 290),
        ]);
        game.AddSheet(SavannaSheet.Picture,
        [
            game.AddPhotoSticker("lion", "zebra", new(0xF0CF93)),
            AddAnimalSticker("lion", size: 430),
            AddAnimalSticker("elephant", size: 480),
            AddAnimalSticker("giraffe", size: 480),
            AddAnimalSticker("zebra", size: 410),
            AddAnimalSticker("meerkat", size: 320),
            AddAnimalSticker("ostrich"),
            AddAnimalSticker("rhino", size: 430),
        ]);
        game.AddSheet(NightForestSheet.Picture,
        [
            game.AddPhotoSticker("bear", "fox", new(0x5A78B4)),
            AddAnimalSticker("fox"),
            AddAnimalSticker("owl", size: 330),
            AddAnimalSticker("bear", size: 430),
            AddAnimalSticker("hedgehog", size: 310),
            AddAnimalSticker("deer", size: 430),
            AddAnimalSticker("raccoon"),
            AddAnimalSticker("bat", size: 310),
        ]);

        StickerUIElement AddAnimalSticker(string species, float size = 380)
        {
            var picture = StickerPrefabs.RenderPicture(Toy.Animal(species));
            var element = game.CreateTrayButton<Sticker>(picture, size: size, name: species);
            element.stickerTemplate.clips = [AnimalPhotos.GetLaugh(species)];
            return element;
        }
    }
}
