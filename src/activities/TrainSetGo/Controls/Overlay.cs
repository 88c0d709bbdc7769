using Quillmark.UI;

namespace Mobbi.TrainSetGo;

/// <summary>The buttons over the line, and the clouds that sometimes pass before it.</summary>
static class Overlay
{
    const float ButtonSize = 104;

    /// <summary>Who holds the line together, with all that it shows and hides.</summary>
    public static SceneController_TSG AddController(this Scene scene, CameraFocusPoint focus)
    {
        var screen = scene.Add("Buttons").Add<UiRoot>(root => root.ReferenceSize = new(1280, 720)).Rect.Add("Safe area").Fill();
        screen.Add<SafeAreaBoundsSetter>();
        var play = scene.Add("Line").Add<SceneController_TSG>(play =>
        {
            play.cameraFocusPoint = focus;
            play.transitionWipe = TransitionWipe.AddTo(scene);
            play.numberVOController = play.Object.AddChild("Numbers").Add<NumberVOController_TSG>();
            play.drivingControlsPanel = screen.AddDriversDesk();
            play.stopButton = play.drivingControlsPanel.stopButton.Require<UiButton>();
            play.backButton = screen.AddRoundButton("Back", UiTextures.ReturnArrow, Palette.Ocean, ButtonSize, new(-28, -24), new(1, 1));
            play.navigationButtons = [AddArrow(screen, "Previous station", -1), AddArrow(screen, "Next station", 1)];
        });
        // They come when they are needed.
        foreach (var button in (UiButton[])[play.stopButton, play.backButton, .. play.navigationButtons]) button.Add<UiGroup>().Alpha = 0;
        play.backButton.Object.IsActive = false;
        play.stopButton.Object.IsActive = false;
        screen.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1)).Clicked += play.NavigateHome;
        return play;
    }

    public static void AddControls(this Scene scene, SceneController_TSG play, TrainController_TSG train)
    {
        play.stopButton.Clicked += train.Brake;
        play.navigationButtons[0].Clicked += train.FastBackward;
        play.navigationButtons[1].Clicked += train.FastForward;
        scene.Find("Camera")!.Require<DynamicCamera>().targetTransform = train.Transform;
        play.Add<LookAheadCamera>(lead =>
        {
            lead.train = train;
            lead.aim = play.cameraFocusPoint;
            lead.focusHeight = LineCamera.Middle - Tracks.Height;
            // The camera trails far behind at top speed, and has to aim so much further ahead.
            lead.whenMaxPositiveSpeed = 17;
            lead.whenMaxNegativeSpeed = -23;
        });
    }

    static UiButton AddArrow(UiRect screen, string name, int direction)
    {
        var side = new Vector2(direction > 0 ? 1 : 0, .5f);
        var button = screen.AddRoundButton(name, UiTextures.Arrow, Palette.Ocean, ButtonSize, new(-22 * direction, 40), side);
        button.Object.Require("Sign").Transform.LocalScale = new(direction, 1, 1);
        button.FadesWhenDisabled = false;
        button.Clicked += static () => Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_choochoo);
        return button;
    }
}
