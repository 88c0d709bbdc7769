using Toybox.Toys.Sounds;

namespace Mobbi.FestiveFun;

/// <summary>
/// Sub-scene of a table with a checked cloth, seen from above, where the player decorates gingerbread, a cake and a card with stickers.
/// </summary>
sealed class CookiesScene : SubScene
{
    /// <summary>
    /// Width of the sheet to be decorated with stickers, in canvas units. Fits between the two arrow buttons on the narrowest screen.
    /// </summary>
    const float SheetWidth = 1640;

    protected override SoundBook SoundBook => FestiveSounds.Book;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByLamp with
        {
            SunLight = new(1, .84f, .64f), SkyLight = new(.44f, .4f, .42f), Vignette = .35f,
        };
        ViewSettings.musicLoop = FindSound(SFX.fe_cookiesandcards_loop);
        SetSoundscape(tune: null, ambience: "kitchen");
        LookFrom(TableBackdrop.CameraPosition, default);
        Add(new TableBackdrop(Pattern.Gingham(new(0xDFA08E), new(0xF6E6D2)) with { Size = 1.2f }));
        AddTools();

        Vector2 sheetSize = new(SheetWidth, SheetWidth * StickerBackgrounds.Height / StickerBackgrounds.Width);
        var game = AddCanvas("Stickers", StickerPrefabs.Canvas).AddStickerGame<StickerGame>(new(0x3F7A5A), sheetSize);
        game.backgroundImage.Rect.AnchoredPosition = new(0, -138);
        StickerTray tray = new(game);
        tray.AddGingerbread();
        tray.AddCake();
        tray.AddCard();
        AddController<SceneController_CKCD>().stickerGame = game;
    }

    void AddTools()
    {
        AddTool(Toy.RollingPin(Palette.Poppy), x: -10.4f, z: -3.8f, angle: 84, sound: "sfx_wood_knock");
        AddTool(Toy.Whisk(Palette.Poppy), x: 10.4f, z: -4, angle: -14, sound: "sfx_metal_knock");
    }

    // Adds a kitchen tool that lies flat on the table.
    void AddTool(Toy toy, float x, float z, float angle, string sound)
    {
        const float Scale = 2.7f;
        var tool = Add(toy, new(x, .2f * Scale, z), scale: Scale);
        tool.Transform.LocalEulerAngles = new(90, angle, 0);
        tool.AddTapResponse(sound);
    }
}
