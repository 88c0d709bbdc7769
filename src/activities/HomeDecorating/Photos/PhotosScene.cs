using Toybox.Toys.Sounds;

namespace Mobbi.HomeDecorating;

/// <summary>Photo wall sub-scene, in which the player hangs photos above a sofa.</summary>
sealed class PhotosScene : SubScene
{
    protected override SoundBook SoundBook => DecorSounds.Book;

    protected override void Build()
    {
        // Colour of the plain wall that is visible until the player arrives and the wallpaper appears.
        var wall = new Colour(0xF3CF93);
        LightingZone.Lighting = LightingPresets.RoomByLamp with
        {
            SunLight = new(1, .86f, .68f), SkyLight = new(.46f, .42f, .42f), Vignette = .3f,
            SkyTop = wall, SkyMiddle = wall, SkyBottom = wall, Stars = 0,
        };
        SetSoundscape("pictures", ambience: "house_interior");
        var canvas = AddCanvas("Photos", StickerPrefabs.Canvas);
        var game = canvas.AddStickerGame<StickerGame>(new(0xB5653F), new(Wallpapers.Width, Wallpapers.Height));
        // Keeps the photos above the sofa.
        game.minStickerY = -340;
        PhotoStickers.AddSheetsTo(game);
        AddController<SceneController_PHOT>().stickerGame = game;
        AddSofa(canvas.Rect);
    }

    void AddSofa(UiRect room)
    {
        const float FloorY = -1200;
        room.AddToy(Toy.Sofa(new(0xC95B45), Palette.Honey, seats: 3), scale: 330, new(0, FloorY, -380)).DisableColliders();
        room.AddToy(Toy.Animal("cat"), scale: 135, new(230, FloorY + 690, -200), yaw: 165).AddTapResponse(sound: "vo_cat_purr");
    }
}
