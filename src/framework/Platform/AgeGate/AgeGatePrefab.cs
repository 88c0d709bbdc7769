using Mobbi;
using SkiaSharp;

namespace Quillmark.AgeGate;

/// <summary>
/// Prefab of the age gate, with the question on the left and a number pad on the right. Drawn in front of everything except the debug
/// console.
/// </summary>
public sealed class AgeGatePrefab : IPrefab
{
    static readonly Texture deleteIcon = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = SKColors.White,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 14,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var outline = SKPath.ParseSvgPathData("M44 28 L108 28 L108 100 L44 100 L14 64 Z M60 50 L88 78 M88 50 L60 78");
        canvas.DrawPath(outline, paint);
    });

    static readonly Vector2 topRight = new(1, 1);
    static readonly Vector2 topCentre = new(.5f, 1);
    static readonly Vector2 middleLeft = new(0, .5f);
    static readonly Vector2 middleRight = new(1, .5f);

    public string Name => "AgeGate_Landscape";

    public void Build(SceneObject sceneObject) => sceneObject.Add<Mobbi.AgeGate>(gate =>
    {
        var root = sceneObject.AddChild("Gate").Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = 9500;
        root.Rect.AddChild("Shade").FillParent().Add<UiImage>(image => image.Colour = ((RgbaColour)Palette.Night).WithAlpha(.6f));
        var panel = root.Rect.AddPanel("Panel", Palette.Milk, size: new(1000, 600)).Rect;
        AddQuestion(gate, panel.AddChild("Question", size: new(500, 560), position: new(30, 0), anchor: middleLeft));
        AddNumberPad(gate, panel);
        var closeButton = panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, size: 84, position: new(14, 14), anchor: topRight);
        closeButton.Clicked += gate.CloseAgeGateWithError;
        gate.ageGateUI = root.Object;
        gate.ageGatePanel = panel.Transform;
        root.Object.IsActive = false;
    });

    static void AddQuestion(Mobbi.AgeGate gate, UiRect side)
    {
        side.AddChild("Padlock", size: new(132), position: new(0, -14), anchor: topCentre)
            .Add<UiImage>(image => image.Texture = PadlockPicture.Texture);
        gate.titleText = AddText("Title", "ParentGate/pg_title", fontSize: 50, height: 64, y: -152);
        gate.instructionText = AddText("Instruction", "ParentGate/pg_description", fontSize: 30, height: 84, y: -220);
        var yearField = side.AddChild("Field", size: new(400, 124), position: new(0, -318), anchor: topCentre);
        yearField.Add<UiImage>(image => image.StyleAsField(Palette.Milk, scale: .7f));
        gate.yearInputText = yearField.AddLabel("Year", "", fontSize: 92, room: new(380, 116), position: new(0, 2));
        gate.yearInputText.IsBold = true;
        gate.finePrintText = AddText("Fine print", "ParentGate/pg_safe_information", fontSize: 27, height: 96, y: -452);

        UiLabel AddText(string name, string term, float fontSize, float height, float y)
        {
            var label = side.AddLabel(name, "", fontSize, room: new(450, height), position: new(0, y), anchor: topCentre);
            label.IsBold = true;
            label.ShrinksToFit = true;
            label.Add<LocalisedLabel>(text => text.term = term);
            return label;
        }
    }

    static void AddNumberPad(Mobbi.AgeGate gate, UiRect panel)
    {
        const int Columns = 3;
        const int Rows = 4;
        const float KeySize = 108;
        const float Gap = 12;
        Vector2 keysSize = new(Columns * KeySize + (Columns - 1) * Gap, Rows * KeySize + (Rows - 1) * Gap);
        gate.numberPanelBG = panel.AddPanel("Pad", Palette.Lagoon, size: new(400, 536), position: new(-32, 0), anchor: middleRight);
        var keys = gate.numberPanelBG.Rect.AddChild("Keys", keysSize, position: new(0, 4));
        var grid = keys.Add<UiGrid>();
        grid.CellSize = new(KeySize);
        grid.Spacing = new(Gap);
        grid.ColumnCount = Columns;
        for (int digit = 1; digit <= 9; digit++) AddKey(digit);
        keys.AddChild("Gap");
        AddKey(0);
        keys.AddRoundButton("Delete", deleteIcon, Palette.Carrot, KeySize).Clicked += gate.DeleteNumber;

        void AddKey(int digit)
        {
            var key = keys.AddChild($"{digit}", new(KeySize));
            var disc = key.Add<UiImage>();
            disc.Texture = UiTextures.Disc;
            disc.Colour = Palette.Milk;
            key.AddLabel("Digit", $"{digit}", fontSize: 54, room: new(90), position: new(0, 4)).IsBold = true;
            key.Add<UiButton>().Clicked += () => gate.AddNumber(digit);
        }
    }
}
