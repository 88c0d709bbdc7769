namespace Mobbi.FestiveFun;

/// <summary>Creates the stickers for the sticker game from toys, faces, numbers and SVG drawings.</summary>
sealed class StickerTray(StickerGame game)
{
    /// <summary>Colours of the number stickers, used in turn.</summary>
    static readonly Colour[] numberColours = [Palette.Leaf, Palette.Poppy, Palette.Honey];

    /// <summary>Adds a sheet to the game, with a background and its stickers.</summary>
    public void AddSheet(Texture background, List<StickerUIElement> stickers) => game.AddSheet(background, stickers);

    /// <param name="yaw">Rotation of the toy in the picture, in degrees. Null for the default angle.</param>
    public StickerUIElement CreateFromToy(Toy toy, string sound, float size, float? yaw = null) =>
        game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw), sound, size, name: toy.Name);

    /// <summary>Creates a sticker of a figure's face.</summary>
    public StickerUIElement CreateFace(Appearance appearance, string sound)
    {
        var picture = StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head);
        return game.CreateTrayButton<Sticker>(picture, sound, size: 340, name: $"Face of {appearance.Name}");
    }

    public StickerUIElement CreateNumber(int number) =>
        game.CreateNumberButton(number, SceneController_CKCD.GetNumberWord(number), numberColours[number % numberColours.Length]);

    /// <summary>Creates a sticker from SVG elements drawn in a square of 100 by 100 units.</summary>
    public StickerUIElement CreateFromSvg(string name, string sound, string svg, float size)
    {
        var picture =
            Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{svg}</svg>", width: 320, height: 320);
        return game.CreateTrayButton<Sticker>(picture, sound, size, name: name);
    }
}
