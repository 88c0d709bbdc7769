using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Extension methods that create sticker games. For example: <c>var game = AddCanvas("Stickers",
/// StickerPrefabs.Canvas).AddStickerGame&lt;StickerGame&gt;(Palette.Honey)</c>, and for each sheet <c>game.AddSheet(picture,
/// [game.CreateTrayButton&lt;Sticker&gt;(StickerPrefabs.RenderPicture(Toy.Boat()), "sfx_boat"), …])</c>.
/// </summary>
public static class StickerPrefabs
{
    /// <summary>
    /// Reference resolution of the sticker game's canvas, in canvas units. All sizes and positions of stickers refer to it.
    /// </summary>
    public static readonly Vector2 Canvas = new(2048, 1536);

    /// <summary>Width of a sticker's texture, in pixels.</summary>
    const int PictureWidth = 320;

    /// <summary>Renders a toy to a sticker texture with a white outline.</summary>
    /// <param name="poseTime">Time in the clip <paramref name="pose"/>, in seconds.</param>
    public static Texture RenderPicture(IPrefab toy, float? yaw = null, Joint? closeUp = null, Clip? pose = null, float poseTime = 0) =>
        RenderPicture(new Portrait(toy) { Yaw = yaw, CloseUpJoint = closeUp, PoseClip = pose, PoseTime = poseTime });

    public static Texture RenderPicture(Portrait portrait) =>
        (portrait with { Width = PictureWidth, OutlineWidth = 7, Margin = .05f }).CreateTexture();

    /// <summary>Adds an inactive sticker game without sheets. The scene controller activates it.</summary>
    /// <param name="colour">Colour of the tray.</param>
    /// <param name="sheetSize">Size of the sheets, or null to fill the canvas.</param>
    /// <param name="hasOneSheet">Whether the game has only one sheet, and therefore no button for the next one.</param>
    /// <example section="Games" seen="SchoolDays/Art">See [Sticker games](canvases.md#create-a-sticker-game)</example>
    public static T AddStickerGame<T>(this UiRoot canvas, Colour colour, Vector2? sheetSize = null, bool hasOneSheet = false)
        where T : StickerGame, new()
    {
        // Draw the game below the navigation buttons.
        canvas.SortingOrder = -1;
        var gameRect = canvas.Rect.AddChild("Sticker game").FillParent();
        gameRect.Object.IsActive = false;
        var game = gameRect.Add<T>();
        var sheet = sheetSize is { } size ? gameRect.AddChild("Sheet", size) : gameRect.AddChild("Sheet").FillParent();
        game.previousImage = sheet.Add<UiImage>();
        game.previousImage.Alpha = 0;
        game.backgroundImage = sheet.Add<UiImage>();
        game.backgroundImage.Alpha = 0;
        sheet.Add<PlayingField>();
        game.stickerContainer = gameRect.AddChild("Stickers").FillParent();
        game.uiPanel = StickerPanel.Add(gameRect);
        game.stickerDragContainer = gameRect.AddChild("Dragged sticker layer").FillParent();
        StickerPanel.Fill(game, colour, hasOneSheet);
        return game;
    }

    /// <summary>Adds a background sheet to a sticker game, with the stickers that the tray offers for it.</summary>
    public static void AddSheet(this StickerGame game, Texture texture, IEnumerable<StickerUIElement> stickers)
    {
        DrawInAdvance(texture);
        game.backgrounds.Add(texture);
        game.backgroundImage.Texture ??= texture;
        game.stickerCollections.Add([.. stickers]);
    }

    /// <summary>Creates the prefab of a sticker and of its button in the sticker tray.</summary>
    /// <param name="audio">Name of the sticker's sound. For a number sticker, the English number word.</param>
    /// <param name="size">Size of the sticker, in canvas units.</param>
    public static StickerUIElement CreateTrayButton<T>(this StickerGame game, Texture texture, string audio = "", float size = 400,
        bool mirrorable = true, string? name = null) where T : Sticker, new()
    {
        var sticker = game.CreateStickerTemplate<T>(texture, name ?? (audio == "" ? "Sticker" : audio), size);
        sticker.audio = audio;
        sticker.mirrorable = mirrorable;
        return game.AddTrayButton(sticker, texture);
    }

    static T CreateStickerTemplate<T>(this StickerGame game, Texture texture, string name, float size) where T : Sticker, new()
    {
        var sticker = game.Require<UiRect>().AddImage(name, texture, new(size)).Add<T>();
        sticker.Require<UiImage>().IsLoosePiece = true;
        sticker.Object.IsActive = false;
        return sticker;
    }

    static StickerUIElement AddTrayButton(this StickerGame game, Sticker sticker, Texture texture)
    {
        var button = game.Require<UiRect>().AddImage($"{sticker.Object.Name} tray button", texture, new(StickerPanel.TrayButtonSize));
        button.Object.IsActive = false;
        button.Add<UiButton>();
        return button.Add<StickerUIElement>(element => element.stickerTemplate = sticker);
    }

    /// <summary>Adds an image on top of a sticker and its tray button, such as a photo in a frame.</summary>
    /// <param name="scale">Size of the image, relative to the sticker.</param>
    /// <param name="relativeHeight">Height of the image above the centre of the sticker, relative to the sticker's height.</param>
    public static StickerUIElement WithOverlay(this StickerUIElement element, Texture texture, float scale, float relativeHeight = 0)
    {
        foreach (var rect in (UiRect[])[element.Require<UiRect>(), element.stickerTemplate.Require<UiRect>()])
            rect.AddImage("Photo", texture, rect.Size * scale, rect.Size * new Vector2(0, relativeHeight)).ReceivesTouches = false;
        return element;
    }

    /// <summary>Pre-renders a texture, to avoid a hitch when it is first shown.</summary>
    static void DrawInAdvance(Texture texture)
    {
        // Reading any pixel renders the whole texture.
        texture.GetPixel(0, 0);
    }
}
