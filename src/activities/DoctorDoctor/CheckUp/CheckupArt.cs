using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Textures of the clipboard and the five medical checks.</summary>
static class CheckupArt
{
    const string SkyBlue = "#78C8F0";
    const string CloudBlue = "#B2E0F7";
    const string NotePurple = "#7B4BA6";
    const string LightSteel = "#B4C4D6";
    const string DarkSteel = "#8FA3B8";

    /// <summary>SVG paths of the digits 1 to 3.</summary>
    static readonly string[] numerals =
    [
        "M42 37 L54 28 V72",
        "M37 38 Q50 20 62 36 Q66 48 37 71 H65",
        "M38 33 Q66 20 61 39 Q58 48 48 48 Q68 50 62 65 Q54 78 36 67",
    ];

    public static readonly Texture Board = Render(640, CreateBoard(), height: 158);

    public static readonly Texture Signature = Render(384,
        Line("M4 22 Q8 0 13 6 L14 24 Q20 8 24 23 Q30 0 34 14 T44 16 T54 15 T64 17 Q74 4 72 16 T96 12", "#1F64C4", width: 3), height: 30);

    public static readonly Texture Tick =
        Render(160, Circle(50, 50, radius: 48, "#3FB36A") + Line("M27 52 L44 69 L74 33", Milk, width: 13));

    public static readonly Texture Dial = Render(448, CreateDial());

    public static readonly Texture Needle = Render(256,
        FilledPath("M26 74 L47 46 L54 53Z", Ink, $"stroke='{Ink}' stroke-width='2'")
        + Circle(50, 50, radius: 7, Ink)
        + Circle(50, 50, radius: 3, Milk));

    public static readonly Texture Bulb = Render(256, CreateBulb(), height: 130);

    public static readonly Texture Hose =
        Render(512, Line("M24 36 V28 C24 8 36 40 50 34 Q62 29 68 18 M72 40 C84 56 66 62 72 98", Ink, width: 3));

    public static readonly Texture Cuff = Render(256,
        Rectangle(14, 2, width: 72, height: 96, cornerRadius: 18, "#154A96")
        + Rectangle(14, 2, width: 68, height: 92, cornerRadius: 17, "#2C78DC")
        + Line("M26 14 V82 M70 14 V82", "#8FC0FA", width: 2, attributes: "stroke-dasharray='5 5'")
        + Heart(48, 48, size: 28, Milk));

    public static readonly Texture Eye = Render(192, CreateEye());

    public static readonly Texture Ear = Render(192,
        FilledPath("M22 42 C16 -6 88 -6 82 42 C80 62 62 66 58 82 C52 102 24 98 24 76Z", "#E8A574")
        + Line("M36 38 C38 14 70 16 68 40 Q66 50 56 56 M38 46 Q54 50 40 68", "#B8703F", width: 6));

    public static readonly Texture Note = Render(256, CreateNote());

    /// <summary>Texture for the background of the hearing test.</summary>
    public static readonly Texture Meadow = Render(640, CreateMeadow(), height: 138);

    public static readonly Texture SpeechBubble = Render(384,
        FilledPath("M80 38 L99 52 L80 64Z", Milk)
        + Circle(45, 50, radius: 44, Milk)
        + Circle(45, 50, radius: 39, "none", attributes: "stroke='#FFD22E' stroke-width='3'"));

    public static readonly Texture Rim = Render(96, Circle(50, 50, radius: 49, "#8ED2F4"));
    public static readonly Texture Suds =
        Render(96, Circle(48, 47, radius: 42, "#FFFFFF") + Line("M62 68 Q74 62 76 50", "#DDF1FC", width: 6));

    public static readonly Texture Foam = Render(384, CreateFoam());

    public static readonly Texture Towel = Render(256,
        Rectangle(10, 12, width: 84, height: 84, cornerRadius: 10, "#E0709A")
        + Rectangle(4, 4, width: 84, height: 84, cornerRadius: 10, "#FF9DB8")
        + Rectangle(4, 62, width: 84, height: 6, cornerRadius: 0, Milk)
        + Rectangle(4, 73, width: 84, height: 4, cornerRadius: 0, Milk)
        + Heart(46, 34, size: 34, Milk));

    /// <summary>Returns the texture of the number for a step of the hand washing check.</summary>
    /// <param name="index">Zero-based index of the step.</param>
    public static Texture CreateNumber(int index, bool isActive) =>
        Render(96, Circle(50, 50, radius: 48, isActive ? "#EC8812" : "#149AA0") + Line(numerals[index], Milk, width: 11));

    public static ChildHands CreateHands(CharacterId id)
    {
        var appearance = PracticeCharacters.GetAppearance(id);
        var hand = RenderHandPart(mesh => BigHand.Draw(mesh, appearance.SkinColour, spread: 15, curl: 0), centreY: .15f, height: 2.8f);
        var sleeve = RenderHandPart(mesh => DrawSleeve(mesh, appearance.ClothColour), centreY: -2.8f, height: 4.2f);
        return new(id, hand, sleeve);
    }

    /// <summary>Adds the images of a patient's hand and its sleeve. The palm is at the centre of the parent rectangle.</summary>
    /// <param name="unit">Canvas units per unit of the hand's model.</param>
    public static (UiImage Hand, UiImage Sleeve) AddHand(this UiRect parent, float unit)
    {
        var hand = parent.AddPicture("Hand", Rim, new(2.8f * unit), new(0, .15f * unit));
        var sleeve = parent.AddPicture("Sleeve", Rim, new(4.2f * unit), new(.08f * unit, -2.8f * unit));
        return (hand, sleeve);
    }

    static void DrawSleeve(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(cloth.WithGloss(.15f));
        mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, -5), new(.62f, -5), new(.52f, -1.1f), new(0, -1.1f));
        mesh.SetPaint(Palette.Milk.WithGloss(.15f));
        mesh.AddRevolved(segments: 24, edgeRadius: .1f, new(0, -1.2f), new(.56f, -1.2f), new(.56f, -.88f), new(0, -.88f));
    }

    static Texture RenderHandPart(Action<MeshBuilder> draw, float centreY, float height) =>
        new Portrait(CreateToy("Hand", draw)) { Width = 384, Yaw = 0, Pitch = 0, Crop = (new(0, centreY), height) }.CreateTexture();

    static string CreateBoard()
    {
        string shadow = Rectangle(1, 8, width: 99, height: 150, cornerRadius: 7, "#000000", attributes: "opacity='.18'");
        string wood = Rectangle(0, 6, width: 98, height: 150, cornerRadius: 7, "#B9773C")
            + Rectangle(1, 6, width: 96, height: 148, cornerRadius: 6, "#DDA05C");
        string paper = Rectangle(7, 15, width: 84, height: 134, cornerRadius: 2, Milk);
        string ring = Rectangle(38, 0, width: 22, height: 14, cornerRadius: 7, DarkSteel) + Circle(49, 5, radius: 2, Milk);
        string clip = Rectangle(27, 8, width: 44, height: 11, cornerRadius: 4, "#7489A0")
            + Rectangle(27, 7, width: 44, height: 10, cornerRadius: 4, LightSteel);
        string signatureLine = Line("M36 144 H84", "#C9CFDD", width: 1);
        string heart = Heart(20, 138, size: 13, "#FF9DB8");
        return shadow + wood + paper + ring + clip + signatureLine + heart;
    }

    static string CreateDial()
    {
        string rim = Circle(50, 52, radius: 48, "#6F8399") + Circle(50, 49, radius: 48, LightSteel);
        string face = Circle(50, 50, radius: 41, Milk);
        string scale = Line("M21 62 A31 31 0 0 1 21 38", "#74C9F0", width: 9)
            + Line("M25 31 A31 31 0 0 1 45 19", "#FFD22E", width: 9)
            + Line("M55 19 A31 31 0 0 1 75 31", "#EC8812", width: 9)
            + Line("M79 38 A31 31 0 0 1 81 48", "#97CF50", width: 9);
        string goal = Heart(77, 64, size: 19, "#D4382F");
        string eyes = Circle(42, 67, radius: 2, Ink) + Circle(58, 67, radius: 2, Ink);
        string mouth = Line("M43 74 Q50 81 57 74", Ink, width: 2);
        return rim + face + scale + goal + eyes + mouth;
    }

    static string CreateBulb()
    {
        string neck = Rectangle(38, 0, width: 24, height: 24, cornerRadius: 5, DarkSteel);
        string shadow = FilledPath("M50 16 C100 22 108 128 50 128 C-8 128 0 22 50 16Z", "#B52A26");
        string rubber = FilledPath("M49 16 C96 22 100 121 48 121 C-4 121 2 22 49 16Z", "#EE4B3E");
        string highlight = Line("M30 42 Q21 56 21 72", "#FF9C8E", width: 7);
        string eyes = Circle(39, 78, radius: 4, Ink) + Circle(63, 78, radius: 4, Ink);
        string mouth = Line("M41 92 Q51 102 61 92", Ink, width: 3);
        return neck + shadow + rubber + highlight + eyes + mouth;
    }

    static string CreateEye()
    {
        string eyeball = FilledPath("M3 52 Q50 -2 97 52 Q50 98 3 52Z", "#FFFFFF", $"stroke='{Ink}' stroke-width='4'");
        string iris = Circle(50, 50, radius: 21, "#149AA0") + Circle(50, 50, radius: 11, Ink) + Circle(57, 42, radius: 5, "#FFFFFF");
        string lashes = Line("M24 32 L17 21 M50 24 V11 M76 32 L83 21", Ink, width: 4);
        return eyeball + iris + lashes;
    }

    static string CreateNote()
    {
        string background = Circle(50, 50, radius: 49, "#FFE27A");
        string stems = Line("M41 68 V28 L72 21 V61", NotePurple, width: 6);
        string beam = Line("M42 33 L71 26", NotePurple, width: 11);
        string heads = Circle(32, 69, radius: 12, NotePurple) + Circle(63, 62, radius: 12, NotePurple);
        return background + stems + beam + heads;
    }

    static string CreateMeadow()
    {
        string sky = Rectangle(0, 0, width: 100, height: 138, cornerRadius: 0, SkyBlue);
        string sun = Circle(88, 14, radius: 9, "#FFE27A");
        string cloud = Circle(16, 30, radius: 9, CloudBlue)
            + Circle(30, 27, radius: 13, CloudBlue)
            + Circle(50, 25, radius: 15, CloudBlue)
            + Circle(70, 27, radius: 13, CloudBlue)
            + Circle(84, 31, radius: 9, CloudBlue)
            + Rectangle(12, 27, width: 76, height: 13, cornerRadius: 6, CloudBlue);
        string hills = FilledPath("M0 74 Q26 56 52 68 Q76 58 100 68 V138 H0Z", "#A6DB7C")
            + FilledPath("M0 92 Q40 74 100 88 V138 H0Z", "#86CB62");
        string house = FilledPath("M62 68 V56 L71 48 L80 56 V68Z", "#E4573D")
            + Line("M60 57 L71 47 L82 57", "#FFF6E4", width: 3)
            + Rectangle(68, 59, width: 6, height: 9, cornerRadius: 1, "#FFF6E4");
        string fence = Line("M4 76 V86 M16 75 V85 M28 73 V83 M40 72 V82 M0 79 Q22 77 46 75", "#FFF6E4", width: 2);
        string flowers = CreateFlower(9, 126)
            + CreateFlower(26, 130)
            + CreateFlower(47, 125)
            + CreateFlower(66, 131)
            + CreateFlower(86, 126);
        return sky + sun + cloud + hills + house + fence + flowers;
    }

    static string CreateFlower(int x, int y) => Circle(x - 2, y, radius: 2, "#FFFFFF") + Circle(x + 2, y, radius: 2, "#FFFFFF")
        + Circle(x, y - 2, radius: 2, "#FFFFFF") + Circle(x, y + 2, radius: 2, "#FFFFFF") + Circle(x, y, radius: 1, "#FFB02E");

    static string CreateFoam()
    {
        (int X, int Y, int Radius)[] bubbles =
            [(22, 52, 17), (78, 52, 17), (32, 30, 16), (66, 28, 18), (34, 72, 15), (66, 72, 16), (50, 50, 24)];
        return string.Concat(bubbles.Select(static bubble =>
            Circle(bubble.X, bubble.Y, bubble.Radius, "#F2FBFF", attributes: "stroke='#CFEBFA'")));
    }
}
