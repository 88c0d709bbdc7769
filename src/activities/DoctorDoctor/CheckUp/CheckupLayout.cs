namespace Mobbi.DoctorDoctor;

/// <summary>Canvas layout of the check-up scene. Each medical check adds an entry on the clipboard and a panel.</summary>
sealed class CheckupLayout
{
    /// <summary>Size of a medical check's panel, in canvas units.</summary>
    public static readonly Vector2 PanelSize = new(940, 1300);
    static readonly Vector2 shownPosition = new(-235, -20);

    readonly CheckupSceneController room;
    readonly UiRect canvas;
    readonly BackgroundFade fade;
    readonly ClipboardSetup clipboard;

    public CheckupLayout(CheckupSceneController room, UiRect canvas)
    {
        this.room = room;
        this.canvas = canvas;
        fade = AddBackgroundFade();
        clipboard = new(room, canvas, shownPosition with { Y = 0 });
    }

    /// <summary>Hand textures of all patients.</summary>
    public ChildHands[] Hands { get; } = [.. DDPatientSelector.Children.Select(HandPictures.CreateHands)];

    /// <summary>Adds a medical check, with its entry on the clipboard and its panel.</summary>
    /// <param name="panelColour">Background colour of the panel. Null for a check that takes place in the room, without a panel.</param>
    public CheckupOption AddOption(string name, Texture leftIcon, Texture rightIcon, Colour entryColour, Colour? panelColour)
    {
        var option = canvas.AddChild($"{name} check").Add<CheckupOption>();
        option.baseRevealPosition = shownPosition;
        clipboard.AddEntry(option, name, leftIcon, rightIcon, entryColour);
        AddPanel(option, name, panelColour);
        room.options.Add(option);
        return option;
    }

    /// <summary>Adds a layout rectangle to the left half of the canvas, next to the panel of a medical check.</summary>
    public UiRect AddLeftSideRect(string name) => canvas.AddChild(name, position: new(400, -20), anchor: new(0, .5f));

    BackgroundFade AddBackgroundFade()
    {
        var image = canvas.AddPicture("Veil", texture: null, default);
        image.Rect.FillParent();
        image.Colour = Palette.Night;
        return image.Add<BackgroundFade>();
    }

    void AddPanel(CheckupOption option, string name, Colour? colour)
    {
        var panel = canvas.AddChild($"{name} panel", PanelSize, anchor: ClipboardSetup.RightEdge);
        option.group = panel;
        panel.AddChild("Behind");
        if (colour is { } panelColour)
        {
            option.backgroundFade = fade;
            panel.AddPanel("Frame", Palette.Milk, PanelSize + new Vector2(50));
            panel.AddPanel("Plate", panelColour, PanelSize);
        }
        panel.AddChild("Play", PanelSize - new Vector2(12, 28), new(0, 4)).Add<UiMask>().Radius = 28;
        panel.AddChild("Above", PanelSize);
        var close = panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, size: 160, new(430, 630));
        option.closeButton = option.Add<CloseButton>();
        option.closeButton.closeGroup = close.Rect;
        close.Clicked += option.closeButton.CloseClick;
    }
}
