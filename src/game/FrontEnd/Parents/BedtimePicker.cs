using Mobbi.Settings;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Dialog in which parents set the start and end time of bedtime mode.</summary>
static class BedtimePicker
{
    /// <summary>Adds the bedtime dialog to a screen, initially inactive.</summary>
    public static SceneObject AddTo(UiRect screen)
    {
        var (overlay, card) = ModalOverlay.AddTo(screen, "Hours", size: new(760, 380));
        var picker = card.Add<BedtimeModeTimePicker>();
        picker.pickerView = overlay;
        picker.fromHours = AddHour(card, "From", "UI/ui_start", x: -180);
        picker.toHours = AddHour(card, "To", "UI/ui_end", x: 180);
        picker.doneButton = card.AddTermButton("Done", "UI/ui_save", Palette.Leaf,
            size: new(280, 92), position: new(0, 24), anchor: new(.5f, 0));
        return overlay;
    }

    // Adds the control for one of the two hours: a caption, the hour, and a button on each side to change it.
    static BedtimeModeTimePickerNumberBox AddHour(UiRect card, string name, string term, float x)
    {
        var area = card.AddChild(name, size: new(330, 250), position: new(x, -38), anchor: new(.5f, 1));
        var caption = area.AddLine("Caption", size: 30, term, isBold: true);
        caption.Align = Align.Centre;
        caption.Rect.Size = new(320, 40);
        caption.Rect.AnchoredPosition = new(0, 112);
        caption.ShrinksToFit = true;

        var box = area.Add<BedtimeModeTimePickerNumberBox>();
        box.minusButton = AddStepButton(area, "Earlier", "–", x: -118);
        box.plusButton = AddStepButton(area, "Later", "+", x: 118);
        var window = area.AddChild("Window", size: new(148, 96), position: new(0, 8));
        window.Add<UiMask>();
        box.displayText = AddNumber(window, "Hour");
        box.animationText = AddNumber(window, "Next hour");
        return box;
    }

    static UiButton AddStepButton(UiRect area, string name, string sign, float x)
    {
        var button = area.AddTextButton(name, sign, Palette.Lagoon, size: new(84, 92), position: new(x, 8));
        var label = button.GetLabel();
        label.FontSize = 56;
        label.Rect.FillParent(new(Left: 4, Bottom: 10, Right: 4, Top: 2));
        return button;
    }

    static UiLabel AddNumber(UiRect window, string name)
    {
        var number = window.AddLabel(name, "", fontSize: 42, window.Size);
        number.IsBold = true;
        number.Wraps = false;
        return number;
    }
}
