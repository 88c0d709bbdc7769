namespace Mobbi.FireRescue;

/// <summary>An arrow at the lower edge of the picture that points down to a mission which the helicopter is high above.</summary>
public sealed class HelicopterMissionLocator : Component
{
    const float eulerAngleRange = 40;
    const float locatorScaleMultiplier = 1.15f;
    const float minimalVerticalDistance = 7;
    const float maxHorizontalRange = 30;
    const float minVerticalRange = 4.5f;
    const float maxVerticalRange = 35;

    /// <summary>The share of the picture's width by which it moves aside.</summary>
    const float EdgeFraction = .34f;

    // Off the middle, in units of the canvas, it counts as being at one side.
    const float MinSideDistance = 150;

    static readonly int promptID = Animator.Hash("Prompt");

    /// <summary>Its toy looks along z, and is flat in x.</summary>
    public UiRect locatorIcon = null!;

    /// <summary>Answers to "Prompt".</summary>
    public Animator animator = null!;

    public string default_prompt = "default_prompt";

    Camera mainCam = null!;
    Vector2 basePosition;
    float xMinEulerAngle;
    float xMaxEulerAngle;
    int previousSide;

    public bool IsShown => locatorIcon.Object.IsActive;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    public void Hide() => locatorIcon.Object.IsActive = false;

    public void HandleTimeout()
    {
        if (Game.ActiveMission is not { Object.IsActiveInHierarchy: true } || !IsShown) return;
        After(.3f, () =>
        {
            animator.SetTrigger(promptID);
            Run(Utils.ResetTrigger(animator, promptID, .1f));
        });
        Sound.Fire(default_prompt, Transform);
    }

    protected override void OnStarted()
    {
        mainCam = Camera.For(this);
        basePosition = locatorIcon.AnchoredPosition;
        float pitch = locatorIcon.Transform.LocalAngles.X;
        xMinEulerAngle = pitch - eulerAngleRange;
        xMaxEulerAngle = pitch + eulerAngleRange;
        Hide();
    }

    protected override void OnLateUpdate()
    {
        if (!Game.IsActiveScene) return;
        var from = mainCam.Transform.Position;
        if (Game.ActiveMission is not { IsComplete: false, Object.IsActiveInHierarchy: true } mission || Game.StationActiveMission
            || MathF.Abs(mission.Transform.Position.Y - from.Y) is var height && height <= minimalVerticalDistance)
        {
            Hide();
            return;
        }
        if (!IsShown)
        {
            locatorIcon.Object.IsActive = true;
            HandleTimeout();
        }
        var offset = mission.Transform.Position - from;
        float width = this.Require<UiRect>().Width;
        float sideOffset = MathF.Min(MathF.Abs(offset.X), maxHorizontalRange) / maxHorizontalRange;
        locatorIcon.AnchoredPosition = basePosition.Add(x: MathF.CopySign(sideOffset * EdgeFraction * width, offset.X));
        HideWhenItChangesSides();
        float scale =
            1 - (Math.Clamp(height, minVerticalRange, maxVerticalRange) - minVerticalRange) / (maxVerticalRange - minVerticalRange);
        locatorIcon.Transform.LocalScale = new(Math.Clamp(scale, .4f, 1) * locatorScaleMultiplier);
        // It points in the plane of the picture, down and to a side.
        float pitch = float.RadiansToDegrees(MathF.Atan2(-offset.Y, MathF.Abs(offset.X)));
        locatorIcon.Transform.LocalAngles = new(Math.Clamp(pitch, xMinEulerAngle, xMaxEulerAngle), offset.X >= 0 ? 90 : -90, 0);
    }

    // It comes back on the other side, with a prompt.
    void HideWhenItChangesSides()
    {
        float x = locatorIcon.AnchoredPosition.X;
        int side = x >= 0 ? 1 : -1;
        if (MathF.Abs(x) > MinSideDistance && side != previousSide) Hide();
        previousSide = side;
    }
}
