namespace Mobbi.FireRescue;

/// <summary>Arrow at the bottom edge of the screen that points to a mission far below the helicopter.</summary>
public sealed class HelicopterMissionLocator : Component
{
    const float eulerAngleRange = 40;
    const float locatorScaleMultiplier = 1.15f;
    // Vertical distance of the mission from the camera up to which the mission arrow is hidden, in units.
    const float HiddenDistance = 7;
    const float maxHorizontalRange = 30;
    const float minVerticalRange = 4.5f;
    const float maxVerticalRange = 35;

    /// <summary>Maximum horizontal distance of the arrow from the middle of the screen, as a fraction of the screen width.</summary>
    const float EdgeFraction = .34f;

    // Distance from the middle of the screen beyond which the mission arrow counts as being on the left or right side, in canvas units.
    const float MinSideDistance = 150;

    static readonly int promptID = Animator.Hash("Prompt");

    /// <summary>Parent of the arrow's 3D model, which points along the z axis.</summary>
    public UiRect locatorIcon = null!;

    /// <summary>Animator of the arrow, with a "Prompt" trigger.</summary>
    public Animator animator = null!;

    public string default_prompt = "default_prompt";

    Camera mainCam = null!;
    UiRect canvas = null!;
    Vector2 basePosition;
    float xMinEulerAngle;
    float xMaxEulerAngle;
    int previousSide;

    public bool IsShown => locatorIcon.Object.IsActive;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool HasMissionToShow => Game.ActiveMission is { IsComplete: false, Object.IsActiveInHierarchy: true } && !Game.StationActiveMission;

    public void Hide() => locatorIcon.Object.IsActive = false;

    public void HandleTimeout()
    {
        if (Game.ActiveMission is { Object.IsActiveInHierarchy: true } && IsShown) PlayPrompt();
    }

    protected override void OnStarted()
    {
        mainCam = Camera.GetCameraOf(this);
        canvas = this.Require<UiRect>();
        basePosition = locatorIcon.AnchoredPosition;
        float pitch = locatorIcon.Transform.LocalEulerAngles.X;
        xMinEulerAngle = pitch - eulerAngleRange;
        xMaxEulerAngle = pitch + eulerAngleRange;
        Hide();
    }

    protected override void OnLateUpdate()
    {
        if (!Game.IsActiveScene) return;
        if (!HasMissionToShow)
        {
            Hide();
            return;
        }
        var offset = Game.ActiveMission!.Transform.Position - mainCam.Transform.Position;
        if (MathF.Abs(offset.Y) <= HiddenDistance) Hide();
        else ShowToward(offset);
    }

    // Shows the mission arrow for a mission at an offset from the camera. When the arrow appears, it plays its prompt animation.
    void ShowToward(Vector3 offset)
    {
        if (!IsShown)
        {
            locatorIcon.Object.IsActive = true;
            PlayPrompt();
        }
        MoveToSide(offset.X);
        HideOnSideChange();
        ScaleByHeight(MathF.Abs(offset.Y));
        PointAlong(offset);
    }

    void PlayPrompt()
    {
        After(.3f, () =>
        {
            animator.SetTrigger(promptID);
            RunCoroutine(Utils.ResetTrigger(animator, promptID, delay: .1f));
        });
        Sound.RaiseEvent(default_prompt, Transform);
    }

    void MoveToSide(float distance)
    {
        float fraction = MathF.Min(MathF.Abs(distance), maxHorizontalRange) / maxHorizontalRange;
        locatorIcon.AnchoredPosition = basePosition.Add(x: MathF.CopySign(fraction * EdgeFraction * canvas.Width, distance));
    }

    // Hides the mission arrow for one frame when it changes sides, so that it appears on the other side with its prompt animation.
    void HideOnSideChange()
    {
        float x = locatorIcon.AnchoredPosition.X;
        int side = x >= 0 ? 1 : -1;
        if (MathF.Abs(x) > MinSideDistance && side != previousSide) Hide();
        previousSide = side;
    }

    void ScaleByHeight(float height)
    {
        const float MinScale = .4f;
        float clampedHeight = Math.Clamp(height, minVerticalRange, maxVerticalRange);
        float fraction = (clampedHeight - minVerticalRange) / (maxVerticalRange - minVerticalRange);
        locatorIcon.Transform.LocalScale = new(Math.Clamp(1 - fraction, MinScale, 1) * locatorScaleMultiplier);
    }

    // Rotates the mission arrow in the plane of the screen: down, and to the left or right.
    void PointAlong(Vector3 offset)
    {
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.X)));
        locatorIcon.Transform.LocalEulerAngles = new(Math.Clamp(pitch, xMinEulerAngle, xMaxEulerAngle), offset.X >= 0 ? 90 : -90, 0);
    }
}
