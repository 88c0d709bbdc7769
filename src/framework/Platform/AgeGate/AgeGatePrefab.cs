using Mobbi;
using SkiaSharp;

namespace Quillmark.AgeGate;

/// <summary>
/// Prefab of the age gate: the question on the left and a number pad on the right, in front of everything except the debug console.
/// </summary>
public sealed class AgeGatePrefab : IPrefab
{
    static readonly Texture back = Texture.FromDrawing(128, 128, static canvas =>
    {
        using var paint = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke, StrokeWidth = 14, StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var outline = SKPath.ParseSvgPathData("M44 28 L108 28 L108 100 L44 100 L14 64 Z M60 50 L88 78 M88 50 L60 78");
        canvas.DrawPath(outline, paint);
    });

    // Texture of a padlock that is made of a toy brick, with a face.
    static readonly Texture padlock = Texture.FromDrawing(264, 264, static canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        Line("M76 120 L76 84 A56 56 0 0 1 188 84 L188 120", 0xFF9AA3B5, 30);
        Line("M76 116 L76 84 A56 56 0 0 1 188 84 L188 116", 0xFFC3CAD8, 20);
        foreach (float peg in (ReadOnlySpan<float>)[64, 150]) Block(peg, 100, 50, 30, 8, 0xFFD99C12);
        Block(34, 126, 196, 128, 24, 0xFFC98A10);
        Block(34, 118, 196, 126, 24, 0xFFFFD22E);
        foreach (float eye in (ReadOnlySpan<float>)[100, 164])
        {
            Fill(0xFF25305C);
            canvas.DrawOval(eye, 166, 10, 13, paint);
            Fill(0xFFFFFFFF);
            canvas.DrawCircle(eye + 3, 161, 4, paint);
        }
        Line("M106 198 Q132 222 158 198", 0xFF25305C, 9);

        void Fill(uint colour)
        {
            paint.Style = SKPaintStyle.Fill;
            paint.Color = new(colour);
        }

        void Block(float x, float y, float width, float height, float corner, uint colour)
        {
            Fill(colour);
            canvas.DrawRoundRect(x, y, width, height, corner, corner, paint);
        }

        void Line(string path, uint colour, float width)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.Color = new(colour);
            paint.StrokeWidth = width;
            using var outline = SKPath.ParseSvgPathData(path);
            canvas.DrawPath(outline, paint);
        }
    });

    public string Name => "AgeGate_Landscape";

    public void Build(SceneObject sceneObject) => sceneObject.Add<Mobbi.AgeGate>(gate =>
    {
        var root = sceneObject.AddChild("Gate").Add<UiRoot>();
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = 9500;
        root.Rect.AddChild("Shade").FillParent().Add<UiImage>(image => image.Colour = ((RgbaColour)Palette.Night).WithAlpha(.6f));
        var panel = root.Rect.AddPanel("Panel", Palette.Milk, new(1000, 600)).Rect;
        AddQuestion(gate, panel.AddChild("Question", new(500, 560), new(30, 0), new(0, .5f)));
        AddPad(gate, panel);
        panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, 84, new(-14, 14), new(0, 1)).Clicked += gate.CloseAgeGateWithError;
        gate.ageGateUI = root.Object;
        gate.ageGatePanel = panel.Transform;
        root.Object.IsActive = false;
    });

    static void AddQuestion(Mobbi.AgeGate gate, UiRect side)
    {
        side.AddChild("Padlock", new(132), new(0, -14), new(.5f, 1)).Add<UiImage>(image => image.Texture = padlock);
        gate.titleText = Write("Title", "ParentGate/pg_title", 50, 64, -152);
        gate.instructionText = Write("Instruction", "ParentGate/pg_description", 30, 84, -220);
        var field = side.AddChild("Field", new(400, 124), new(0, -318), new(.5f, 1));
        field.Add<UiImage>(image => image.StyleAsField(Palette.Milk, .7f));
        gate.yearInputText = field.AddLabel("Year", "", 92, new(380, 116), new(0, 2));
        gate.yearInputText.IsBold = true;
        gate.finePrintText = Write("Fine print", "ParentGate/pg_safe_information", 22, 70, -462);

        UiLabel Write(string name, string term, float size, float height, float y)
        {
            var label = side.AddLabel(name, "", size, new(450, height), new(0, y), new(.5f, 1));
            label.IsBold = true;
            label.ShrinksToFit = true;
            label.Add<LocalisedLabel>(text => text.term = term);
            return label;
        }
    }

    static void AddPad(Mobbi.AgeGate gate, UiRect panel)
    {
        gate.numberPanelBG = panel.AddPanel("Pad", Palette.Lagoon, new(400, 536), new(-32, 0), new(1, .5f));
        var keys = gate.numberPanelBG.Rect.AddChild("Keys", new(348, 468), new(0, 4));
        var grid = keys.Add<UiGrid>();
        grid.CellSize = new(108);
        grid.Spacing = new(12);
        grid.ColumnCount = 3;
        for (int digit = 1; digit <= 9; digit++) AddKey(keys, digit);
        keys.AddChild("Gap");
        AddKey(keys, 0);
        keys.AddRoundButton("Delete", back, Palette.Carrot, 108).Clicked += gate.DeleteNumber;

        void AddKey(UiRect keys, int digit)
        {
            var key = keys.AddChild($"{digit}", new(108));
            var disc = key.Add<UiImage>();
            disc.Texture = UiTextures.Disc;
            disc.Colour = Palette.Milk;
            key.AddLabel("Digit", $"{digit}", 54, new(90), new(0, 4)).IsBold = true;
            key.Add<UiButton>().Clicked += () => gate.AddNumber(digit);
        }
    }
}
