namespace Mobbi.TrainSetGo;

/// <summary>The buttons over the line, and the clouds that sometimes pass before it.</summary>
static class Overlay
{
    const float ButtonSize = 104, DriveSize = 150;

    /// <summary>Who holds the line together, with all that it shows and hides.</summary>
    public static SceneController_TSG AddPlay(this Scene scene, CameraFocusPoint focus)
    {
        var root = scene.Add("Buttons").With<UiRoot>(root => root.ReferenceSize = new(1280, 720)).Rect;
        var panel = root.Add("Driving controls", new(400, 200), new(0, 0), new(1, 0));
        var (go, stop) = (Go(panel), Stop(panel));
        var back = root.AddRoundButton("Back", UiPictures.Tick, Palette.Leaf, ButtonSize, new(-28, -24), new(1, 1));
        var wipe = AddWipe(scene);
        return scene.Add("Line").With<SceneController_TSG>(play =>
        {
            (play.cameraFocusPoint, play.transitionWipe) = (focus, wipe);
            play.numberVOController = play.Object.Child("Numbers").With<NumberVOController_TSG>();
            (play.backButton, play.stopButton) = (back, stop.Get<UiButton>());
            play.navigationButtons =
            [
                root.AddRoundButton("Previous station", UiPictures.Arrow, Palette.Ocean, ButtonSize, new(22, 40), new(0, .5f)),
                root.AddRoundButton("Next station", UiPictures.Arrow, Palette.Ocean, ButtonSize, new(-22, 40), new(1, .5f)),
            ];
            play.navigationButtons[0].Object.Find("Sign")!.Transform.LocalScale = new(-1, 1, 1);
            play.drivingControlsPanel = panel.With<DrivingControlsPanel_TSG>(controls => (controls.goButton, controls.stopButton) = (go, stop));
        });
    }

    public static void AddControls(this Scene scene, SceneController_TSG play, TrainController_TSG train)
    {
        play.stopButton!.Clicked += train.Brake;
        play.navigationButtons[0].Clicked += train.FastBackward;
        play.navigationButtons[1].Clicked += train.FastForward;
        var home = play.stopButton.Rect.Root!.Rect.AddRoundButton("Home", UiPictures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1));
        home.Clicked += play.NavigateHome;
        scene.Find("Camera")!.Get<DynamicCamera>()!.targetTransform = train.Transform;
    }

    static GoButton_TSG Go(UiRect panel)
    {
        var button = panel.AddRoundButton("Go", UiPictures.Arrow, Palette.Leaf, DriveSize, new(-28, 28), new(1, 0));
        return button.With<GoButton_TSG>(go =>
            (go.defaultSprite, go.pressedSprite, go.highlight) = (UiPictures.Disc, UiPictures.Disc, Glow(button)));
    }

    static StopButton_TSG Stop(UiRect panel)
    {
        var button = panel.AddRoundButton("Stop", UiPictures.Cross, Palette.Poppy, DriveSize, new(-198, 28), new(1, 0));
        return button.With<StopButton_TSG>(stop =>
            (stop.defaultSprite, stop.pressedSprite, stop.highlight) = (UiPictures.Disc, UiPictures.Disc, Glow(button)));
    }

    static UiImage Glow(UiButton button) => button.Rect.Add("Glow").Fill().With<UiImage>(glow =>
        (glow.Picture, glow.Colour, glow.ReceivesTouches) = (UiPictures.Disc, ((Tint)Palette.Honey).Faded(0), false));

    static TransitionWipe AddWipe(Scene scene)
    {
        const int Width = 4096;
        var root = scene.Add("Clouds").With<UiRoot>(root => (root.ReferenceSize, root.SortingOrder) = (new(1280, 720), 10));
        var strip = root.Rect.Add("Cloud strip", new(Width, 1100), anchor: new(1, .5f));
        strip.Pivot = new(0, .5f);
        strip.With<UiImage>(image => (image.Colour, image.ReceivesTouches) = (Palette.Milk, false));
        return root.With<TransitionWipe>(wipe => (wipe.canvas, wipe.clouds, wipe.cloudsWidth) = (root, strip, Width));
    }
}
