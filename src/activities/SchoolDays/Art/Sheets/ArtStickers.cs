using Toybox.Toys.Stickers;

namespace Mobbi.SchoolDays;

/// <summary>Creates the sticker buttons in the tray of the art class. The player drags stickers from them onto the drawing.</summary>
static class ArtStickers
{
    /// <summary>Creates the tray button for a sticker with a picture of a toy.</summary>
    public static StickerUIElement CreateButton(this StickerGame game, Toy toy, string sound, float size = 390, float? yaw = null)
    {
        var picture = StickerPrefabs.RenderPicture(toy, yaw);
        return game.CreateTrayButton<Sticker>(picture, sound, size, name: toy.Name);
    }

    /// <summary>Creates the tray button for a number sticker. It is never mirrored, to keep the number readable.</summary>
    public static StickerUIElement CreateNumberButton(this StickerGame game, int number)
    {
        var picture = StickerPrefabs.RenderPicture(ArtToys.CreateNumber(number), yaw: 0);
        string spokenNumber = SceneController_ARTC.GetNumberWord(number);
        return game.CreateTrayButton<Sticker>(picture, spokenNumber, size: 330, mirrorable: false, name: $"Number {number}");
    }

    /// <summary>Creates the tray button for a sticker with a person's face.</summary>
    public static StickerUIElement CreateFaceButton(this StickerGame game, Appearance appearance)
    {
        var picture = StickerPrefabs.RenderPicture(Toy.Person(appearance), closeUp: Joint.Head);
        return game.CreateTrayButton<Sticker>(picture, VO.sd_sticker_faces, size: 360, name: $"Face of {appearance.Name}");
    }
}
