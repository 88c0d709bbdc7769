namespace Mobbi.FestiveFun;

/// <summary>Creates the stickers of the sticker game from toys, faces, numbers and SVG drawings.</summary>
sealed class StickerTray(StickerGame game)
{
    static readonly Toy[] numbers = [.. Enumerable.Range(1, 9).Select(CreateNumberToy)];

    /// <summary>Adds a sheet with a background and its stickers to the game.</summary>
    public void AddSheet(Texture background, List<StickerUIElement> stickers) => game.AddSheet(background, stickers);

    /// <param name="yaw">Rotation of the toy in the picture, in degrees. Null for the default angle.</param>
    public StickerUIElement CreateFromToy(Toy toy, string sound, float size, float? yaw = null) =>
        game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw), sound, size, name: toy.Name);

    /// <summary>Creates a sticker with the face of a figure.</summary>
    public StickerUIElement CreateFace(Appearance appearance, string sound)
    {
        var picture = StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head);
        return game.CreateTrayButton<Sticker>(picture, sound, size: 340, name: $"Face of {appearance.Name}");
    }

    /// <summary>Creates a sticker with a number. Number stickers are never mirrored, because they would be unreadable.</summary>
    public StickerUIElement CreateNumber(int number)
    {
        var toy = numbers[number - 1];
        var picture = StickerPrefabs.RenderPicture(toy, yaw: 0);
        string sound = SceneController_CKCD.GetNumberWord(number);
        return game.CreateTrayButton<Sticker>(picture, sound, size: 280, mirrorable: false, name: toy.Name);
    }

    /// <summary>Creates a sticker from SVG elements in a square of 100 by 100 units.</summary>
    public StickerUIElement CreateFromSvg(string sound, string svg, float size)
    {
        var picture =
            Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{svg}</svg>", width: 320, height: 320);
        return game.CreateTrayButton<Sticker>(picture, sound, size, name: GetNameFromSound(sound));
    }

    static Toy CreateNumberToy(int number)
    {
        Colour[] colours = [Palette.Leaf, Palette.Poppy, Palette.Honey];
        char digit = (char)('0' + number);
        return new()
        {
            Name = $"Number {number}",
            CollisionShapes = [],
            Model = Model.Create(mesh => mesh.SetPaint(colours[number % 3]).AddGlyph(digit, height: 3, thickness: .15f)),
        };
    }

    // Returns the name of a sticker from the name of its sound, such as "christmas lights" for "sfx_fe_sticker_christmas_lights".
    static string GetNameFromSound(string sound)
    {
        const string Prefix = "sticker_";
        int start = sound.IndexOf(Prefix, StringComparison.Ordinal) + Prefix.Length;
        return sound[start..].Replace('_', ' ').Replace("smartie", "sweet");
    }
}
