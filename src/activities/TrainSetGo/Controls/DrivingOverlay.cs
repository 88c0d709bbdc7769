using Quillmark.UI;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the on-screen buttons, and the clouds that cover the screen while the train teleports.</summary>
static class DrivingOverlay
{
    const float ButtonSize = 104;

    /// <summary>Adds the main controller of the railway line, with its buttons and cloud transition.</summary>
    public static SceneController_TSG AddDrivingOverlay(this Scene scene, CameraFocusPoint focus)
    {
        var root = scene.Add("Buttons").Add<UiRoot>(root => root.ReferenceSize = new(1280, 720));
        var screen = root.Rect.AddChild("Safe area").FillParent();
        screen.Add<SafeAreaBoundsSetter>();
        var controller = AddController(scene, screen, focus);
        HideButtons(controller);
        var homeButton = screen.AddRoundButton("Home", UiTextures.House, Palette.Poppy, ButtonSize, new(28, -24), new(0, 1));
        homeButton.Clicked += controller.NavigateHome;
        return controller;
    }

    static SceneController_TSG AddController(Scene scene, UiRect screen, CameraFocusPoint focus) =>
        scene.Add("Line").Add<SceneController_TSG>(controller =>
        {
            controller.cameraFocusPoint = focus;
            controller.transitionWipe = TransitionWipe.AddTo(scene);
            controller.numberVOController = controller.Object.AddChild("Numbers").Add<NumberVOController_TSG>();
            controller.drivingControlsPanel = screen.AddDrivingControls();
            controller.stopButton = controller.drivingControlsPanel.stopButton.Require<UiButton>();
            controller.backButton =
                screen.AddRoundButton("Back", UiTextures.ReturnArrow, Palette.Ocean, ButtonSize, new(-28, -24), new(1, 1));
            controller.navigationButtons = [AddArrow(screen, "Previous station", -1), AddArrow(screen, "Next station", 1)];
        });

    /// <summary>Hides the buttons that fade in only when they are needed.</summary>
    static void HideButtons(SceneController_TSG controller)
    {
        UiButton[] hiddenButtons = [controller.stopButton, controller.backButton, .. controller.navigationButtons];
        foreach (var button in hiddenButtons) button.Add<UiGroup>().Alpha = 0;
        controller.backButton.Object.IsActive = false;
        controller.stopButton.Object.IsActive = false;
    }

    /// <summary>Connects the on-screen buttons and the camera to the train.</summary>
    public static void ConnectTrain(this Scene scene, SceneController_TSG controller, TrainController_TSG train)
    {
        controller.stopButton.Clicked += train.Brake;
        controller.navigationButtons[0].Clicked += train.FastBackward;
        controller.navigationButtons[1].Clicked += train.FastForward;
        scene.Find("Camera")!.Require<DynamicCamera>().targetTransform = train.Transform;
        controller.Add<LookAheadCamera>(camera =>
        {
            camera.train = train;
            camera.cameraFocus = controller.cameraFocusPoint;
            camera.focusHeight = RailwayCamera.FocusHeight - RailwayTracks.TrainHeight;
            // The smoothed camera lags behind its focus at top speed, so the focus has to be further ahead.
            camera.whenMaxPositiveSpeed = 17;
            camera.whenMaxNegativeSpeed = -23;
        });
    }

    static UiButton AddArrow(UiRect screen, string name, int direction)
    {
        var anchor = new Vector2(direction > 0 ? 1 : 0, .5f);
        var button = screen.AddRoundButton(name, UiTextures.Arrow, Palette.Ocean, ButtonSize, new(-22 * direction, 40), anchor);
        button.Object.Require("Sign").Transform.LocalScale = new(direction, 1, 1);
        button.FadesWhenDisabled = false;
        button.Clicked += static () => Audio_TrainSetGo.PlaySound(Audio_TrainSetGo.SFX.tsg_train_choochoo);
        return button;
    }
}
