using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the height check. The player moves a measuring stick along a chart of bricks until it rests on the patient's head.
/// Anywhere else, the stick slides down again.
/// </summary>
sealed class CheckupHeightController : Component
{
    /// <summary>Minimum height of the measuring stick, in local units of the height chart.</summary>
    const float minHeight = .1f;

    /// <summary>Maximum height of the measuring stick, in local units of the height chart.</summary>
    const float maxHeight = 1.7f;

    /// <summary>Minimum duration of the measuring stick's movement after a tap, in seconds.</summary>
    const float minDuration = .1f;

    /// <summary>Maximum duration of the measuring stick's movement after a tap, in seconds.</summary>
    const float maxDuration = .4f;

    /// <summary>
    /// Smoothing rate at which the dragged measuring stick follows the pointer, per second. The higher the rate, the closer the stick
    /// follows.
    /// </summary>
    const float rotationSpeed = 10;

    /// <summary>Distance by which an arrow button moves the measuring stick, in local units of the height chart.</summary>
    const float arrowDistance = .2f;

    /// <summary>Delay between the release of the measuring stick and its slide down the chart, in seconds.</summary>
    const float timeoutDelay = 1.4f;

    public CheckupOption option = null!;
    public MobbiTouchInput upArrow = null!;
    public MobbiTouchInput downArrow = null!;
    public MobbiTouchInput measuringStick = null!;
    public MobbiTouchInput measuringChart = null!;
    public CheckupDoctor doctor = null!;
    public ParticleSystem disappearSmoke = null!;
    public Transform pushingPosition = null!;
    public Transform measuringGroup = null!;
    public Transform measuringStickPivot = null!;
    public Animator measuringChartAnimator = null!;
    public KeyframeCurve bounceCurve = new((0, 0), (.25f, 1), (.55f, -.3f), (.8f, .15f), (1, 0));

    /// <summary>Minimum and maximum height of the measuring stick at which the measurement is correct, in world space.</summary>
    public Vector2 correctHeightRange = new(.2f, 1.6f);

    /// <summary>Direction of the last pointer movement. When released, the measuring stick bounces in the opposite direction.</summary>
    Direction dragDirection;

    Vector3 baseGroupPosition;

    // Current coroutine of the measuring stick: appearance, movement, drag, bounce or pause.
    Coroutine? stickMove;

    public enum Direction { Up, Down }

    float Height
    {
        get => measuringStickPivot.LocalPosition.Y;
        set => measuringStickPivot.LocalPosition = measuringStickPivot.LocalPosition with { Y = value };
    }

    bool CanBeMoved => measuringStickPivot.IsShown() && option is { IsComplete: false, IsActive: true };

    protected override void OnCreated()
    {
        baseGroupPosition = measuringGroup.LocalPosition;
        option.OnReveal += RevealMeasuringGroup;
        option.OnHide += HideMeasuringGroup;
        option.OnReset += ResetOption;
        option.OnTimeout += HandleTimeout;
        upArrow.AddTapHandler(_ => SetHeight(Height + arrowDistance));
        downArrow.AddTapHandler(_ => SetHeight(Height - arrowDistance));
        measuringChart.AddTapHandler(HandleTouchMeasuringChart);
        measuringStick.OnTouch += HandleTouchMeasuringStick;
    }

    static float ClampHeight(float height) => Math.Clamp(height, minHeight, maxHeight);

    static Direction GetOpposite(Direction direction) => direction == Direction.Up ? Direction.Down : Direction.Up;

    /// <summary>
    /// Returns the height on the height chart to which the pointer points. Null if the pointer's ray does not hit the plane of the chart.
    /// </summary>
    float? GetHeightUnder(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(measuringStickPivot.Position);
        if (plane.GetPointUnder(pointer, Camera.Main) is not { } point) return null;
        return ClampHeight(measuringGroup.PointFromWorld(point).Y);
    }

    void RevealMeasuringGroup()
    {
        measuringGroup.SetShown(true);
        this.Trigger(measuringChartAnimator, "Appear");
        After(ref stickMove, seconds: 2, () =>
        {
            measuringStickPivot.SetShown(true);
            Height = maxHeight;
            stickMove = RunCoroutine(measuringStickPivot.Grow(from: 0, to: 1, arc: .6f, seconds: .8f, SlideDown, Easing.Back.Out));
        });
    }

    void HideMeasuringGroup()
    {
        if (option.IsComplete) return;
        if (Room.HasLeft)
        {
            // The height chart stays where it is until it is off the screen.
            stickMove?.Stop();
            return;
        }
        ResetOption();
        disappearSmoke.Play();
    }

    void ResetOption()
    {
        stickMove?.Stop();
        measuringGroup.Parent = Transform;
        measuringGroup.LocalPosition = baseGroupPosition;
        measuringGroup.LocalRotation = Quaternion.Identity;
        CanvasPictures.Hide([measuringGroup, measuringStickPivot, doctor]);
    }

    void HandleTimeout()
    {
        upArrow.ShakeForAttention(15 * CanvasPictures.RandomSign());
        downArrow.ShakeForAttention(15 * CanvasPictures.RandomSign());
    }

    void HandleTouchMeasuringChart(PointerEvent pointer)
    {
        if (GetHeightUnder(pointer) is { } height) SetHeight(height);
    }

    void SetHeight(float requestedHeight)
    {
        if (!CanBeMoved || measuringStick.IsDragging) return;
        Room.PlayResponse(AudioID.MeasuringStickAdjust);
        var direction = requestedHeight < Height ? Direction.Down : Direction.Up;
        float targetHeight = ClampHeight(requestedHeight);
        float distance = MathF.Abs(targetHeight - ClampHeight(Height));
        float duration = Utils.RemapValue(distance, minHeight, maxHeight, minDuration, maxDuration);
        MoveTo(targetHeight, duration, direction);
    }

    void HandleTouchMeasuringStick(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!CanBeMoved) return;
        if (type == MobbiTouchInputType.DragBegin)
        {
            Room.CancelTimeout();
            Room.PlayAudio(AudioID.MeasuringStickAdjust);
            measuringStickPivot.SetScale(1);
            Restart(ref stickMove, Follow(pointer!));
        }
        else if (type == MobbiTouchInputType.DragEnd)
        {
            Room.ResetTimeout();
            BounceOut(GetOpposite(dragDirection));
        }
    }

    void SlideDown() => MoveTo(minHeight, duration: 2.8f, Direction.Down);

    void MoveTo(float targetHeight, float duration, Direction direction)
    {
        float startHeight = ClampHeight(Height);
        measuringStickPivot.SetScale(1);
        Over(ref stickMove, duration, t => Height = Blend.Lerp(startHeight, targetHeight, t), () =>
        {
            if (targetHeight.NearlyEquals(minHeight)) Room.PlayAudio(AudioID.MeasuringStickLand);
            BounceOut(direction);
        });
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        while (measuringStick.IsDragging)
        {
            if (GetHeightUnder(pointer) is { } pointerHeight)
            {
                dragDirection = pointer.Delta.Y >= 0 ? Direction.Up : Direction.Down;
                Height = Blend.Lerp(Height, pointerHeight, rotationSpeed * Time.Delta);
            }
            yield return Wait.NextFrame;
        }
    }

    /// <summary>
    /// Ends a movement of the measuring stick with a bounce. Afterwards, the height check is complete or the stick slides down again.
    /// </summary>
    void BounceOut(Direction direction)
    {
        const float BounceSeconds = .4f, PopDelay = .65f;
        float restHeight = Height;
        float recoil = direction == Direction.Up ? -.05f : .05f;
        bool isCorrect = IsAtCorrectHeight();
        if (isCorrect) option.Complete(PopDelay);
        stickMove = Over(BounceSeconds, t => Height = restHeight + bounceCurve.Evaluate(t) * recoil, onComplete: () =>
        {
            if (isCorrect) stickMove = After(PopDelay - BounceSeconds, Pop);
            else stickMove = After(timeoutDelay - BounceSeconds, SlideDown);
        });
    }

    bool IsAtCorrectHeight()
    {
        float height = measuringStickPivot.Position.Y;
        return height > correctHeightRange.X && height < correctHeightRange.Y;
    }

    void Pop()
    {
        RunCoroutine(measuringStickPivot.Grow(from: 1, to: 1, arc: .3f, seconds: .3f));
        stickMove = After(2, ClearMeasuringGroup);
    }

    /// <summary>Makes the doctor come in and push the height chart off the screen.</summary>
    void ClearMeasuringGroup()
    {
        doctor.AppearAt(Room.screenRightPosition.Position with { Z = pushingPosition.Position.Z });
        doctor.EnterScene(pushingPosition, measuringGroup);
    }
}
