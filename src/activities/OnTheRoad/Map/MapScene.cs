using Toybox.Toys.Stickers;

namespace Mobbi.OnTheRoad;

/// <summary>Sub-scene with a paper map on a picnic blanket, which the player decorates with stickers.</summary>
sealed class MapScene : SubScene
{
    /// <summary>Width of the map, in canvas units.</summary>
    const float SheetWidth = 1640;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Morning with { Vignette = .2f };
        SetSoundscape("atlas");
        LookFrom(TableBackdrop.CameraPosition, default);
        Add(new TableBackdrop(Pattern.Gingham(new(0xEFA79A), new(0xFBEADC)) with { Size = 1.5f }));
        AddPicnic();

        var game = AddCanvas("Map", StickerPrefabs.Canvas)
            .AddStickerGame<MapStickerGame>(Palette.Lagoon, new(SheetWidth, SheetWidth * MapPicture.Height / MapPicture.Width));
        game.backgroundImage.Rect.AnchoredPosition = new(0, -138);
        var tray = CreateTrayButtons(game);
        foreach (var map in (Texture[])[Maps.Forest, Maps.Desert, Maps.Beach]) game.AddSheet(map, tray);
        AddController<MapmakingSceneController>().stickerGame = game;
    }

    static List<StickerUIElement> CreateTrayButtons(MapStickerGame game)
    {
        return
        [
            CreateButton(RoadPieces.Straight, "Road", SFX.or_road_sticker, size: 330),
            CreateButton(RoadPieces.Bend, "Bend", SFX.or_road_sticker, size: 330),
            CreateToyButton(Toy.Car(Palette.Poppy), SFX.or_car_horn_01, yaw: 235),
            CreateToyButton(Toy.CamperVan(), SFX.or_car_horn_02, size: 420, yaw: 235),
            CreateToyButton(Toy.Campfire(), SFX.or_campfire_fire_blaze, size: 330),
            CreateToyButton(Toy.Tent(), SFX.default_door_open, size: 420),
            CreateToyButton(Toy.Submarine(), SFX.or_submarine_radar_ping, size: 420, yaw: 250),
            CreateToyButton(Toy.Animal("clownfish"), SFX.or_clownfish, size: 330, yaw: 250),
            CreateToyButton(Toy.Animal("whale"), VO.or_whale_adult, size: 460),
            CreateToyButton(Toy.Animal("bear"), VO.or_bear_growl_01),
            CreateToyButton(Toy.Animal("deer"), VO.or_deer_mother_whine_01),
            CreateToyButton(Toy.Animal("fox"), VO.or_fox_01, size: 350),
            CreateToyButton(Toy.Animal("robin"), VO.or_songbird_correct, size: 300),
            CreateToyButton(Toy.Animal("squirrel"), VO.or_squirrel_correct, size: 320),
            CreateToyButton(Toy.Guitar(), SFX.or_mobbi_simple_uke_strum, size: 360),
            CreateToyButton(Toy.Sun(), SFX.default_star_ping, size: 340),
        ];

        StickerUIElement CreateToyButton(Toy toy, string sound, float size = 380, float? yaw = null) =>
            CreateButton(StickerPrefabs.RenderPicture(toy, yaw), toy.Name, sound, size);

        StickerUIElement CreateButton(Texture texture, string name, string sound, float size)
        {
            var button = game.CreateTrayButton<MapSticker>(texture, size: size, name: name);
            button.stickerTemplate.clips = [Sound.GetClip(sound)];
            return button;
        }
    }

    void AddPicnic()
    {
        AddToy(Toy.Apple(), -10.9f, 2.9f, sound: "sfx_wood_knock", scale: 1.9f);
        AddToy(Toy.Mug(Palette.Sky), -10.7f, -4.4f, sound: "sfx_cup_knock", scale: 2);
        AddToy(Toy.Sandwich(), 10.8f, -4.4f, sound: "sfx_pop", scale: 2);
        AddToy(Toy.PicnicBasket(), 10.9f, 2.8f, sound: "sfx_wood_knock", scale: 1.2f);
    }

    void AddToy(Toy toy, float x, float z, string sound, float scale) =>
        Add(toy, new(x, 0, z), yaw: 20 * MathF.Sin(x), scale).AddTapResponse(sound);
}
