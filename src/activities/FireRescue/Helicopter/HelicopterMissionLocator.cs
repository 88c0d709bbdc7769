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

    // Duration for the mission arrow to grow to its full size when it appears, or to shrink before it disappears, in seconds.
    const float GrowSeconds = .25f;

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

    // Size of the mission arrow as a fraction of its full size, which it reaches soon after it has appeared.
    float growth;

    // Scale of the mission arrow at its full size, which depends on the distance of the mission.
    float fullScale;

    public bool IsShown => locatorIcon.Object.IsActive;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool HasMissionToShow => Game.ActiveMission is { IsComplete: false, Object.IsActiveInHierarchy: true } && !Game.StationActiveMission;

    void Hide() => locatorIcon.Object.IsActive = false;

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
        if (Game.IsActiveScene && GetOffsetToMission() is { } offset) PointToward(offset);
        else Shrink();
    }

    // Returns the offset of the mission from the camera, or null if the mission needs no arrow.
    Vector3? GetOffsetToMission()
    {
        if (!HasMissionToShow) return null;
        var offset = Game.ActiveMission!.Transform.Position - mainCam.Transform.Position;
        return MathF.Abs(offset.Y) > HiddenDistance ? offset : null;
    }

    // Shows the mission arrow for a mission at an offset from the camera. When the arrow appears, it plays its prompt animation.
    void PointToward(Vector3 offset)
    {
        float x = GetHorizontalPosition(offset.X);
        int side = x >= 0 ? 1 : -1;
        if (IsShown && side != previousSide && MathF.Abs(x) > MinSideDistance)
        {
            // The arrow disappears, and then appears on the other side with its prompt animation.
            Shrink();
            return;
        }
        if (!IsShown) Appear();
        previousSide = side;
        locatorIcon.AnchoredPosition = basePosition.Add(x: x);
        PointAlong(offset);
        fullScale = GetScale(MathF.Abs(offset.Y));
        GrowTowards(1);
    }

    void Appear()
    {
        growth = 0;
        locatorIcon.Object.IsActive = true;
        PlayPrompt();
    }

    void Shrink()
    {
        if (!IsShown) return;
        GrowTowards(0);
        if (growth == 0) Hide();
    }

    // Lets the mission arrow grow or shrink gradually towards a fraction of its full size.
    void GrowTowards(float target)
    {
        growth = growth.MoveToward(target, Time.Delta / GrowSeconds);
        locatorIcon.Transform.LocalScale = new(fullScale * Easing.Quadratic.Out(growth));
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

    // Returns the distance of the mission arrow from the middle of the screen for a mission at a horizontal distance from the camera.
    float GetHorizontalPosition(float distance)
    {
        float fraction = MathF.Min(MathF.Abs(distance), maxHorizontalRange) / maxHorizontalRange;
        return MathF.CopySign(fraction * EdgeFraction * canvas.Width, distance);
    }

    static float GetScale(float height)
    {
        const float MinScale = .4f;
        float clampedHeight = Math.Clamp(height, minVerticalRange, maxVerticalRange);
        float fraction = (clampedHeight - minVerticalRange) / (maxVerticalRange - minVerticalRange);
        return Math.Clamp(1 - fraction, MinScale, 1) * locatorScaleMultiplier;
    }

    // Rotates the mission arrow in the plane of the screen: down, and to the left or right.
    void PointAlong(Vector3 offset)
    {
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.X)));
        locatorIcon.Transform.LocalEulerAngles = new(Math.Clamp(pitch, xMinEulerAngle, xMaxEulerAngle), offset.X >= 0 ? 90 : -90, 0);
    }
}
