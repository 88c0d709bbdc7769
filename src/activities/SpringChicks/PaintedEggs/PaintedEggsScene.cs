using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>
/// Sub-scene with a craft table, on which five eggs in egg cups stand between pots of paint. The eggs and the sticker game are on a canvas.
/// </summary>
sealed class PaintedEggsScene : SpringSubScene
{
    // Width of the large egg that the player decorates, in canvas units.
    const float EggWidth = 930;
    /// <summary>Height of the large egg that the player decorates, in canvas units.</summary>
    const float EggHeight = 1060;

    static readonly (Colour Shell, Colour Trim)[] colours =
    [
        (new(0xFF8FA6), Palette.Milk),
        (Palette.Honey, Palette.Carrot),
        (new(0x7CCBEF), Palette.Milk),
        (new(0x9AD672), Palette.Honey),
        (new(0xB79AEB), Palette.Honey),
        (new(0xFFFAF0), new(0x7CCBEF)),
    ];

    /// <summary>Canvas position and scale of each small egg on the table, from back to front.</summary>
    static readonly (Vector2 Position, float Scale)[] places =
    [
        (new(-340, 150), .4f),
        (new(340, 150), .4f),
        (new(-640, -330), .46f),
        (new(0, -300), .5f),
        (new(640, -330), .46f),
    ];

    public override float ToyScale => 1;

    /// <summary>Textures of the small eggs.</summary>
    /// <param name="Tops">Upper halves in all colours.</param>
    /// <param name="Bottoms">Lower halves in all colours.</param>
    sealed record EggTextures(Texture[] Tops, Texture[] Bottoms, Texture Cup);

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.RoomByDay;
        SetSoundscape("paintbox", ambience: "class");
        LookFrom(new(0, 10.5f, -21), new(0, 4, 2));
        Add(new RoomBackdrop(Pattern.Gingham(new(0xC4B0E8)) with { Size = 1.5f }, Pattern.Stars(new(0xF3ECFA), new(0xE3D5F5)))
        {
            WallZ = 11,
            HasSkirting = false,
            Windows = [new(-8) { Curtains = new(0xFFC9D6) }],
        });
        AddTools();

        var canvas = AddCanvas("Eggs", StickerPrefabs.Canvas, distance: 12);
        var game = AddController<SceneController_EGGS>();
        Texture[] tops = [.. colours.Select(static colour => PaintingToys.CreateShell(colour.Shell, colour.Trim, isTop: true))];
        Texture[] bottoms = [.. colours.Select(static colour => PaintingToys.CreateShell(colour.Shell, colour.Trim, isTop: false))];
        // The cup is rendered exactly from the side, because a view from above would show that it is empty.
        var cup = new Portrait(PaintingToys.Cup) { Width = 400, Yaw = 0, Pitch = 0 }.CreateTexture();
        EggTextures textures = new(tops, bottoms, cup);
        game.eggs = [.. places.Select((place, i) => AddEgg(canvas.Rect, $"Egg {i + 1}", place, textures))];
        game.stickerGame = AddStickerGame(canvas);
    }

    void AddTools()
    {
        AddPaintPot(Palette.Poppy, -7.6f, 7.2f);
        AddPaintPot(Palette.Honey, -4.4f, 8.2f);
        AddPaintPot(Palette.Lagoon, 7.4f, 7.4f);
        AddPaintPot(Palette.Plum, 4.2f, 8.4f);
        AddPaintbrush(Palette.Poppy, -9.5f, yaw: 55);
        AddPaintbrush(Palette.Honey, 9.8f, yaw: 125);

        void AddPaintPot(Colour colour, float x, float z) =>
            Add(Toy.PaintPot(colour), new(x, 0, z), scale: 2.1f).AddTapResponse(sound: "sfx_bucket_ontap");

        void AddPaintbrush(Colour colour, float x, float yaw)
        {
            var brush = Add(Toy.Paintbrush(colour), new(x, .3f, 2), scale: 2.1f);
            brush.Transform.LocalEulerAngles = new(90, yaw, 0);
            brush.AddTapResponse(sound: "sfx_paper_rustle");
        }
    }

    static EggController_EGGS AddEgg(UiRect parent, string name, (Vector2 Position, float Scale) place, EggTextures textures)
    {
        var stand = parent.AddChild($"{name} in its cup", new(EggWidth, EggHeight), place.Position);
        stand.Transform.LocalScale = new(place.Scale);
        var shade = stand.AddImage("Shade", ParticleArt.Glow, new(820, 170), new(30, -EggHeight * .79f));
        shade.ReceivesTouches = false;
        shade.PreservesAspect = false;
        shade.Colour = Palette.Night.Mix(Palette.Plum, .5f);
        shade.Alpha = .5f;
        var egg = stand.AddChild(name, new(EggWidth, EggHeight));
        egg.Add<UiImage>().Colour = RgbaColour.Clear;
        var (bottom, top) = AddHalves(egg, textures.Bottoms[0], textures.Tops[0]);
        // The cup is behind the stickers, which can be anywhere on the egg.
        egg.AddImage("Cup", textures.Cup, new(780), new(0, -EggHeight * .56f)).ReceivesTouches = false;
        var stickers = egg.AddChild("Stickers", new(EggWidth, EggHeight));
        return egg.Add<EggController_EGGS>(controller =>
        {
            controller.eggTopImage = top;
            controller.eggBottomImage = bottom;
            controller.eggTopSprites = textures.Tops;
            controller.eggBottomSprites = textures.Bottoms;
            controller.stickerContainer = stickers;
        });
    }

    static (UiImage Bottom, UiImage Top) AddHalves(UiRect parent, Texture bottom, Texture top)
    {
        return (AddHalf("Lower half", bottom), AddHalf("Upper half", top));

        UiImage AddHalf(string name, Texture texture)
        {
            var half = parent.AddImage(name, texture, new(EggWidth, EggHeight));
            half.ReceivesTouches = false;
            return half;
        }
    }

    static EggStickerGame AddStickerGame(UiRoot canvas)
    {
        var game = canvas.AddStickerGame<EggStickerGame>(new(0x8C6BC8), hasOneSheet: true);
        var root = game.Require<UiRect>();
        game.backgroundImage.Rect.FillParent(new(-120));
        AddLargeEgg(game, root);
        game.backButton =
            root.AddRoundButton("Back to all eggs", UiTextures.ReturnArrow, Palette.Leaf, size: 190, new(150, 150), new(0, 0));
        game.toggleArrow =
            game.uiPanel.AddRoundButton("Push the tray away", UiTextures.Arrow, new(0x8C6BC8), size: 130, new(-94, -92), new(1, 0));
        game.toggleArrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, 90);
        AddStickers(game);
        return game;
    }

    static void AddLargeEgg(EggStickerGame game, UiRect root)
    {
        game.table = root.AddChild("Table", StickerPrefabs.Canvas);
        game.table.Transform.SiblingIndex = 1;
        (game.bottomEggImage, game.topEggImage) = AddHalves(game.table, UiTextures.Disc, UiTextures.Disc);
        AddTouchArea("Lower half of the egg", side: -1).Clicked += game.HandleBottomEggTapped;
        AddTouchArea("Upper half of the egg", side: 1).Clicked += game.HandleTopEggTapped;
        game.stickerContainer.Transform.SetParent(game.table.Transform, keepWorld: false);

        UiButton AddTouchArea(string name, int side)
        {
            var area = game.table.AddChild(name, new(EggWidth * .86f, EggHeight * .46f), new(0, side * EggHeight * .23f));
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
