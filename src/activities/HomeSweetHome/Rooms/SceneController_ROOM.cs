namespace Mobbi.HomeSweetHome;

/// <summary>Controller of the rooms sub-scene, a house with five rooms. Each room has a button that moves the camera there.</summary>
public sealed class SceneController_ROOM : AbstractSceneController<SceneController_ROOM>
{
    /// <summary>Height of the background town relative to the floor of the current room, in units.</summary>
    public const float TownLevel = -1.6f;

    /// <summary>Time that all room buttons are disabled after a tap on one of them, in seconds.</summary>
    const float ButtonCooldown = 2;

    public float cameraMoveDuration = .5f;

    /// <summary>Room buttons, which move the camera to their room. Each visit starts in the room of the first button.</summary>
    public List<UITottleButton_ROOM> canvasButtons = [];

    public SoundSource music = null!;

    /// <summary>Town in the background, which follows the camera to look far away.</summary>
    public Transform town = null!;

    Coroutine? buttonCooldown;

    public CameraIntrestPoint_ROOM? CurrentIntrestPoint { get; private set; }

    SubSceneCamera HouseCamera => SubSceneSession.FindFor(this).Camera;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        SetButtonsInteractive(true);
        GoTo(canvasButtons[0]);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        PlayMusicLoop();
        PlayAmbientSound();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        // The room is left before the music stops, because turning off its radio restarts the music.
        CurrentIntrestPoint?.OnLeaveIntrestPoint();
        CurrentIntrestPoint = null;
        StopMusicLoop();
        StopAmbience();
    }

    public override void HandleTimeOut()
    {
        if (CurrentIntrestPoint?.mainProp is { } prop) prop.Prompt();
        else CurrentIntrestPoint?.WaveForCamera();
    }

    public bool IsThisTheCurrentIntrestPoint(CameraIntrestPoint_ROOM room) => CurrentIntrestPoint == room;

    public void PlayMusicLoop()
    {
        if (BackgroundMusic.IsAllowed) music.Play();
    }

    public void StopMusicLoop() => music.Stop();

    /// <summary>
    /// Moves the camera away from its default position in a room, or back to it. Has no effect if another room is in view.
    /// </summary>
    /// <param name="direction">Offset from the default position. Omit to move the camera back.</param>
    public void MoveCameraAside(CameraIntrestPoint_ROOM room, Vector3 direction = default)
    {
        if (CurrentIntrestPoint == room) HouseCamera.MoveTo(GetCameraPose(room).Moved(direction), cameraMoveDuration);
    }

    protected override void OnStarted()
    {
        foreach (var portrait in canvasButtons) portrait.button.Clicked += () => HandleButton(portrait);
        base.OnStarted();
    }

    void HandleButton(UITottleButton_ROOM portrait)
    {
        Sound.PlayIfIdle(SFX.hh_ui_button_press);
        GoTo(portrait);
        SetButtonsInteractive(false);
        After(ref buttonCooldown, ButtonCooldown, () => SetButtonsInteractive(true));
    }

    /// <summary>Moves the camera to the room of a button. If the room is already in view, its characters wave instead.</summary>
    void GoTo(UITottleButton_ROOM portrait)
    {
        foreach (var other in canvasButtons) other.SetImage(other == portrait);
        var room = portrait.intrestPoint;
        if (room == CurrentIntrestPoint)
        {
            room.WaveForCamera();
            return;
        }
        bool isFirstRoom = CurrentIntrestPoint is null;
        CurrentIntrestPoint?.OnLeaveIntrestPoint();
        CurrentIntrestPoint = room;
        if (isFirstRoom) ShowRoom(room);
        else MoveCameraToRoom(room);
        room.OnEnterIntrestPoint();
    }

    void ShowRoom(CameraIntrestPoint_ROOM room)
    {
        HouseCamera.Pose = GetCameraPose(room);
        town.Position = town.Position with { Y = GetTownY(room) };
    }

    void MoveCameraToRoom(CameraIntrestPoint_ROOM room)
    {
        Sound.PlayIfIdle(SFX.hh_camera_swish);
        HouseCamera.MoveTo(GetCameraPose(room), cameraMoveDuration);
        town.MoveTo(cameraMoveDuration, y: GetTownY(room)).WithEase(Ease.InOutSine);
        PlayAmbientSound();
    }

    CameraPose GetCameraPose(CameraIntrestPoint_ROOM room) => HouseCamera.DefaultPose.Moved(y: room.Transform.Position.Y);

    static float GetTownY(CameraIntrestPoint_ROOM room) => room.Transform.Position.Y + TownLevel;

    void SetButtonsInteractive(bool value)
    {
        foreach (var portrait in canvasButtons) portrait.button.IsInteractable = value;
    }

    void PlayAmbientSound()
    {
        StopAmbience();
        if (!IsActiveScene) return;
        bool isOutside = CurrentIntrestPoint is { isOutdoors: true };
        Sound.PlayIfIdle(isOutside ? SFX.hh_ambience_rooftop_suburbs_loop : SFX.hh_ambience_house_activeinterior_loop);
    }

    static void StopAmbience()
    {
        Sound.FadeOut(SFX.hh_ambience_rooftop_suburbs_loop, seconds: .3f);
        Sound.FadeOut(SFX.hh_ambience_house_activeinterior_loop, seconds: .3f);
    }
}
