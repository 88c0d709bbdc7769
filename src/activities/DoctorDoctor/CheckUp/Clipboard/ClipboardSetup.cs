namespace Mobbi.DoctorDoctor;

/// <summary>Creates the clipboard of the check-up scene, with an entry for each medical check and the doctor's signature.</summary>
sealed class ClipboardSetup
{
    /// <summary>Anchor at the centre of the canvas's right edge, for the clipboard and the panels.</summary>
    public static readonly Vector2 RightEdge = new(1, .5f);

    const float EntryWidth = 720;

    /// <summary>Height of an entry on the clipboard, including the gap below it, in canvas units.</summary>
    const float EntryHeight = 310;

    const float PanelHeight = 285;

    readonly CheckupSceneController controller;
    readonly UiRect entries;

    public ClipboardSetup(CheckupSceneController controller, UiRect canvas, Vector2 shownPosition)
    {
        this.controller = controller;
        var clipboard = AddClipboard(canvas, shownPosition);
        entries = clipboard.group.AddChild("Entries", new(EntryWidth, 3 * EntryHeight), new(-9, 45));
        entries.Add<UiColumn>();
        AddSignature(clipboard);
    }

    /// <summary>Adds an entry for a medical check to the clipboard. A tap on it starts the check.</summary>
    public void AddEntry(CheckupOption option, string name, Texture leftIcon, Texture rightIcon, Colour colour)
    {
        option.clipboardOption = entries.AddChild(name, new(EntryWidth, EntryHeight));
        option.clipboardOption.RequestedHeight = EntryHeight;
        var entry = option.clipboardOption.AddPanel($"{name} clipboard entry", colour, new(EntryWidth, PanelHeight));
        entry.Add<UiButton>().Clicked += () => controller.SetSelectedOption(option);
        Vector2 iconSize = new(220);
        option.clipboardLeftIcon = entry.Rect.AddPicture("Left icon", leftIcon, iconSize, new(-225, 8)).Rect;
        option.clipboardRightIcon = entry.Rect.AddPicture("Right icon", rightIcon, iconSize, new(0, 8)).Rect;
        var arrow = entry.Rect.AddPicture("Arrow", UiTextures.Disc, new(160), new(240, 8));
        arrow.Colour = Palette.Carrot;
        arrow.Rect.AddPicture("Sign", UiTextures.Arrow, new(95), new(0, 4));
        option.iconArrow = arrow.Rect;
        option.tickBox = entry.Rect.AddPicture("Tick", ClipboardArt.Tick, new(200), new(235, 8)).Rect;
    }

    CheckupClipboard AddClipboard(UiRect canvas, Vector2 shownPosition)
    {
        var clipboard = canvas.AddChild("Clipboard hook").Add<CheckupClipboard>();
        controller.checkupClipboard = clipboard;
        clipboard.baseRevealPosition = shownPosition;
        clipboard.baseHiddenPosition = new(1150, 0);
        clipboard.group = canvas.AddChild("Clipboard", new(900, 1422), anchor: RightEdge);
        clipboard.group.AddPicture("Board", ClipboardArt.Board, clipboard.group.Size);
        return clipboard;
    }

    static void AddSignature(CheckupClipboard clipboard)
    {
        clipboard.signature = clipboard.group.AddPicture("Signature", ClipboardArt.Signature, new(440, 132), new(90, -510));
        clipboard.signatureCover = clipboard.group.AddPicture("Cover", texture: null, new(450, 126), new(90, -504));
        clipboard.signatureCover.Colour = Palette.Milk;
        clipboard.signatureCover.FillOrigin = UiFill.Right;
    }
}
