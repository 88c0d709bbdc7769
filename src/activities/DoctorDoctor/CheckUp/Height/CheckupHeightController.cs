using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the height check. The player moves a measuring stick along a brick height chart until it rests on the patient's head.
/// Anywhere else, the stick slides down again.
/// </summary>
sealed class CheckupHeightController : Component
{
    /// <summary>Distance that the measuring stick moves when the player taps an arrow button, in local units of the height chart.</summary>
    const float arrowDistance = .2f;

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

    /// <summary>Minimum (X) and maximum (Y) height of the measuring stick for a correct measurement, in world space.</summary>
    public Vector2 correctHeightRange = new(.2f, 1.6f);

    readonly MeasuringStick stick;
    Vector3 baseGroupPosition;

    public CheckupHeightController() => stick = new(this);

    public enum Direction { Up, Down }

    /// <summary>Makes the doctor come in and push the height chart off-screen.</summary>
    public void ClearMeasuringGroup()
    {
        doctor.AppearAt(Room.screenRightPosition.Position with { Z = pushingPosition.Position.Z });
        doctor.EnterScene(pushingPosition, measuringGroup);
    }

    protected override void OnCreated()
    {
        baseGroupPosition = measuringGroup.LocalPosition;
        option.OnReveal += RevealMeasuringGroup;
        option.OnHide += HideMeasuringGroup;
        option.OnReset += ResetOption;
        option.OnTimeout += HandleTimeout;
        upArrow.AddTapHandler(_ => stick.MoveTo(stick.Height + arrowDistance));
        downArrow.AddTapHandler(_ => stick.MoveTo(stick.Height - arrowDistance));
        measuringChart.AddTapHandler(stick.HandleTouchMeasuringChart);
        measuringStick.OnTouch += stick.HandleTouchMeasuringStick;
        measuringStick.AddTapHandler(stick.HandleTouchMeasuringChart);
    }

    void RevealMeasuringGroup()
    {
        measuringGroup.SetShown(true);
        this.SetTriggerBriefly(measuringChartAnimator, "Appear");
        stick.Appear(delay: 2);
    }

    void HideMeasuringGroup()
    {
        if (option.IsComplete) return;
        if (Room.HasLeft)
        {
            // The height chart stays where it is until it is off the screen.
            stick.Stop();
            return;
        }
        ResetOption();
        disappearSmoke.Play();
    }

    void ResetOption()
    {
        stick.Stop();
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
}
