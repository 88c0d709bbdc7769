namespace Mobbi.FestiveFun;

/// <summary>
/// Builder for the stickers of the three sheets: icing and sweets for the gingerbread, cakes and drinks for the cake, and winter pictures
/// for the greeting card.
/// </summary>
sealed class Sweets(StickerGame game)
{
    const string Milk = "#fffaf0";
    const string Red = "#d63c3c";
    const string Green = "#3f9a5c";
    const string Blue = "#3f86d0";
    const string Yellow = "#ffc62e";
    const string Pink = "#f58ab0";
    const string Cocoa = "#5a321e";
    const string Ginger = "#b8702f";
    const string Cable = "#2f6b4a";

    // SVG path of the eyebrows sticker. Like all following paths, it is in a square of 100 by 100 units.
    const string EyebrowsPath = "M14 56 Q28 34 42 48 M58 48 Q72 34 86 56";
    const string SmilePath = "M14 38 Q50 88 86 38";
    const string WavyMouthPath = "M16 58 q11 -20 22 0 t24 0 t22 0";
    const string OpenMouthPath = "M50 26 C72 26 76 74 50 74 C24 74 28 26 50 26Z";
    const string WigglyLinePath = "M10 50 q8 -26 16 0 t16 0 t16 0 t16 0 t16 0";
    const string MoustachePath =
        "M50 44 C40 28 20 34 8 50 C16 50 18 54 24 60 C34 68 46 62 50 54 C54 62 66 68 76 60 C82 54 84 50 92 50 C80 34 60 28 50 44Z";
    const string ShortHairPath = "M8 66 C4 30 30 14 52 16 C78 16 96 36 92 66 L84 52 L76 62 L66 46 L56 58 L46 44 L36 58 L26 48 L18 62Z";
    const string LongHairPath = "M50 10 C82 8 94 34 90 62 C94 80 84 92 76 86 C82 66 78 48 64 38 "
        + "C44 46 30 44 24 50 C20 66 20 78 24 86 C16 92 6 80 10 62 C6 34 18 8 50 10Z";
    const string SugarPuffPath = "M50 14 C66 14 70 24 76 30 C90 34 90 50 84 58 C88 74 74 84 62 80 "
        + "C52 92 38 86 34 80 C18 84 10 68 18 56 C8 44 18 30 30 30 C34 18 42 14 50 14Z";
    const string LentilPath = "M50 14 C98 14 98 86 50 86 C2 86 2 14 50 14Z";
    const string EyePath = "M50 12 C100 12 100 88 50 88 C0 88 0 12 50 12Z";
    const string LeftLeafPath = "M50 46 C40 20 16 14 8 20 C10 40 30 50 50 46Z";
    const string RightLeafPath = "M50 46 C60 20 84 14 92 20 C90 40 70 50 50 46Z";
    const string LeftBerryPath = "M36 40 C58 40 58 76 36 76 C14 76 14 40 36 40Z";
    const string RightBerryPath = "M66 46 C88 46 88 82 66 82 C44 82 44 46 66 46Z";
    const string SquareChocolatePath = "M16 24 H84 V76 H16Z";
    const string ZigzagPath = "M28 60 L42 38 L54 60 L68 38 L74 52";
    const string RoundChocolatePath = "M50 14 C90 14 90 84 50 84 C10 84 10 14 50 14Z";
    const string SpiralPath = "M50 48 a5 5 0 0 1 10 0 a12 12 0 0 1 -24 0 a19 19 0 0 1 38 0";
    const string ChocolateHeartPath = "M50 84 C12 58 14 22 34 22 Q46 22 50 36 Q54 22 66 22 C86 22 88 58 50 84Z";
    const string TwoStripesPath = "M30 42 H70 M36 56 H64";
    const string BunPath = "M50 10 C102 10 102 90 50 90 C-2 90 -2 10 50 10Z";
    const string CinnamonSpiralPath = "M50 50 a6 6 0 0 1 12 0 a14 14 0 0 1 -28 0 a22 22 0 0 1 44 0 a29 29 0 0 1 -58 0";
    const string HeartPath = "M50 90 C0 54 8 14 34 14 Q46 14 50 28 Q54 14 66 14 C92 14 100 54 50 90Z";
    const string HeartBorderPath = "M50 77 C17 50 20 27 35 26 Q46 27 50 42 Q54 27 65 26 C80 27 83 50 50 77Z";
    const string CablePath = "M4 34 Q50 66 96 34";
    const string SnowflakePath = "M50 8 V92 M14 29 L86 71 M14 71 L86 29 M38 16 L50 28 L62 16 M38 84 L50 72 L62 84 "
        + "M12 44 L28 37 L27 21 M88 56 L72 63 L73 79 M12 56 L28 63 L27 79 M88 44 L72 37 L73 21";

    static readonly Toy[] numbers = [.. Enumerable.Range(1, 9).Select(CreateNumberToy)];

    /// <summary>Adds the sheets for the gingerbread, the cake and the greeting card to the game, with their stickers.</summary>
    public void AddSheets()
    {
        AddGingerbread();
        AddCake();
        AddCard();
    }

    void AddGingerbread() => game.AddSheet(StickerBackgrounds.Gingerbread,
    [
        CreateFromSvg(SFX.fe_sticker_icing_eyebrows, CreateIcingSvg(EyebrowsPath), size: 320),
        CreateFromSvg(SFX.fe_sticker_icing_mouth_01, CreateIcingSvg(SmilePath), size: 300),
        CreateFromSvg(SFX.fe_sticker_icing_mouth_02, CreateIcingSvg(WavyMouthPath), size: 300),
        CreateFromSvg(SFX.fe_sticker_icing_mouth_03, CreateIcingSvg(OpenMouthPath), size: 230),
        CreateFromSvg(SFX.fe_sticker_icing_wiggly, CreateIcingSvg(WigglyLinePath), size: 420),
        CreateFromSvg(SFX.fe_sticker_moustache, CreateSweetSvg(MoustachePath, Cocoa), size: 340),
        CreateFromSvg(SFX.fe_sticker_fondanthair_man, CreateSweetSvg(ShortHairPath, Yellow), size: 520),
        CreateFromSvg(SFX.fe_sticker_fondanthair_woman, CreateSweetSvg(LongHairPath, Red), size: 560),
        CreateLentil(SFX.fe_sticker_smartie_01, Red),
        CreateLentil(SFX.fe_sticker_smartie_02, Yellow),
        CreateLentil(SFX.fe_sticker_smartie_03, Blue),
        CreateLentil(SFX.fe_sticker_smartie_04, Green),
        CreateEye(SFX.fe_sticker_smartie_L, Blue, pupilOffset: 6),
        CreateEye(SFX.fe_sticker_smartie_R, Green, pupilOffset: -6),
        CreateBerries(SFX.fe_sticker_berry_L, LeftLeafPath),
        CreateBerries(SFX.fe_sticker_berry_R, RightLeafPath),
        CreateFromSvg(SFX.fe_sticker_sugar_puff, CreateSweetSvg(SugarPuffPath, Pink), size: 200),
        CreateNumber(1),
        CreateNumber(2),
        CreateNumber(3),
    ]);

    void AddCake()
    {
        string zigzagChocolate = CreateSweetSvg(SquareChocolatePath, Cocoa) + CreateIcingSvg(ZigzagPath, thickness: 6);
        string spiralChocolate = CreateSweetSvg(RoundChocolatePath, Cocoa) + CreateIcingSvg(SpiralPath, thickness: 6);
        string heartChocolate = CreateSweetSvg(ChocolateHeartPath, Cocoa) + CreateIcingSvg(TwoStripesPath, thickness: 6);
        string cinnamonWhirl = CreateSweetSvg(BunPath, "#d99a55") + CreateLineSvg(CinnamonSpiralPath, "#8a4f25", thickness: 6);
        string gingerbreadHeart = CreateSweetSvg(HeartPath, Ginger) + CreateIcingSvg(HeartBorderPath, thickness: 5);
        game.AddSheet(StickerBackgrounds.Cake,
        [
            CreateFromToy(Toy.BreadRoll(), SFX.fe_sticker_bun_01, size: 300),
            CreateFromToy(Toy.Muffin(), SFX.fe_sticker_bun_02, size: 300),
            CreateFromToy(Toy.CandyCane(), SFX.fe_sticker_candycane, size: 360),
            CreateFromToy(Toy.Cupcake(), SFX.fe_sticker_frosted_cupcake, size: 330),
            CreateFromToy(Toy.IceCream(), SFX.fe_sticker_icecream, size: 360),
            CreateFromToy(Toy.Cake(Palette.Milk, Palette.Poppy), SFX.fe_sticker_christmas_cake, size: 420),
            CreateFromToy(Toy.CakeSlice(Palette.Cocoa), SFX.fe_sticker_chocolate_cake, size: 330),
            CreateFromToy(Toy.Mug(Palette.Poppy, Palette.Cocoa), SFX.fe_sticker_hot_chocolate, size: 320),
            CreateFromToy(Toy.Mug(Palette.Leaf, Palette.Milk), SFX.fe_sticker_hot_chocolate_part_02, size: 320),
            CreateFromSvg(SFX.fe_sticker_chocolate_01, zigzagChocolate, size: 250),
            CreateFromSvg(SFX.fe_sticker_chocolate_02, spiralChocolate, size: 250),
            CreateFromSvg(SFX.fe_sticker_chocolate_03, heartChocolate, size: 250),
            CreateFromSvg(SFX.fe_sticker_cinnamon_whirl, cinnamonWhirl, size: 310),
            CreateFromSvg(SFX.fe_sticker_gingerbread_heart, gingerbreadHeart, size: 340),
            CreateNumber(4),
            CreateNumber(5),
            CreateNumber(6),
        ]);
    }

    void AddCard()
    {
        var flatPresent = Toy.Present(Palette.Leaf, Palette.Milk, width: 1.4f, height: .8f);
        var tallPresent = Toy.Present(Palette.Ocean, Palette.Blossom, width: .9f, height: 1.4f);
        game.AddSheet(StickerBackgrounds.Card,
        [
            CreateFromSvg(SFX.fe_sticker_christmas_lights, CreateLineSvg(CablePath, Cable, thickness: 4) + CreateBulbsSvg(), size: 560),
            CreateFromToy(Toy.FestiveTree(), SFX.fe_sticker_christmas_tree, size: 480),
            CreateFromToy(Toy.Snowman(), SFX.fe_sticker_snowman, size: 400),
            CreateFromToy(Toy.Snowman(Palette.Blossom, Palette.Plum), SFX.fe_sticker_snowwoman, size: 380),
            CreateFromToy(Toy.Present(Palette.Poppy, Palette.Honey), SFX.fe_sticker_christmas_present_01, size: 270),
            CreateFromToy(flatPresent, SFX.fe_sticker_christmas_present_02, size: 290),
            CreateFromToy(tallPresent, SFX.fe_sticker_christmas_present_03, size: 300),
            CreateFromToy(Toy.Sledge(), SFX.fe_sticker_sledge, size: 380),
            CreateFromToy(Toy.Fireplace(), SFX.fe_sticker_fireplace, size: 400),
            CreateFromToy(Toy.GoldStar(), SFX.fe_sticker_star, size: 260, yaw: 0),
            CreateFace(Characters.WinterChild, SFX.fe_sticker_kid_01),
            CreateFace(Characters.Mei, SFX.fe_sticker_kid_02),
            CreateFace(Characters.Santa, SFX.fe_sticker_santa_hohoho),
            CreateFromSvg(SFX.fe_sticker_snowflake, CreateIcingSvg(SnowflakePath, thickness: 6), size: 260),
            CreateNumber(7),
            CreateNumber(8),
            CreateNumber(9),
        ]);
    }

    StickerUIElement CreateFromToy(Toy toy, string sound, float size, float? yaw = null) =>
        game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw), sound, size, name: toy.Name);

    StickerUIElement CreateFace(Appearance appearance, string sound)
    {
        var picture = StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head);
        return game.CreateTrayButton<Sticker>(picture, sound, size: 340, name: $"Face of {appearance.Name}");
    }

    // Creates a sticker with a number. Number stickers are never mirrored, because they would be unreadable.
    StickerUIElement CreateNumber(int number)
    {
        var toy = numbers[number - 1];
        var picture = StickerPrefabs.RenderPicture(toy, yaw: 0);
        string sound = SceneController_CKCD.GetNumberWord(number);
        return game.CreateTrayButton<Sticker>(picture, sound, size: 280, mirrorable: false, name: toy.Name);
    }

    StickerUIElement CreateFromSvg(string sound, string svg, float size)
    {
        var picture =
            Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{svg}</svg>", width: 320, height: 320);
        return game.CreateTrayButton<Sticker>(picture, sound, size, name: GetNameFromSound(sound));
    }

    StickerUIElement CreateLentil(string sound, string colour) => CreateFromSvg(sound, CreateSweetSvg(LentilPath, colour), size: 170);

    StickerUIElement CreateEye(string sound, string colour, int pupilOffset)
    {
        string iris = $"<circle cx='{50 + pupilOffset}' cy='52' r='22' fill='{colour}'/>";
        string pupil = $"<circle cx='{50 + pupilOffset}' cy='52' r='12' fill='#24140f'/>";
        string highlight = $"<circle cx='{44 + pupilOffset}' cy='44' r='6' fill='#fff'/>";
        return CreateFromSvg(sound, CreateSweetSvg(EyePath, Milk) + iris + pupil + highlight, size: 190);
    }

    StickerUIElement CreateBerries(string sound, string leafPath)
    {
        string berries = CreateSweetSvg(LeftBerryPath, Red) + CreateSweetSvg(RightBerryPath, Red);
        return CreateFromSvg(sound, CreateSweetSvg(leafPath, Green) + berries, size: 240);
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

    // Creates the bulbs of a string of Christmas lights as SVG.
    static string CreateBulbsSvg()
    {
        (string Colour, int Y)[] bulbs = [(Red, 36), (Yellow, 45), (Blue, 50), (Pink, 50), (Yellow, 45), (Red, 36)];
        return string.Concat(bulbs.Select(static (bulb, i) => CreateBulbSvg(x: 10 + 16 * i, bulb.Y, bulb.Colour)));
    }

    static string CreateBulbSvg(int x, int y, string colour)
    {
        string glassPath = $"M{x} {y + 5} C{x + 9} {y + 8} {x + 7} {y + 22} {x} {y + 25} C{x - 7} {y + 22} {x - 9} {y + 8} {x} {y + 5}Z";
        return $"<path d='M{x - 2} {y} h4 v5 h-4Z' fill='{Cable}'/>" + CreateSweetSvg(glassPath, colour, gleam: false);
    }

    /// <summary>Creates a line of icing as SVG, with a shadow and a highlight.</summary>
    static string CreateIcingSvg(string path, int thickness = 12) =>
        $"<g transform='translate(1.5 3)'>{CreateLineSvg(path, "#00000038", thickness)}</g>{CreateLineSvg(path, "#e8d8c4", thickness)}"
        + $"<g transform='translate(-.6 -1.2)'>{CreateLineSvg(path, Milk, thickness - 2)}</g>";

    /// <summary>Creates a filled shape for a sticker as SVG, with a shadow and an optional highlight.</summary>
    /// <param name="gleam">Whether the shape has a highlight.</param>
    static string CreateSweetSvg(string path, string colour, bool gleam = true) =>
        $"""
        <path d='{path}' transform='translate(1.5 3.5)' fill='#00000038'/>
        <path d='{path}' fill='{colour}' stroke='{colour}' stroke-width='4' stroke-linejoin='round'/>
        {(gleam ? $"<path d='{path}' fill='#ffffff' opacity='.22' transform='translate(9 5) scale(.78 .7)'/>" : "")}
        """;

    static string CreateLineSvg(string path, string colour, int thickness) =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{thickness}' stroke-linecap='round' stroke-linejoin='round'/>";
}
