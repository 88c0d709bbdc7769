using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Animal sticker album sub-scene. The album lies open in the grass, among an explorer's equipment.</summary>
sealed class StickersScene : AdventureSubScene
{
    /// <summary>Width of the album page, in canvas units. Fits between the two arrow buttons even on the narrowest screen.</summary>
    const float PageWidth = 1640;

    public override float ToyScale => 1;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Noon with { Vignette = .35f };
        SetSoundscape("wander", ambience: "meadow");
        LookFrom(TableBackdrop.CameraPosition, default);
        // The flowers are so pale that they do not distract from the buttons in front of them.
        Add(new TableBackdrop(Pattern.Grass(new(0x3E8588), new(0x56999A))));
        AddLuggage();

        var game = AddCanvas("Album", StickerPrefabs.Canvas)
            .AddStickerGame<AnimalStickerGame>(new(0xB9774A), new(PageWidth, PageWidth * AlbumPage.Height / AlbumPage.Width));
        game.backgroundImage.Rect.AnchoredPosition = new(0, -138);
        AlbumSheets.AddLandscapes(game);
        AddController<AnimalStickersSceneController>().stickerGame = game;
    }

    // Adds the explorer's equipment around the album. The area behind the arrow buttons stays empty.
    void AddLuggage()
    {
        AddToy(Toy.Binoculars(), -10.2f, -3.6f, sound: "sfx_wood_knock", scale: 1.7f, yaw: 24, pitch: 0);
        AddToy(Toy.ButterflyNet(), 10.1f, -4.6f, sound: "sfx_leaves_rustle", scale: 1.7f, yaw: 12);
        AddToy(Toy.Crayon(Palette.Poppy), -10.6f, 2.1f, sound: "sfx_paper_rustle", scale: 2.2f, yaw: 60);
        AddToy(Toy.Crayon(Palette.Ocean), -11.4f, 3.5f, sound: "sfx_paper_rustle", scale: 2.2f, yaw: 105);
        Scatter(Toy.Stone(), sound: "stone_movement", scale: 1, (-8.6f, -1.6f), (10.4f, 3.1f));
    }

    /// <summary>Adds a piece of the explorer's equipment that plays a sound when tapped.</summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="pitch">Rotation about the x axis, in degrees. By default, the object lies flat on the ground.</param>
    void AddToy(Toy toy, float x, float z, string sound, float scale, float yaw, float pitch = 90)
    {
        var sceneObject = Add(toy, new(x, .2f * scale, z), scale: scale);
        sceneObject.Transform.LocalEulerAngles = new(pitch, yaw, 0);
        sceneObject.AddTapResponse(sound);
    }
}
