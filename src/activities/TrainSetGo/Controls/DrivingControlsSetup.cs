using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the driving panel with the Go, Stop and light buttons. It starts hidden below the bottom right corner of the screen.
/// </summary>
static class DrivingControlsSetup
{
    // SVG path of an engine icon for the buttons of the driving panel, centred on 0, 0.
    const string EngineIcon = "M-17 -17H3V-14H1V-5H10V-11L8 -16H19L17 -11V-5Q25 -4 25 3Q25 9 21 9H-15V-14H-17Z M-11 -12H-3V-4H-11Z" +
        "M-12 17a4 4 0 1 0 8 0a4 4 0 1 0 -8 0 M1 17a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0 M13 17a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0" +
        "M-28 -7H-21V-6H-28Z M-30 0H-21V1H-30Z M-27 7H-21V8H-27Z";
    const string HandIcon =
        "M-9 4V-17a2 2 0 0 1 4 0V-3H-1V-22a2 2 0 0 1 4 0V-3H7V-19a2 2 0 0 1 4 0V-2H15V-12a2 2 0 0 1 4 0V8Q19 23 4 23Q-5 23 -10 16" +
        "L-20 3a2.6 2.6 0 0 1 4 -3L-10 6Z";
    const string SteamIcon = "M-12 23V14L-17 4H3L-2 14V23Z M-6 -4A6.5 6.5 0 0 1 -7 -17A9.5 9.5 0 0 1 10 -18A7 7 0 0 1 13 -4Z";
    const string ClockIcon = "M-22 0a22 22 0 1 0 44 0a22 22 0 1 0 -44 0 M-3 -17H3V-2L13 4L10 9L-3 2Z";
    const string DropIcon = "M0 -24Q17 -3 17 7A17 17 0 0 1 -17 7Q-17 -3 0 -24Z";
    const string SpannerIcon = "M-21 15L-1 -5A14 14 0 0 1 13 -22L5 -12L12 -5L22 -13A14 14 0 0 1 5 1L-15 21A4.2 4.2 0 0 1 -21 15Z";
    const string BoltIcon = "M7 -24L-14 4H-1L-7 24L14 -5H1Z";

    // Distance between the buttons and the lower edge of the panel, in canvas units.
    const float ButtonBottom = 8;

    static readonly (Colour Colour, string Icon, string Sound)[] lights =
    [
        (Palette.Plum, SteamIcon, SFX.tsg_lightsoundbutton_choochoo),
        (Palette.Ocean, DropIcon, SFX.tsg_lightsoundbutton_washing),
        (Palette.Lagoon, SpannerIcon, SFX.tsg_lightsoundbutton_wrench),
        (Palette.Berry, ClockIcon, SFX.tsg_lightsoundbutton_clock),
        (Palette.Night, BoltIcon, SFX.tsg_lightsoundbutton_lowbattery),
    ];

    public static DrivingControlsPanel_TSG AddDrivingControls(this UiRect screen)
    {
        var panel = screen.AddChild("Driving controls", new(470, 190), new(-14, -300), new(1, 0));
        // Both plates extend below the safe area, so that no gap is visible at the screen edge.
        AddPlate("Rim", new(-7, -160, -7, 43), Palette.Carrot, sliceScale: 1.1f);
        AddPlate("Desk", new(0, -160, 0, 50), Palette.Honey, sliceScale: 1);
        panel.AddImage("Hole", PushButtonTextures.Hole, new(132), new(134, ButtonBottom), Vector2.Zero);
        var lightButton = AddButton<LightActionButton_TSG>(panel, "Light button", Palette.Plum, SteamIcon, size: 104, left: 26);
        lightButton.buttonSettings = Array.ConvertAll(lights, light =>
        {
            var textures = PushButtonTextures.Create(light.Colour, light.Icon);
            return new LightActionButton_TSG.LightButtonSettings(textures.Up, textures.Down, light.Sound);
        });
        return panel.Add<DrivingControlsPanel_TSG>(controls =>
        {
            controls.stopButton = AddButton<StopButton_TSG>(panel, "Stop", Palette.Poppy, HandIcon, size: 132, left: 134);
            controls.goButton = AddButton<GoButton_TSG>(panel, "Go", new(0x35B44A), EngineIcon, size: 180, left: 270);
        });

        void AddPlate(string name, UiInsets margins, Colour colour, float sliceScale) =>
            panel.AddChild(name).FillParent(margins).Add<UiImage>(plate =>
            {
                plate.StyleAsPanel(colour);
                plate.SliceScale = sliceScale;
            });
    }

    static T AddButton<T>(UiRect panel, string name, Colour colour, string icon, float size, float left) where T : DrivingButton, new()
    {
        var textures = PushButtonTextures.Create(colour, icon);
        var image = panel.AddImage(name, textures.Up, new(size), new(left, ButtonBottom), Vector2.Zero);
        image.TouchMargin = 4;
        // The textures already show the pressed state.
        image.Add<UiButton>(button =>
        {
            button.PressDepth = 0;
            button.FadesWhenDisabled = false;
        });
        return image.Add<T>(button =>
        {
            button.defaultSprite = textures.Up;
            button.pressedSprite = textures.Down;
            button.highlight = image.Rect.AddChild("Glow").FillParent().Add<UiImage>();
            button.highlight.Texture = textures.Glowing;
            button.highlight.Alpha = 0;
            button.highlight.ReceivesTouches = false;
        });
    }
}
