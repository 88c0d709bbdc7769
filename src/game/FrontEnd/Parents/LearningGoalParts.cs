using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>Common elements of the learning goal dialogs: rows of icons, a footer and a close button.</summary>
static class LearningGoalParts
{
    const float CloseButtonSize = 190;

    public static Transform AddGoalRow(UiRect panel, float x = 0, float width = LearningGoalDialogs.DialogWidth - 60)
    {
        // Vertical offset of the icons, so that the pulsing close button does not cover their names.
        const float Y = 16;
        var row = panel.AddChild("Goals", size: new(width, 220), position: new(x, Y));
        row.Add<UiRow>(layout =>
        {
            layout.Spacing = 20;
            layout.Align = Align.Centre;
        });
        return row.Transform;
    }

    public static UiImage AddFooter(UiRect panel)
    {
        const float Margin = 22;
        const float Height = 112;
        var footer = panel.AddChild("Band");
        footer.AnchorMin = Vector2.Zero;
        footer.AnchorMax = new(1, 0);
        footer.Pivot = new(.5f, 0);
        footer.OffsetMin = new(Margin, Margin);
        footer.OffsetMax = new(-Margin, Margin + Height);
        return footer.Add<UiImage>(image => image.StyleAsCard(RgbaColour.White));
    }

    // Adds a text to the footer, to the left of the close button.
    public static UiLabel AddFooterText(UiImage footer) =>
        footer.Rect.AddChild("Words").FillParent(new(Left: 30, Bottom: 10, Right: CloseButtonSize, Top: 8)).Add<UiLabel>(label =>
        {
            label.FontSize = 28;
            label.ShrinksToFit = true;
            label.Align = Align.Left;
        });

    // Adds a large, conspicuous close button for children, who also see the dialog but cannot read it.
    public static UiButton AddCloseButton(UiRect panel)
    {
        var button = panel.AddChild("Way on", size: new(CloseButtonSize), position: new(16, -26), anchor: new(1, 0))
            .AddRoundButton("Close", Icons.Play, Palette.Leaf, CloseButtonSize);
        button.Object.Add<AttentionPulse>();
        return button;
    }
}
