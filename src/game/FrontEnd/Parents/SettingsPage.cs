using Mobbi;
using Mobbi.UI;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>Page with the settings of the app.</summary>
static class SettingsPage
{
    static readonly Colour selectionColour = Palette.Leaf.Mix(Palette.Milk, .72f);

    /// <summary>Adds the settings page to the parents' area.</summary>
    /// <param name="screen">Parent of the overlays in which parents choose values.</param>
    public static UiRect AddSettings(this UiRect pages, UiLabel title, UiRect screen)
    {
        var (page, list, _) = pages.AddPage("Settings");
        page.Add<SettingsSection>().titleField = title;
        AddSetting<MusicToggle>(list, "Music", "UI/ui_music", description: "ParentCenter/music_info-label");
        if (ContentServer.IsConfigured) AddSetting<AnnouncementsVisibilityToggle>(list, "News", "Announcement/Announcement_toggle");
        if (BuildUtils.IsCrossPromoAllowed) AddSetting<CrossPromoVisibilityToggle>(list, "Other apps", "UI/ui_crosspromo_feature");
        AddBedtime(list, screen);
        AddLanguages(list, screen);
        return page;
    }

    static (T Setting, UiRect Card) AddSetting<T>(UiRect list, string name, string term, string description = "")
        where T : MobbiToggle, new()
    {
        var card = list.AddCard(name, right: 170);
        card.AddLine("What", size: 32, term, isBold: true);
        if (description != "") card.AddLine("More", size: 24, description);
        else card.Get<UiColumn>()!.Padding = new(28, 26, 170, 24);
        var switchRect = card.AddChild("Switch", size: new(112, 60), position: new(-30, 0), anchor: new(1, .5f));
        switchRect.IgnoresLayout = true;
        switchRect.Add<UiImage>(image =>
        {
            image.Colour = RgbaColour.Clear;
            image.TouchMargin = 18;
        });
        var setting = switchRect.Add<T>();
        setting.toggle = switchRect.Add<UiToggle>();
        setting.toggleOffImage = AddTrack("Off", Palette.Straw.Mix(Palette.Cocoa, .15f), knobAnchor: 0);
        setting.toggleOnImage = AddTrack("On", Palette.Leaf, knobAnchor: 1);
        return (setting, card);

        UiImage AddTrack(string name, Colour colour, float knobAnchor)
        {
            var track = switchRect.AddChild(name).FillParent().Add<UiImage>(image => image.StyleAsField(colour, scale: .54f));
            track.ReceivesTouches = false;
            track.Rect.AddChild("Knob", size: new(60), position: new(0, -1.5f), anchor: new(knobAnchor, .5f))
                .Add<UiImage>().SetIcon(UiTextures.Disc, Palette.Milk);
            return track;
        }
    }

    static void AddBedtime(UiRect list, UiRect screen)
    {
        var (setting, card) =
            AddSetting<BedtimeModeToggle>(list, "Bedtime", "UI/ui_bedtime_mode", description: "ParentCenter/bedtime_mode_info-label");
        var hours = card.AddChild("Hours", size: new(100, 62));
        var plate = hours.AddChild("Choose", size: new(290, 56), position: new(0, -4), anchor: new(0, .5f));
        plate.Add<UiImage>().StyleAsCard(selectionColour);
        var button = hours.Add<BedtimeModeButton>();
        button.trigger = plate.Add<UiButton>();
        button.displayText = plate.AddLabel("Text", "", fontSize: 28, new(270, 50), new(0, 2));
        button.displayText.IsBold = true;
        button.onColor = Palette.Night;
        button.offColor = ((RgbaColour)Palette.Night).WithAlpha(.4f);
        button.timePicker = AddPicker(screen);
        setting.bedtimeButton = button;
    }

    static SceneObject AddPicker(UiRect screen)
    {
        var (view, card) = AddOverlay(screen, "Hours", new(760, 380));
        var picker = card.Add<BedtimeModeTimePicker>();
        picker.pickerView = view;
        picker.fromHours = AddHours(card, "From", "UI/ui_start", -180);
        picker.toHours = AddHours(card, "To", "UI/ui_end", 180);
        picker.doneButton = card.AddTermButton("Done", "UI/ui_save", Palette.Leaf,
            size: new(280, 92), position: new(0, 24), anchor: new(.5f, 0));
        return view;
    }

    static BedtimeModeTimePickerNumberBox AddHours(UiRect parent, string name, string term, float x)
    {
        var area = parent.AddChild(name, new(330, 250), new(x, -38), new(.5f, 1));
        var caption = area.AddLine("Caption", size: 30, term, isBold: true);
        caption.Align = Align.Centre;
        caption.Rect.Size = new(320, 40);
        caption.Rect.AnchoredPosition = new(0, 112);
        caption.ShrinksToFit = true;
        var box = area.Add<BedtimeModeTimePickerNumberBox>();
        box.minusButton = AddStepButton("Earlier", "–", -118);
        box.plusButton = AddStepButton("Later", "+", 118);
        var window = area.AddChild("Window", new(148, 96), new(0, 8));
        window.Add<UiMask>();
        box.displayText = AddNumber("Hour");
        box.animationText = AddNumber("Next hour");
        return box;

        UiButton AddStepButton(string name, string sign, float x)
        {
            var button = area.AddTextButton(name, sign, Palette.Lagoon, new(84, 92), new(x, 8));
            button.GetLabel().FontSize = 56;
            button.GetLabel().Rect.FillParent(new(4, 10, 4, 2));
            return button;
        }

        UiLabel AddNumber(string name)
        {
            var number = window.AddLabel(name, "", fontSize: 42, new(148, 96));
            number.IsBold = true;
            number.Wraps = false;
            return number;
        }
    }

    static void AddLanguages(UiRect list, UiRect screen)
    {
        var card = list.AddCard("Language", right: 330);
        card.AddLine("What", size: 32, term: "UI/ui_language", isBold: true);
        card.AddLine("More", size: 24, term: "ParentCenter/language_info-label");
        var languageButton = card.AddChild("Choose", size: new(280, 64), position: new(-24, 0), anchor: new(1, .5f));
        languageButton.IgnoresLayout = true;
        languageButton.Add<UiImage>().StyleAsCard(selectionColour);
        var currentLanguageLabel = languageButton.AddLabel("Name", "", fontSize: 28, room: new(260, 56), position: new(0, 2));
        currentLanguageLabel.ShrinksToFit = true;
        currentLanguageLabel.IsBold = true;
        AddLanguageDialog(screen, languageButton, currentLanguageLabel);
    }

    /// <summary>Adds the dialog in which parents choose the language.</summary>
    static void AddLanguageDialog(UiRect screen, UiRect languageButton, UiLabel currentLanguageLabel)
    {
        var (view, dialog) = AddOverlay(screen, "Languages", size: new(560, 640));
        var (_, languages, scrollView) = dialog.AddChild("Inside").FillParent(new(20)).AddPage("Page");
        languages.Get<UiColumn>()!.Spacing = 2;
        var dropdown = languages.Add<LanguageSelectDropdown>();
        dropdown.toggleGroup = languages.Add<UiToggleGroup>();
        dropdown.languageSelectorView = view;
        dropdown.languageSelectButtonPrefab = AddLanguageTemplate(dialog);
        dropdown.dividerPrefab = AddDivider(dialog);
        languageButton.Add<UiButton>().Clicked += () =>
        {
            view.IsActive = true;
            dialog.UpdateLayout();
            ScrollToCurrentLanguage(scrollView);
        };
        currentLanguageLabel.Object.Add<SetCurrentLanguage>(label => label.languageSelector = dropdown);
    }

    static void ScrollToCurrentLanguage(UiScrollView languageList)
    {
        string[] names = [.. Languages.Complete.Select(static language => language.Name)];
        float progress = Array.IndexOf(names, Languages.DisplayedName) / MathF.Max(names.Length - 1, 1);
        languageList.ScrollFraction = new(0, 1 - progress);
    }

    static SceneObject AddLanguageTemplate(UiRect parent)
    {
        var entry = parent.AddChild("Language", new(100, 72));
        entry.Object.IsActive = false;
        entry.Add<UiImage>().Colour = RgbaColour.Clear;
        var selectionMark = entry.AddChild("Mark").FillParent();
        selectionMark.Add<UiImage>(image => image.StyleAsCard(selectionColour).ReceivesTouches = false);
        entry.Add<UiToggle>(toggle => toggle.CheckMark = selectionMark);
        var label = entry.AddLabel("Name", "", fontSize: 34, new(460, 60), new(0, 2));
        label.IsBold = true;
        entry.Add<LanguageSelectButton>(button => button.label = label);
        return entry.Object;
    }

    static SceneObject AddDivider(UiRect parent)
    {
        var line = parent.AddChild("Divider", new(100, 3));
        line.Object.IsActive = false;
        line.Add<UiImage>().Colour = Palette.Straw;
        return line.Object;
    }

    /// <summary>Adds an inactive overlay with a card for choosing a value. A touch outside the card closes the overlay.</summary>
    static (SceneObject View, UiRect Card) AddOverlay(UiRect screen, string name, Vector2 size)
    {
        var view = screen.AddChild(name + " view").FillParent();
        view.Object.IsActive = false;
        view.Add<UiImage>().Colour = ((RgbaColour)Palette.Night).WithAlpha(.45f);
        view.Add<ModalOverlay>();
        var close = view.Add<UiButton>();
        close.PressDepth = 0;
        close.Clicked += () => view.Object.IsActive = false;
        var card = view.AddChild(name, size);
        card.Add<UiImage>().StyleAsCard(Palette.Milk);
        card.Add<TouchBlocker>();
        return (view.Object, card);
    }

    /// <summary>Component that prevents touches on a card from closing the overlay behind it.</summary>
    sealed class TouchBlocker : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
