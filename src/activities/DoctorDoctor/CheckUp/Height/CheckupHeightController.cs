using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// A chart of bricks beside the patient. Its stick keeps sliding down, until the child brings it to rest at the top of the head.
/// </summary>
sealed class CheckupHeightController : Component
{
    const float minHeight = .1f;
    const float maxHeight = 1.7f;
    const float minDuration = .1f;
    const float maxDuration = .4f;
    const float rotationSpeed = 10;
    const float arrowDistance = .2f;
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
    public KeyCurve bounceCurve = new((0, 0), (.25f, 1), (.55f, -.3f), (.8f, .15f), (1, 0));

    /// <summary>In units of the world, without its ends.</summary>
    public Vector2 correctHeightRange = new(.2f, 1.6f);

    Direction dragDirection;
    Vector3 baseGroupPosition;

    // The stick does one thing at a time: it appears, moves, follows, bounces or rests.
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
        upArrow.WhenTapped(_ => Adjust(Height + arrowDistance, Direction.Up));
        downArrow.WhenTapped(_ => Adjust(Height - arrowDistance, Direction.Down));
        measuringChart.WhenTapped(HandleTouchMeasuringChart);
        measuringStick.OnTouch += HandleTouchMeasuringStick;
    }

    static float ClampHeight(float height) => Math.Clamp(height, minHeight, maxHeight);

    float? HeightUnder(PointerEvent pointer) =>
        DragPlane.Through(measuringStickPivot.Position).PointUnder(pointer, Camera.Main) is { } point
            ? ClampHeight(measuringGroup.PointFromWorld(point).Y) : null;

    void RevealMeasuringGroup()
    {
        measuringGroup.SetShown(true);
        this.Trigger(measuringChartAnimator, "Appear");
        After(ref stickMove, 2, () =>
        {
            measuringStickPivot.SetShown(true);
            Height = maxHeight;
            stickMove = Run(measuringStickPivot.Grow(0, 1, .6f, .8f, SlideDown, Easing.Back.Out));
        });
    }

    void HideMeasuringGroup()
    {
        if (option.IsComplete) return;
        if (Room.HasLeft)
        {
            // It stands there until it is out of sight.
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
        if (HeightUnder(pointer) is { } target) Adjust(target, target < Height ? Direction.Down : Direction.Up);
    }

    void Adjust(float target, Direction direction)
    {
        if (!CanBeMoved || measuringStick.IsDragging) return;
        Room.PlayResponse(AudioID.MeasuringStickAdjust);
        float way = MathF.Abs(ClampHeight(target) - ClampHeight(Height));
        MoveTo(ClampHeight(target), Utils.RemapValue(way, minHeight, maxHeight, minDuration, maxDuration), direction);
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
            BounceOut(dragDirection == Direction.Up ? Direction.Down : Direction.Up);
        }
    }

    void SlideDown() => MoveTo(minHeight, 2.8f, Direction.Down);

    void MoveTo(float target, float duration, Direction direction)
    {
        float start = ClampHeight(Height);
        measuringStickPivot.SetScale(1);
        Over(ref stickMove, duration, t => Height = Blend.Lerp(start, target, t), () =>
        {
            if (target.NearlyEquals(minHeight)) Room.PlayAudio(AudioID.MeasuringStickLand);
            BounceOut(direction);
        });
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        while (measuringStick.IsDragging)
        {
            if (HeightUnder(pointer) is { } height)
            {
                dragDirection = pointer.Delta.Y >= 0 ? Direction.Up : Direction.Down;
                Height = Blend.Lerp(Height, height, rotationSpeed * Time.Delta);
            }
            yield return Wait.Frame;
        }
    }

    void BounceOut(Direction direction)
    {
        const float Bounce = .4f, UntilPop = .65f;
        float rest = Height;
        float recoil = direction == Direction.Up ? -.05f : .05f;
        float height = measuringStickPivot.Position.Y;
        bool isCorrect = height > correctHeightRange.X && height < correctHeightRange.Y;
        if (isCorrect) option.Succeed(UntilPop);
        stickMove = Over(Bounce, t => Height = rest + bounceCurve.Evaluate(t) * recoil,
            onComplete: () => stickMove = isCorrect ? After(UntilPop - Bounce, Pop) : After(timeoutDelay - Bounce, SlideDown));
    }

    void Pop()
    {
        Run(measuringStickPivot.Grow(1, 1, .3f, .3f));
        stickMove = After(2, ClearMeasuringGroup);
    }

    void ClearMeasuringGroup()
    {
        doctor.AppearAt(Room.screenRightPosition.Position with { Z = pushingPosition.Position.Z });
        doctor.EnterScene(pushingPosition, measuringGroup);
    }
}
