using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Dialog in which parents choose the app's language.</summary>
sealed class LanguagePicker
{
    readonly SceneObject overlay;
    readonly UiRect card;
    readonly UiScrollView scrollView;

    /// <summary>Adds the language dialog to a screen, hidden until <see cref="Open"/> is called.</summary>
    public LanguagePicker(UiRect screen)
    {
        (overlay, card) = ModalOverlay.AddTo(screen, "Languages", size: new(560, 640));
        (_, var list, scrollView) = card.AddChild("Inside").FillParent(new(20)).AddPage("Page");
        list.Get<UiColumn>()!.Spacing = 2;
        Dropdown = list.Add<LanguageSelectDropdown>();
        Dropdown.toggleGroup = list.Add<UiToggleGroup>();
        Dropdown.languageSelectorView = overlay;
        Dropdown.languageSelectButtonPrefab = AddLanguageTemplate(card);
        Dropdown.dividerPrefab = AddDividerTemplate(card);
    }

    public LanguageSelectDropdown Dropdown { get; }

    /// <summary>Opens the dialog, scrolled to the current language.</summary>
    public void Open()
    {
        overlay.IsActive = true;
        card.UpdateLayout();
        string[] names = [.. Languages.FullyTranslated.Select(static language => language.Name)];
        float progress = Array.IndexOf(names, Languages.DisplayedName) / MathF.Max(names.Length - 1, 1);
        scrollView.ScrollFraction = new(0, 1 - progress);
    }

    static SceneObject AddLanguageTemplate(UiRect parent)
    {
        var row = parent.AddChild("Language", size: new(100, 72));
        row.Object.IsActive = false;
        row.Add<UiImage>().Colour = RgbaColour.Clear;
        var selectionMark = row.AddChild("Mark").FillParent();
        selectionMark.Add<UiImage>(image => image.StyleAsCard(CardStyle.SelectionColour).ReceivesTouches = false);
        row.Add<UiToggle>(toggle => toggle.CheckMark = selectionMark);
        var name = row.AddLabel("Name", "", fontSize: 34, room: new(460, 60), position: new(0, 2));
        name.IsBold = true;
        row.Add<LanguageSelectButton>(button => button.label = name);
        return row.Object;
    }

    static SceneObject AddDividerTemplate(UiRect parent)
    {
        var line = parent.AddChild("Divider", size: new(100, 3));
        line.Object.IsActive = false;
        line.Add<UiImage>().Colour = Palette.Straw;
        return line.Object;
    }
}
