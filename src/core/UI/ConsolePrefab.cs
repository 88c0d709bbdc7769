namespace Quillmark.UI;

/// <summary>Prefab of the debug console. Its UI is on a child object named "DebugConsole" and is drawn on top of everything else.</summary>
public sealed class ConsolePrefab : IPrefab
{
    const float FontSize = 20;
    const float ButtonHeight = 56;
    const int SortingOrder = 10_000;

    static readonly Vector2 screenSize = new(1280, 720);
    static readonly Vector2 showButtonSize = new(72, ButtonHeight);
    static readonly Vector2 panelSize = new(1180, 420);

    // The input field is in the lower left corner of the panel, the close button in the lower right one.
    static readonly Vector2 inputSize = new(1076, 48);
    static readonly Vector2 inputPosition = new(24, 22);
    static readonly Vector2 closeButtonPosition = new(-16, 18);

    // Distances between the output and the edges of the panel. Below the output is the input field.
    static readonly UiInsets outputMargins = new(Left: 28, Bottom: 84, Right: 28, Top: 20);

    // Position of the panel, and of the button that opens it, just below the middle of the upper edge.
    static readonly Vector2 topAnchor = new(.5f, 1);
    static readonly Vector2 topPosition = new(0, -8);

    public string Name => "Console";

    public void Build(SceneObject sceneObject) => sceneObject.Add<ConsoleView>(console =>
    {
        var root = sceneObject.AddChild("DebugConsole").Add<UiRoot>();
        root.ReferenceSize = screenSize;
        root.SortingOrder = SortingOrder;
        AddShowButton(root.Rect, console);
        AddPanel(root.Rect, console);
    });

    static void AddShowButton(UiRect root, ConsoleView console)
    {
        var button = root.AddTextButton("Show", ">_", Palette.Night, showButtonSize, topPosition, topAnchor);
        button.Clicked += console.ShowConsoleView;
        console.showButton = button.Object;
    }

    // Adds the hidden panel with the output and the input field.
    static void AddPanel(UiRect root, ConsoleView console)
    {
        var panel = root.AddPanel("Panel", Palette.Night, panelSize, topPosition, topAnchor).Rect;
        var close = panel.AddRoundButton("Hide", UiTextures.Cross, Palette.Poppy, ButtonHeight, closeButtonPosition, anchor: new(1, 0));
        close.Clicked += console.HideConsoleView;
        console.output = AddOutput(panel);
        console.input = panel.AddTextField("Input", hint: "help", inputSize, inputPosition, anchor: Vector2.Zero);
        console.autofillPreview = AddPreview(console.input);
        console.consoleView = panel.Object;
        panel.Object.IsActive = false;
    }

    // The text is aligned to the bottom, where the newest line is. It can be scrolled up.
    static UiLabel AddOutput(UiRect panel)
    {
        var view = panel.AddChild("Output").FillParent(outputMargins);
        view.Add<UiMask>();
        view.Add<UiImage>(image => image.Colour = RgbaColour.Clear);
        var text = view.AddChild("Text", size: new(0, 100), anchor: Vector2.Zero);
        text.AnchorMax = new(1, 0);
        text.FitsHeight = true;
        view.Add<UiScrollView>(scrollView => scrollView.Content = text);
        return text.Add<UiLabel>(label =>
        {
            label.FontSize = FontSize;
            label.Align = Align.LowerLeft;
            label.Colour = Palette.Milk;
        });
    }

    // The preview has the same text style as the input field, so that the suggested letters continue the typed ones.
    static UiLabel AddPreview(UiTextField input)
    {
        var typed = input.Label!;
        var preview = input.Rect.AddChild("Preview").FillParent();
        preview.OffsetMin = typed.Rect.OffsetMin;
        preview.OffsetMax = typed.Rect.OffsetMax;
        return preview.Add<UiLabel>(label =>
        {
            label.FontSize = typed.FontSize;
            label.Align = typed.Align;
            label.Wraps = typed.Wraps;
            label.Colour = typed.Colour.WithAlpha(.4f);
        });
    }
}
