namespace Toybox;

/// <summary>Extension methods that add toggle switches and text fields to a user interface.</summary>
public static class UiInputPrefabs
{
    // The knob of a toggle is as high as its track.
    const float ToggleWidth = 112;
    const float ToggleHeight = 60;
    const float ToggleTouchMargin = 16;

    const float KnobOffsetY = -1.5f;

    // Scale of the rounded corners of a track and a text field.
    const float TrackCornerScale = .54f;
    const float FieldCornerScale = .5f;

    // Height of the text in a text field, as a fraction of the field's height.
    const float TextHeightFraction = .48f;

    static readonly UiInsets textMargins = new(Left: 24, Bottom: 4, Right: 24, Top: 4);

    /// <summary>Adds a toggle switch. Its knob is on the left when off, and on the right when on.</summary>
    public static UiToggle AddToggle(this UiRect parent, string name, bool isOn, Vector2 position = default, Vector2? anchor = null)
    {
        var rect = parent.AddChild(name, new(ToggleWidth, ToggleHeight), position, anchor);
        AddTrack(rect, Palette.Straw.Mix(Palette.Cocoa, .15f), knobX: 0).TouchMargin = ToggleTouchMargin;
        var mark = rect.AddChild("On").FillParent();
        AddTrack(mark, Palette.Leaf, knobX: 1).ReceivesTouches = false;
        return rect.Add<UiToggle>(toggle =>
        {
            toggle.CheckMark = mark;
            toggle.IsOn = isOn;
        });

        static UiImage AddTrack(UiRect rect, Colour colour, float knobX)
        {
            var track = rect.Add<UiImage>(image => image.StyleAsField(colour, TrackCornerScale));
            rect.AddChild("Knob", new(ToggleHeight), new(0, KnobOffsetY), new(knobX, .5f)).Add<UiImage>(knob =>
            {
                knob.Texture = UiTextures.Disc;
                knob.Colour = Palette.Milk;
                knob.ReceivesTouches = false;
            });
            return track;
        }
    }

    /// <summary>Adds a text field.</summary>
    /// <param name="hint">Placeholder text, displayed while the field is empty.</param>
    public static UiTextField AddTextField(this UiRect parent, string name, string hint, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var field = parent.AddChild(name, size, position, anchor);
        field.Add<UiImage>(image => image.StyleAsField(Palette.Milk, FieldCornerScale));
        return field.Add<UiTextField>(input =>
        {
            var hintLabel = AddLine("Hint", hint, ((RgbaColour)Palette.Night).WithAlpha(.4f));
            var textLabel = AddLine("Text", "", Palette.Night);
            input.Hint = hintLabel;
            input.Label = textLabel;
        });

        UiLabel AddLine(string name, string text, RgbaColour colour) =>
            field.AddChild(name).FillParent(textMargins).Add<UiLabel>(label =>
            {
                label.Text = text;
                label.FontSize = size.Y * TextHeightFraction;
                label.Align = Align.Left;
                label.Colour = colour;
                label.Wraps = false;
            });
    }
}
