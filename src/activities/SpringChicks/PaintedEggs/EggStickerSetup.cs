using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>Adds the egg sticker game to the canvas of the painted eggs sub-scene.</summary>
static class EggStickerSetup
{
    public static EggStickerGame AddEggStickerGame(this UiRoot canvas)
    {
        var game = canvas.AddStickerGame<EggStickerGame>(new(0x8C6BC8), hasOneSheet: true);
        var root = game.Require<UiRect>();
        game.backgroundImage.Rect.FillParent(new(-120));
        AddLargeEgg(game, root);
        game.backButton =
            root.AddRoundButton("Back button", UiTextures.ReturnArrow, Palette.Leaf, size: 190, new(150, 150), new(0, 0));
        game.toggleArrow =
            game.uiPanel.AddRoundButton("Tray close button", UiTextures.Arrow, new(0x8C6BC8), size: 130, new(-94, -92), new(1, 0));
        game.toggleArrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, 90);
        AddStickers(game);
        return game;
    }

    static void AddLargeEgg(EggStickerGame game, UiRect root)
    {
        game.table = root.AddChild("Table", StickerPrefabs.Canvas);
        game.table.Transform.SiblingIndex = 1;
        (game.bottomEggImage, game.topEggImage) = game.table.AddEggHalves(UiTextures.Disc, UiTextures.Disc);
        AddTouchArea("Lower egg half", side: -1).Clicked += game.HandleBottomEggTapped;
        AddTouchArea("Upper egg half", side: 1).Clicked += game.HandleTopEggTapped;
        game.stickerContainer.Transform.SetParent(game.table.Transform, keepWorld: false);

        UiButton AddTouchArea(string name, int side)
        {
            Vector2 size = new(EggPicture.Width * .86f, EggPicture.Height * .46f);
            var area = game.table.AddChild(name, size, new(0, side * EggPicture.Height * .23f));
            area.Add<UiImage>().Colour = RgbaColour.Clear;
            return area.Add<UiButton>(static button =>
            {
                button.FadesWhenDisabled = false;
                button.PressDepth = 0;
            });
        }
    }

    static void AddStickers(EggStickerGame game)
    {
        var background = Texture.FromSvg("""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 288"><defs><radialGradient id="g" cx=".5" cy=".55" r=".75">
            <stop offset="0" stop-color="#fff6e4"/><stop offset="1" stop-color="#e6d8f6"/></radialGradient></defs>
            <rect width="512" height="288" fill="url(#g)"/></svg>
            """, width: 512, height: 288);
        game.AddSheet(background,
        [
            AddSticker(PaintingToys.Eyes, SFX.stl_sticker_crazyeyes, size: 380),
            AddSticker(PaintingToys.Mouth, SFX.stl_sticker01, size: 300),
            AddSticker(PaintingToys.Hat, SFX.stl_sticker02, size: 430),
            AddSticker(PaintingToys.Bow, SFX.stl_sticker_bow_yellow, size: 340),
            AddSticker(PaintingToys.Heart, SFX.stl_sticker_heart, size: 240),
            AddSticker(PaintingToys.Flower, SFX.stl_sticker_shape, size: 270),
            AddSticker(PaintingToys.Stars, SFX.stl_sticker_stars, size: 320),
            AddSticker(PaintingToys.Line, SFX.stl_sticker_line, size: 400),
            AddSticker(PaintingToys.Dots, SFX.stl_sticker_circle_dots, size: 300),
            AddSticker(PaintingToys.Target, SFX.stl_sticker_colouredcircle, size: 270),
        ]);

        StickerUIElement AddSticker(Toy toy, string sound, float size) =>
            game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw: 0), sound, size, name: toy.Name);
    }
}
