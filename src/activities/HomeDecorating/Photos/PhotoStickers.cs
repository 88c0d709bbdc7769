using Background = Mobbi.HomeDecorating.PhotoBackground;

namespace Mobbi.HomeDecorating;

/// <summary>Stickers for the photo walls: framed photos, and numbers to hang between them.</summary>
static class PhotoStickers
{
    const int NumbersPerWall = 3;

    static readonly InteractiveToy skatingDuck = new("Duck on a skateboard", static sceneObject =>
    {
        Toy.Skateboard().Instantiate(sceneObject.Transform);
        Toy.RubberDuck().Instantiate(sceneObject.Transform, new(0, .38f, 0)).Transform.LocalScale = new(1.6f);
    });

    static readonly Portrait giraffeHead = new(Toy.Animal("giraffe")) { CloseUpJoint = Joint.Head, Yaw = 200 };

    /// <summary>Colours that the number stickers cycle through.</summary>
    static readonly Colour[] numberColours = [Palette.Leaf, Palette.Poppy, Palette.Ocean];

    static Photo[] LeafWallPhotos =>
    [
        new(Toy.Animal("giraffe"), SFX.hd_sticker_giraffe1, Background.Meadow),
        new(Toy.Rocket(), SFX.hd_sticker_rocket, Background.Night),
        new(Toy.CamperVan(), SFX.hd_sticker_campvan, Background.Meadow),
        new(Toy.Cake(), SFX.hd_sticker_cake, Background.Room),
        Photo.OfFace(Characters.Bellun, SFX.hd_sticker_girl),
        new(Toy.Carousel(), SFX.hd_sticker_carousel, Background.Meadow),
        new(Toy.Animal("penguin"), SFX.hd_sticker_penguin, Background.Snow),
        new(Toy.Car(), SFX.hd_sticker_car, Background.Meadow),
        new(skatingDuck, SFX.hd_sticker_duckyonaskate, Background.Room),
    ];

    static Photo[] DotWallPhotos =>
    [
        new(Toy.Balloons(), SFX.hd_sticker_balloons, Background.Meadow),
        new(Toy.Person(Characters.Firefighter), SFX.hd_sticker_firefighter, Background.Meadow),
        new(Toy.SailingBoat(), SFX.hd_sticker_boating, Background.Sea),
        new(Toy.Spaghetti(), SFX.hd_sticker_dinner, Background.Room),
        new(Toy.RacingCar(), SFX.hd_sticker_fancycar, Background.Meadow),
        Photo.OfFace(Characters.Harlo, SFX.hd_sticker_feelinggood),
        new(Toy.Person(Characters.IceSkater), SFX.hd_sticker_iceskating, Background.Snow),
        new(Toy.Digger(), SFX.hd_sticker_construction, Background.Meadow),
        new(Toy.Guitar(), SFX.hd_sticker_song, Background.Room),
    ];

    static Photo[] FlowerWallPhotos =>
    [
        new(Toy.Submarine(), SFX.hd_sticker_submarine, Background.Sea),
        new(Toy.Plane(), SFX.hd_sticker_plane, Background.Sea),
        new(Toy.Campfire(), SFX.hd_sticker_fire, Background.Night),
        new(Toy.Person(Characters.Doctor), SFX.hd_sticker_doc, Background.Room),
        new(Toy.Carrot(), SFX.hd_sticker_carrot, Background.Meadow),
        Photo.OfFace(Characters.Santa, SFX.hd_sticker_santa),
        new(Toy.Parasol(), SFX.hd_sticker_summer, Background.Sea),
        new(giraffeHead, "Giraffe", SFX.hd_sticker_giraffe2, Background.Meadow),
    ];

    /// <summary>Adds the three photo walls to the sticker game, each with its photo and number stickers.</summary>
    public static void AddSheetsTo(StickerGame game)
    {
        (Texture Wallpaper, Photo[] Photos)[] walls =
            [(Wallpapers.Leaves, LeafWallPhotos), (Wallpapers.Dots, DotWallPhotos), (Wallpapers.Flowers, FlowerWallPhotos)];
        int firstFrame = 0;
        int firstNumber = 1;
        foreach (var (wallpaper, photos) in walls)
        {
            var photoButtons = photos.Select((photo, i) => photo.AddTo(game, frameIndex: firstFrame + i));
            var numberButtons = Enumerable.Range(firstNumber, NumbersPerWall).Select(number => AddNumber(game, number));
            game.AddSheet(wallpaper, [.. photoButtons, .. numberButtons]);
            firstFrame += photos.Length;
            firstNumber += NumbersPerWall;
        }
    }

    static StickerUIElement AddNumber(StickerGame game, int number) =>
        game.CreateNumberButton(number, SceneController_PHOT.GetNumberWord(number), numberColours[number % numberColours.Length]);
}
