namespace Mobbi.HomeSweetHome;

/// <summary>A tall house in section: five portraits bring the camera from room to room.</summary>
public sealed class SceneController_ROOM : AbstractSceneController<SceneController_ROOM>
{
    /// <summary>From the floor of the room that is seen to the foot of the town.</summary>
    public const float TownLevel = -1.6f;

    const float ButtonCooldown = 2;

    public float cameraMoveDuration = .5f;

    /// <summary>The first is the kitchen, where each visit begins.</summary>
    public List<UITottleButton_ROOM> canvasButtons = [];

    public SoundSource music = null!;

    /// <summary>Seen over the parapets, and so far away that it keeps its place in the picture.</summary>
    public Transform town = null!;

    Coroutine? resting;

    public CameraIntrestPoint_ROOM? CurrentIntrestPoint { get; private set; }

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
        // First the room: its radio would bring the music back.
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

    /// <summary>Looks aside from where the room is seen as a rule, if it is that room; without a way, back.</summary>
    public void LookAside(CameraIntrestPoint_ROOM room, Vector3 direction = default)
    {
        if (CurrentIntrestPoint == room) SubSceneSession.Of(this).Camera.MoveTo(PoseOf(room).Moved(direction), cameraMoveDuration);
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
        After(ref resting, ButtonCooldown, () => SetButtonsInteractive(true));
    }

    void GoTo(UITottleButton_ROOM portrait)
    {
        foreach (var other in canvasButtons) other.SetImage(other == portrait);
        var room = portrait.intrestPoint;
        if (room == CurrentIntrestPoint)
        {
            room.WaveForCamera();
            return;
        }
        bool comesIn = CurrentIntrestPoint is null;
        CurrentIntrestPoint?.OnLeaveIntrestPoint();
        CurrentIntrestPoint = room;
        var camera = SubSceneSession.Of(this).Camera;
        if (comesIn)
        {
            camera.Pose = PoseOf(room);
            town.Position = town.Position with { Y = room.Transform.Position.Y + TownLevel };
        }
        else
        {
            Sound.PlayIfIdle(SFX.hh_camera_swish);
            camera.MoveTo(PoseOf(room), cameraMoveDuration);
            town.MoveTo(cameraMoveDuration, y: room.Transform.Position.Y + TownLevel).Eased(Ease.InOutSine);
            PlayAmbientSound();
        }
        room.OnEnterIntrestPoint();
    }

    CameraPose PoseOf(CameraIntrestPoint_ROOM room) => SubSceneSession.Of(this).Camera.DefaultPose.Moved(y: room.Transform.Position.Y);

    void SetButtonsInteractive(bool value)
    {
        foreach (var portrait in canvasButtons) portrait.button.IsInteractable = value;
    }

    void PlayAmbientSound()
    {
        StopAmbience();
        if (!IsActiveScene) return;
        bool isOutside = CurrentIntrestPoint is { isOnTheRoof: true };
        Sound.PlayIfIdle(isOutside ? SFX.hh_ambience_rooftop_suburbs_loop : SFX.hh_ambience_house_activeinterior_loop);
    }

    static void StopAmbience()
    {
        Sound.FadeOut(SFX.hh_ambience_rooftop_suburbs_loop, .3f);
        Sound.FadeOut(SFX.hh_ambience_house_activeinterior_loop, .3f);
    }
}
