using Mobbi;
using Mobbi.Settings;
using Mobbi.UI;
using Quillmark.RemoteServicesToolkit;

namespace Toybox.Game;

/// <summary>App settings page of the parents' area.</summary>
static class SettingsPage
{
    /// <summary>Adds the settings page to the parents' area.</summary>
    /// <param name="screen">Parent element for the dialogs that the settings open.</param>
    public static UiRect AddSettings(this UiRect pages, UiLabel title, UiRect screen)
    {
        var (page, list, _) = pages.AddPage("Settings");
        page.Add<SettingsSection>().titleField = title;
        AddSwitch<MusicToggle>(AddSetting(list, "Music", "UI/ui_music", description: "ParentCenter/music_info-label"));
        if (ContentServer.IsConfigured)
            AddSwitch<AnnouncementsVisibilityToggle>(AddSetting(list, "News", "Announcement/Announcement_toggle"));
        if (BuildUtils.IsCrossPromoAllowed)
            AddSwitch<CrossPromoVisibilityToggle>(AddSetting(list, "Other apps", "UI/ui_crosspromo_feature"));
        AddBedtime(list, screen);
        AddLanguage(list, screen);
        return page;
    }

    /// <summary>Adds a card for a setting, with its name and description.</summary>
    /// <param name="controlWidth">Space reserved for the setting's control on the right, in canvas units.</param>
    static UiRect AddSetting(UiRect list, string name, string term, string description = "", float controlWidth = 170)
    {
        var card = list.AddCard(name, right: controlWidth);
        card.AddLine("What", size: 32, term, isBold: true);
        if (description != "") card.AddLine("More", size: 24, description);
        else card.Get<UiColumn>()!.Padding = new(Left: 28, Bottom: 26, Right: controlWidth, Top: 24);
        return card;
    }

    static T AddSwitch<T>(UiRect card) where T : MobbiToggle, new()
    {
        var rect = card.AddChild("Switch", size: new(112, 60), position: new(-30, 0), anchor: new(1, .5f));
        rect.IgnoresLayout = true;
        rect.Add<UiImage>(image =>
        {
            image.Colour = RgbaColour.Clear;
            image.TouchMargin = 18;
        });
        var setting = rect.Add<T>();
        setting.toggle = rect.Add<UiToggle>();
        setting.toggleOffImage = AddTrack("Off", Palette.Straw.Mix(Palette.Cocoa, .15f), knobAnchor: 0);
        setting.toggleOnImage = AddTrack("On", Palette.Leaf, knobAnchor: 1);
        return setting;

        UiImage AddTrack(string name, Colour colour, float knobAnchor)
        {
            var track = rect.AddChild(name).FillParent().Add<UiImage>(image => image.StyleAsField(colour, scale: .54f));
            track.ReceivesTouches = false;
            track.Rect.AddChild("Knob", size: new(60), position: new(0, -1.5f), anchor: new(knobAnchor, .5f))
                .Add<UiImage>().SetIcon(UiTextures.Disc, Palette.Milk);
            return track;
        }
    }

    static void AddBedtime(UiRect list, UiRect screen)
    {
        var card = AddSetting(list, "Bedtime", "UI/ui_bedtime_mode", description: "ParentCenter/bedtime_mode_info-label");
        var setting = AddSwitch<BedtimeModeToggle>(card);
        var line = card.AddChild("Hours", size: new(100, 62));
        var hours = AddValue(line, size: new(290, 56), position: new(0, -4), anchor: new(0, .5f));
        var button = line.Add<BedtimeModeButton>();
        button.trigger = hours.Add<UiButton>();
        button.displayText = hours.AddLabel("Text", "", fontSize: 28, room: new(270, 50), position: new(0, 2));
        button.displayText.IsBold = true;
        button.onColor = Palette.Night;
        button.offColor = ((RgbaColour)Palette.Night).WithAlpha(.4f);
        button.timePicker = BedtimePicker.AddTo(screen);
        setting.bedtimeButton = button;
    }

    static void AddLanguage(UiRect list, UiRect screen)
    {
        var card = AddSetting(list, "Language", "UI/ui_language", description: "ParentCenter/language_info-label", controlWidth: 330);
        var language = AddValue(card, size: new(280, 64), position: new(-24, 0), anchor: new(1, .5f));
        language.IgnoresLayout = true;
        var name = language.AddLabel("Name", "", fontSize: 28, room: new(260, 56), position: new(0, 2)).AsHeading();
        var picker = new LanguagePicker(screen);
        language.Add<UiButton>().Clicked += picker.Open;
        name.Object.Add<SetCurrentLanguage>(label => label.languageSelector = picker.Dropdown);
    }

    // Adds a button-like field that shows the current value of a setting. A tap lets parents select another value.
    static UiRect AddValue(UiRect parent, Vector2 size, Vector2 position, Vector2 anchor)
    {
        var value = parent.AddChild("Choose", size, position, anchor);
        value.Add<UiImage>().StyleAsCard(CardStyle.SelectionColour);
        return value;
    }
}
