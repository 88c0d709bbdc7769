using static Mobbi.FestiveFun.IcingArt;

namespace Mobbi.FestiveFun;

/// <summary>Extension method that adds the sticker sheet for decorating gingerbread, with icing and sweets.</summary>
static class GingerbreadSheet
{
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

    /// <summary>Adds the picture of the gingerbread and the stickers for decorating it.</summary>
    public static void AddGingerbread(this StickerTray tray) => tray.AddSheet(StickerBackgrounds.Gingerbread,
    [
        tray.CreateFromSvg("Eyebrows", SFX.fe_sticker_icing_eyebrows, DrawIcing(EyebrowsPath), size: 320),
        tray.CreateFromSvg("Smile", SFX.fe_sticker_icing_mouth_01, DrawIcing(SmilePath), size: 300),
        tray.CreateFromSvg("Wavy mouth", SFX.fe_sticker_icing_mouth_02, DrawIcing(WavyMouthPath), size: 300),
        tray.CreateFromSvg("Open mouth", SFX.fe_sticker_icing_mouth_03, DrawIcing(OpenMouthPath), size: 230),
        tray.CreateFromSvg("Wiggly line", SFX.fe_sticker_icing_wiggly, DrawIcing(WigglyLinePath), size: 420),
        tray.CreateFromSvg("Moustache", SFX.fe_sticker_moustache, DrawSweet(MoustachePath, Cocoa), size: 340),
        tray.CreateFromSvg("Short hair", SFX.fe_sticker_fondanthair_man, DrawSweet(ShortHairPath, Yellow), size: 520),
        tray.CreateFromSvg("Long hair", SFX.fe_sticker_fondanthair_woman, DrawSweet(LongHairPath, Red), size: 560),
        tray.CreateLentil("Red sweet", SFX.fe_sticker_smartie_01, Red),
        tray.CreateLentil("Yellow sweet", SFX.fe_sticker_smartie_02, Yellow),
        tray.CreateLentil("Blue sweet", SFX.fe_sticker_smartie_03, Blue),
        tray.CreateLentil("Green sweet", SFX.fe_sticker_smartie_04, Green),
        tray.CreateEye("Left eye", SFX.fe_sticker_smartie_L, Blue, pupilOffset: 6),
        tray.CreateEye("Right eye", SFX.fe_sticker_smartie_R, Green, pupilOffset: -6),
        tray.CreateBerries("Left berries", SFX.fe_sticker_berry_L, LeftLeafPath),
        tray.CreateBerries("Right berries", SFX.fe_sticker_berry_R, RightLeafPath),
        tray.CreateFromSvg("Sugar puff", SFX.fe_sticker_sugar_puff, DrawSweet(SugarPuffPath, Pink), size: 200),
        tray.CreateNumber(1),
        tray.CreateNumber(2),
        tray.CreateNumber(3),
    ]);

    static StickerUIElement CreateLentil(this StickerTray tray, string name, string sound, string colour) =>
        tray.CreateFromSvg(name, sound, DrawSweet(LentilPath, colour), size: 170);

    static StickerUIElement CreateEye(this StickerTray tray, string name, string sound, string colour, int pupilOffset)
    {
        string iris = $"<circle cx='{50 + pupilOffset}' cy='52' r='22' fill='{colour}'/>";
        string pupil = $"<circle cx='{50 + pupilOffset}' cy='52' r='12' fill='#24140f'/>";
        string highlight = $"<circle cx='{44 + pupilOffset}' cy='44' r='6' fill='#fff'/>";
        return tray.CreateFromSvg(name, sound, DrawSweet(EyePath, Milk) + iris + pupil + highlight, size: 190);
    }

    static StickerUIElement CreateBerries(this StickerTray tray, string name, string sound, string leafPath)
    {
        string berries = DrawSweet(LeftBerryPath, Red) + DrawSweet(RightBerryPath, Red);
        return tray.CreateFromSvg(name, sound, DrawSweet(leafPath, Green) + berries, size: 240);
    }
}
