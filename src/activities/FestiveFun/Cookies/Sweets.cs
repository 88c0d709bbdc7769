namespace Mobbi.FestiveFun;

/// <summary>
/// Stickers for the three sheets: icing and sweets for the gingerbread, cakes and drinks for the cake, and winter pictures for the card.
/// </summary>
static class Sweets
{
    const string Milk = "#fffaf0";
    const string Red = "#d63c3c";
    const string Green = "#3f9a5c";
    const string Blue = "#3f86d0";
    const string Yellow = "#ffc62e";
    const string Pink = "#f58ab0";
    const string Cocoa = "#5a321e";
    const string Ginger = "#b8702f";

    static readonly Toy[] numbers = [.. Enumerable.Range(1, 9).Select(static number => new Toy
    {
        Name = $"Number {number}", CollisionShapes = [],
        Model = Model.Create(mesh => mesh.SetPaint((number % 3) switch { 0 => Palette.Leaf, 1 => Palette.Poppy, _ => Palette.Honey })
            .AddGlyph((char)('0' + number), height: 3, thickness: .15f)),
    })];

    /// <summary>Adds the three sheets with their stickers to the game.</summary>
    public static void AddTo(StickerGame game)
    {
        game.AddSheet(StickerBackgrounds.Gingerbread,
        [
            FromSvg(SFX.fe_sticker_icing_eyebrows, CreateIcingSvg("M14 56 Q28 34 42 48 M58 48 Q72 34 86 56"), 320),
            FromSvg(SFX.fe_sticker_icing_mouth_01, CreateIcingSvg("M14 38 Q50 88 86 38"), 300),
            FromSvg(SFX.fe_sticker_icing_mouth_02, CreateIcingSvg("M16 58 q11 -20 22 0 t24 0 t22 0"), 300),
            FromSvg(SFX.fe_sticker_icing_mouth_03, CreateIcingSvg("M50 26 C72 26 76 74 50 74 C24 74 28 26 50 26Z"), 230),
            FromSvg(SFX.fe_sticker_icing_wiggly, CreateIcingSvg("M10 50 q8 -26 16 0 t16 0 t16 0 t16 0 t16 0"), 420),
            FromSvg(SFX.fe_sticker_moustache, CreateSweetSvg("M50 44 C40 28 20 34 8 50 C16 50 18 54 24 60 C34 68 46 62 50 54 "
                + "C54 62 66 68 76 60 C82 54 84 50 92 50 C80 34 60 28 50 44Z", Cocoa), 340),
            FromSvg(SFX.fe_sticker_fondanthair_man, CreateSweetSvg("M8 66 C4 30 30 14 52 16 C78 16 96 36 92 66 "
                + "L84 52 L76 62 L66 46 L56 58 L46 44 L36 58 L26 48 L18 62Z", Yellow), 520),
            FromSvg(SFX.fe_sticker_fondanthair_woman, CreateSweetSvg("M50 10 C82 8 94 34 90 62 C94 80 84 92 76 86 C82 66 78 48 64 38 "
                + "C44 46 30 44 24 50 C20 66 20 78 24 86 C16 92 6 80 10 62 C6 34 18 8 50 10Z", Red), 560),
            Button(SFX.fe_sticker_smartie_01, Red), Button(SFX.fe_sticker_smartie_02, Yellow), Button(SFX.fe_sticker_smartie_03, Blue),
            Button(SFX.fe_sticker_smartie_04, Green), Eye(SFX.fe_sticker_smartie_L, Blue, 6), Eye(SFX.fe_sticker_smartie_R, Green, -6),
            Berry(SFX.fe_sticker_berry_L, -1), Berry(SFX.fe_sticker_berry_R, 1),
            FromSvg(SFX.fe_sticker_sugar_puff, CreateSweetSvg("M50 14 C66 14 70 24 76 30 C90 34 90 50 84 58 C88 74 74 84 62 80 "
                + "C52 92 38 86 34 80 C18 84 10 68 18 56 C8 44 18 30 30 30 C34 18 42 14 50 14Z", Pink), 200),
            Number(1), Number(2), Number(3),
        ]);
        game.AddSheet(StickerBackgrounds.Cake,
        [
            FromToy(Toy.BreadRoll(), SFX.fe_sticker_bun_01, 300), FromToy(Toy.Muffin(), SFX.fe_sticker_bun_02, 300),
            FromToy(Toy.CandyCane(), SFX.fe_sticker_candycane, 360), FromToy(Toy.Cupcake(), SFX.fe_sticker_frosted_cupcake, 330),
            FromToy(Toy.IceCream(), SFX.fe_sticker_icecream, 360),
            FromToy(Toy.Cake(Palette.Milk, Palette.Poppy), SFX.fe_sticker_christmas_cake, 420),
            FromToy(Toy.CakeSlice(Palette.Cocoa), SFX.fe_sticker_chocolate_cake, 330),
            FromToy(Toy.Mug(Palette.Poppy, Palette.Cocoa), SFX.fe_sticker_hot_chocolate, 320),
            FromToy(Toy.Mug(Palette.Leaf, Palette.Milk), SFX.fe_sticker_hot_chocolate_part_02, 320),
            FromSvg(SFX.fe_sticker_chocolate_01,
            CreateSweetSvg("M16 24 H84 V76 H16Z", Cocoa) + CreateIcingSvg("M28 60 L42 38 L54 60 L68 38 L74 52", thickness: 6), 250),
            FromSvg(SFX.fe_sticker_chocolate_02, CreateSweetSvg("M50 14 C90 14 90 84 50 84 C10 84 10 14 50 14Z", Cocoa)
                + CreateIcingSvg("M50 48 a5 5 0 0 1 10 0 a12 12 0 0 1 -24 0 a19 19 0 0 1 38 0", thickness: 6), 250),
            FromSvg(SFX.fe_sticker_chocolate_03,
            CreateSweetSvg("M50 84 C12 58 14 22 34 22 Q46 22 50 36 Q54 22 66 22 C86 22 88 58 50 84Z", Cocoa)
                + CreateIcingSvg("M30 42 H70 M36 56 H64", thickness: 6), 250),
            FromSvg(SFX.fe_sticker_cinnamon_whirl, CreateSweetSvg("M50 10 C102 10 102 90 50 90 C-2 90 -2 10 50 10Z", "#d99a55")
                + CreateLineSvg("M50 50 a6 6 0 0 1 12 0 a14 14 0 0 1 -28 0 a22 22 0 0 1 44 0 a29 29 0 0 1 -58 0", "#8a4f25", 6), 310),
            FromSvg(SFX.fe_sticker_gingerbread_heart,
                CreateSweetSvg("M50 90 C0 54 8 14 34 14 Q46 14 50 28 Q54 14 66 14 C92 14 100 54 50 90Z", Ginger)
                + CreateIcingSvg("M50 77 C17 50 20 27 35 26 Q46 27 50 42 Q54 27 65 26 C80 27 83 50 50 77Z", thickness: 5), 340),
            Number(4), Number(5), Number(6),
        ]);
        game.AddSheet(StickerBackgrounds.Card,
        [
            FromSvg(SFX.fe_sticker_christmas_lights, CreateLineSvg("M4 34 Q50 66 96 34", "#2f6b4a", 4) + CreateBulbsSvg(), 560),
            FromToy(Toy.FestiveTree(), SFX.fe_sticker_christmas_tree, 480),
            FromToy(Toy.Snowman(), SFX.fe_sticker_snowman, 400),
            FromToy(Toy.Snowman(Palette.Blossom, Palette.Plum), SFX.fe_sticker_snowwoman, 380),
            FromToy(Toy.Present(Palette.Poppy, Palette.Honey), SFX.fe_sticker_christmas_present_01, 270),
            FromToy(Toy.Present(Palette.Leaf, Palette.Milk, width: 1.4f, height: .8f), SFX.fe_sticker_christmas_present_02, 290),
            FromToy(Toy.Present(Palette.Ocean, Palette.Blossom, width: .9f, height: 1.4f), SFX.fe_sticker_christmas_present_03, 300),
            FromToy(Toy.Sledge(), SFX.fe_sticker_sledge, 380), FromToy(Toy.Fireplace(), SFX.fe_sticker_fireplace, 400),
            FromToy(Toy.GoldStar(), SFX.fe_sticker_star, 260, yaw: 0),
            Face(Characters.WinterChild, SFX.fe_sticker_kid_01), Face(Characters.Mei, SFX.fe_sticker_kid_02),
            Face(Characters.Santa, SFX.fe_sticker_santa_hohoho),
            FromSvg(SFX.fe_sticker_snowflake,
            CreateIcingSvg("M50 8 V92 M14 29 L86 71 M14 71 L86 29 M38 16 L50 28 L62 16 M38 84 L50 72 L62 84 "
                + "M12 44 L28 37 L27 21 M88 56 L72 63 L73 79 M12 56 L28 63 L27 79 M88 44 L72 37 L73 21", thickness: 6), 260),
            Number(7), Number(8), Number(9),
        ]);

        StickerUIElement FromToy(Toy toy, string sound, float size, float? yaw = null) =>
            game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(toy, yaw), sound, size, name: toy.Name);

        StickerUIElement Face(Appearance appearance, string sound) =>
            game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head), sound, size: 340,
                name: $"Face of {appearance.Name}");

        // Adds a number sticker. Numbers are never mirrored, because they would be unreadable.
        StickerUIElement Number(int number) => game.CreateTrayButton<Sticker>(StickerPrefabs.RenderPicture(numbers[number - 1], yaw: 0),
            SceneController_CKCD.GetNumberWord(number), size: 280, mirrorable: false, name: numbers[number - 1].Name);

        StickerUIElement FromSvg(string sound, string svg, float size)
        {
            var picture = Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{svg}</svg>", 320, 320);
            return game.CreateTrayButton<Sticker>(picture, sound, size, name: GetNameFromSound(sound));
        }

        StickerUIElement Button(string sound, string colour) =>
            FromSvg(sound, CreateSweetSvg("M50 14 C98 14 98 86 50 86 C2 86 2 14 50 14Z", colour), 170);

        StickerUIElement Eye(string sound, string colour, int pupilOffset) =>
            FromSvg(sound, CreateSweetSvg("M50 12 C100 12 100 88 50 88 C0 88 0 12 50 12Z", Milk)
                + $"<circle cx='{50 + pupilOffset}' cy='52' r='22' fill='{colour}'/>"
                + $"<circle cx='{50 + pupilOffset}' cy='52' r='12' fill='#24140f'/>"
                + $"<circle cx='{44 + pupilOffset}' cy='44' r='6' fill='#fff'/>", 190);

        StickerUIElement Berry(string sound, int side) => FromSvg(sound,
            CreateSweetSvg(side < 0
            ? "M50 46 C40 20 16 14 8 20 C10 40 30 50 50 46Z" : "M50 46 C60 20 84 14 92 20 C90 40 70 50 50 46Z", Green)
            + CreateSweetSvg("M36 40 C58 40 58 76 36 76 C14 76 14 40 36 40Z", Red)
            + CreateSweetSvg("M66 46 C88 46 88 82 66 82 C44 82 44 46 66 46Z", Red), 240);
    }

    // Returns the name of a sticker for its sound, such as "christmas lights" for "sfx_fe_sticker_christmas_lights".
    static string GetNameFromSound(string sound)
    {
        const string Prefix = "sticker_";
        int start = sound.IndexOf(Prefix, StringComparison.Ordinal) + Prefix.Length;
        return sound[start..].Replace('_', ' ').Replace("smartie", "sweet");
    }

    // Returns the bulbs of a string of lights as SVG.
    static string CreateBulbsSvg()
    {
        string[] colours = [Red, Yellow, Blue, Pink, Yellow, Red];
        return string.Concat(colours.Select(static (colour, i) =>
        {
            int x = 10 + 16 * i;
            int y = 36 + 14 * (i % 5 == 0 ? 0 : i is 1 or 4 ? 7 : 10) / 10;
            string glass = $"M{x} {y + 5} C{x + 9} {y + 8} {x + 7} {y + 22} {x} {y + 25} C{x - 7} {y + 22} {x - 9} {y + 8} {x} {y + 5}Z";
            return $"<path d='M{x - 2} {y} h4 v5 h-4Z' fill='#2f6b4a'/>" + CreateSweetSvg(glass, colour, gleam: false);
        }));
    }

    /// <summary>Returns a line of icing as SVG, with a shadow and a highlight.</summary>
    static string CreateIcingSvg(string path, int thickness = 12) =>
        $"<g transform='translate(1.5 3)'>{CreateLineSvg(path, "#00000038", thickness)}</g>{CreateLineSvg(path, "#e8d8c4", thickness)}"
        + $"<g transform='translate(-.6 -1.2)'>{CreateLineSvg(path, Milk, thickness - 2)}</g>";

    /// <summary>Returns a filled shape as SVG, with a shadow and an optional highlight.</summary>
    static string CreateSweetSvg(string path, string colour, bool gleam = true) =>
        $"""
        <path d='{path}' transform='translate(1.5 3.5)' fill='#00000038'/>
        <path d='{path}' fill='{colour}' stroke='{colour}' stroke-width='4' stroke-linejoin='round'/>
        {(gleam ? $"<path d='{path}' fill='#ffffff' opacity='.22' transform='translate(9 5) scale(.78 .7)'/>" : "")}
        """;

    static string CreateLineSvg(string path, string colour, int thickness) =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{thickness}' stroke-linecap='round' stroke-linejoin='round'/>";
}
