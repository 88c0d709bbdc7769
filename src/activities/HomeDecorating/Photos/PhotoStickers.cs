using Ground = Mobbi.HomeDecorating.PhotoGround;

namespace Mobbi.HomeDecorating;

/// <summary>Stickers for the wall on which the player hangs photos: framed photos, and numbers to hang between them.</summary>
static class PhotoStickers
{
    static readonly InteractiveToy skatingDuck = new("Duck on a skateboard", static sceneObject =>
    {
        Toy.Skateboard().Instantiate(sceneObject.Transform);
        Toy.RubberDuck().Instantiate(sceneObject.Transform, new(0, .38f, 0)).Transform.LocalScale = new(1.6f);
    });

    /// <summary>Colours of the numbers, in turn.</summary>
    static readonly Colour[] numberColours = [Palette.Leaf, Palette.Poppy, Palette.Ocean];

    /// <summary>Adds the three photo walls to the sticker game, with photos and numbers as stickers.</summary>
    public static void AddSheetsTo(StickerGame game)
    {
        int photoCount = 0;
        Portrait giraffeHead = new(Toy.Animal("giraffe")) { CloseUpJoint = Joint.Head, Yaw = 200 };
        game.AddSheet(Wallpapers.Leaves,
        [
            AddPhoto(Toy.Animal("giraffe"), SFX.hd_sticker_giraffe1, Ground.Meadow),
            AddPhoto(Toy.Rocket(), SFX.hd_sticker_rocket, Ground.Night),
            AddPhoto(Toy.CamperVan(), SFX.hd_sticker_campvan, Ground.Meadow),
            AddPhoto(Toy.Cake(), SFX.hd_sticker_cake, Ground.Room),
            AddPortrait(Characters.Bellun, SFX.hd_sticker_girl),
            AddPhoto(Toy.Carousel(), SFX.hd_sticker_carousel, Ground.Meadow),
            AddPhoto(Toy.Animal("penguin"), SFX.hd_sticker_penguin, Ground.Snow),
            AddPhoto(Toy.Car(), SFX.hd_sticker_car, Ground.Meadow),
            AddPhoto(skatingDuck, SFX.hd_sticker_duckyonaskate, Ground.Room),
            AddNumber(1),
            AddNumber(2),
            AddNumber(3),
        ]);
        game.AddSheet(Wallpapers.Dots,
        [
            AddPhoto(Toy.Balloons(), SFX.hd_sticker_balloons, Ground.Meadow),
            AddPhoto(Toy.Person(Characters.Firefighter), SFX.hd_sticker_firefighter, Ground.Meadow),
            AddPhoto(Toy.SailingBoat(), SFX.hd_sticker_boating, Ground.Sea),
            AddPhoto(Toy.Spaghetti(), SFX.hd_sticker_dinner, Ground.Room),
            AddPhoto(Toy.RacingCar(), SFX.hd_sticker_fancycar, Ground.Meadow),
            AddPortrait(Characters.Harlo, SFX.hd_sticker_feelinggood),
            AddPhoto(Toy.Person(Characters.IceSkater), SFX.hd_sticker_iceskating, Ground.Snow),
            AddPhoto(Toy.Digger(), SFX.hd_sticker_construction, Ground.Meadow),
            AddPhoto(Toy.Guitar(), SFX.hd_sticker_song, Ground.Room),
            AddNumber(4),
            AddNumber(5),
            AddNumber(6),
        ]);
        game.AddSheet(Wallpapers.Flowers,
        [
            AddPhoto(Toy.Submarine(), SFX.hd_sticker_submarine, Ground.Sea),
            AddPhoto(Toy.Plane(), SFX.hd_sticker_plane, Ground.Sea),
            AddPhoto(Toy.Campfire(), SFX.hd_sticker_fire, Ground.Night),
            AddPhoto(Toy.Person(Characters.Doctor), SFX.hd_sticker_doc, Ground.Room),
            AddPhoto(Toy.Carrot(), SFX.hd_sticker_carrot, Ground.Meadow),
            AddPortrait(Characters.Santa, SFX.hd_sticker_santa),
            AddPhoto(Toy.Parasol(), SFX.hd_sticker_summer, Ground.Sea),
            AddFramed(giraffeHead, "Giraffe", SFX.hd_sticker_giraffe2, Ground.Meadow),
            AddNumber(7),
            AddNumber(8),
            AddNumber(9),
        ]);

        StickerUIElement AddPortrait(Appearance appearance, string sound) =>
            AddFramed(new(Toy.Person(appearance)) { CloseUpJoint = Joint.Head }, appearance.Name, sound, Ground.Room);

        StickerUIElement AddPhoto(IPrefab toy, string sound, Ground ground) => AddFramed(new(toy), toy.Name, sound, ground);

        StickerUIElement AddNumber(int number) =>
            game.CreateNumberButton(number, SceneController_PHOT.GetNumberWord(number), numberColours[number % numberColours.Length]);

        StickerUIElement AddFramed(Portrait portrait, string name, string sound, Ground ground)
        {
            var frame = PhotoFrames.CreateTexture(photoCount, ground);
            photoCount++;
            var button = game.CreateTrayButton<Sticker>(frame, sound, Wallpapers.PhotoSize, name: $"Photo of {name}");
            var picture = portrait with { Width = 256, Margin = .03f };
            return button.WithOverlay(picture.CreateTexture(), scale: .68f);
        }
    }
}
