using Toybox.Toys.Stickers;

namespace Mobbi.SpringToLife;

/// <summary>
/// Painted eggs sub-scene: a craft table with paint pots and five eggs in egg cups. The eggs and the sticker game are on a canvas.
/// </summary>
sealed class PaintedEggsScene : SpringSubScene
{
    static readonly (Colour Shell, Colour Trim)[] colours =
    [
        (new(0xFF8FA6), Palette.Milk),
        (Palette.Honey, Palette.Carrot),
        (new(0x7CCBEF), Palette.Milk),
        (new(0x9AD672), Palette.Honey),
        (new(0xB79AEB), Palette.Honey),
        (new(0xFFFAF0), new(0x7CCBEF)),
    ];

    /// <summary>Canvas positions and scales of the small eggs on the table, from back to front.</summary>
    static readonly (Vector2 Position, float Scale)[] places =
    [
        (new(-340, 150), .4f),
        (new(340, 150), .4f),
        (new(-640, -330), .46f),
        (new(0, -300), .5f),
        (new(640, -330), .46f),
    ];

    public override float ToyScale => 1;

    /// <summary>Textures of the small eggs and their egg cup.</summary>
    /// <param name="Tops">Upper halves, one per colour.</param>
    /// <param name="Bottoms">Lower halves, one per colour.</param>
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
        var textures = CreateTextures();
        game.eggs = [.. places.Select((place, i) => AddEgg(canvas.Rect, $"Egg {i + 1}", place, textures))];
        game.stickerGame = canvas.AddEggStickerGame();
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

    static EggTextures CreateTextures()
    {
        Texture[] tops = [.. colours.Select(static colour => PaintingToys.CreateShell(colour.Shell, colour.Trim, isTop: true))];
        Texture[] bottoms = [.. colours.Select(static colour => PaintingToys.CreateShell(colour.Shell, colour.Trim, isTop: false))];
        // The cup is rendered exactly from the side, because a view from above would show that it is empty.
        var cup = new Portrait(PaintingToys.Cup) { Width = 400, Yaw = 0, Pitch = 0 }.CreateTexture();
        return new(tops, bottoms, cup);
    }

    static EggController_EGGS AddEgg(UiRect parent, string name, (Vector2 Position, float Scale) place, EggTextures textures)
    {
        var stand = parent.AddChild($"{name} stand", EggPicture.Size, place.Position);
        stand.Transform.LocalScale = new(place.Scale);
        AddShadow(stand);
        var egg = stand.AddChild(name, EggPicture.Size);
        egg.Add<UiImage>().Colour = RgbaColour.Clear;
        var (bottom, top) = egg.AddEggHalves(textures.Bottoms[0], textures.Tops[0]);
        // The cup is behind the stickers, which can be anywhere on the egg.
        egg.AddImage("Cup", textures.Cup, new(780), new(0, -EggPicture.Height * .56f)).ReceivesTouches = false;
        var stickers = egg.AddChild("Stickers", EggPicture.Size);
        return egg.Add<EggController_EGGS>(controller =>
        {
            controller.eggTopImage = top;
            controller.eggBottomImage = bottom;
            controller.eggTopSprites = textures.Tops;
            controller.eggBottomSprites = textures.Bottoms;
            controller.stickerContainer = stickers;
        });
    }

    static void AddShadow(UiRect eggStand)
    {
        var shadow = eggStand.AddImage("Shade", ParticleArt.Glow, new(820, 170), new(30, -EggPicture.Height * .79f));
        shadow.ReceivesTouches = false;
        shadow.PreservesAspect = false;
        shadow.Colour = Palette.Night.Mix(Palette.Plum, .5f);
        shadow.Alpha = .5f;
    }
}
