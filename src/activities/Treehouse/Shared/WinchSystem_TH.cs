namespace Mobbi.Treehouse;

/// <summary>
/// Component for a winch: a basket on a rope that carries figures and props up and down. It can have a crank, which rotates during the
/// movement.
/// </summary>
public sealed class WinchSystem_TH : BaseProp, IRepositionable
{
    // Rotation speed of the crank that moves the basket, in degrees per second.
    const float CrankSpeed = 200;

    public Transform bottomPos = null!;
    public Transform topPos = null!;

    /// <summary>Attach point for figures and props inside the basket.</summary>
    public AttachPoint winchAttachPoint = null!;

    /// <summary>Positions at which the basket stops when the player turns the crank, from top to bottom.</summary>
    public List<Transform> steps = [];

    public LineRenderer lineRenderer = null!;

    /// <summary>Upper end of the rope from which the basket hangs.</summary>
    public Transform stringStart = null!;

    /// <summary>Lower end of the rope, where it is attached to the basket.</summary>
    public Transform hookTop = null!;

    public Ease easing = Ease.InOutSine;

    /// <summary>Duration of the basket's movement from top to bottom, in seconds.</summary>
    public float Duration = 5;

    /// <summary>Crank with which the player can move the basket, or null.</summary>
    public BaseProp? coil;

    /// <summary>Point on the lower floor where figures get in and out of the basket. Null if the winch is not in a dream tree.</summary>
    public CheckPoint? jumpPoint0;

    /// <summary>Point on the upper floor where figures get in and out of the basket. Null if the winch is not in a dream tree.</summary>
    public CheckPoint? jumpPoint1;

    Tweener? movement;
    float coilDirection = 1;

    public bool IsOccupied => winchAttachPoint.Attached is not null;

    public bool IsMoving => movement is { IsAlive: true };

    bool IRepositionable.CanStepAside => false;

    /// <summary>Whether loose objects move out of the way of this basket, so that the player can tap it.</summary>
    bool IRepositionable.IsStationary => coil is not null && !IsMoving && IsAtBottom();

    /// <summary>Index of the basket's current position in <see cref="steps"/>.</summary>
    public int CurrentStep { get; set; }

    protected override void OnStarted()
    {
        CurrentStep = 0;
        lineRenderer.AttachEnds(stringStart, hookTop);
    }

    /// <summary>Moves the basket to a position, and disables touches until it has arrived.</summary>
    /// <param name="coilRotation">Direction of rotation of the crank: 1 or -1.</param>
    /// <param name="duration">Duration in seconds, or 0 to move the basket immediately.</param>
    public void MoveToPos(Transform target, float duration, float coilRotation = 1, Action? onComplete = null)
    {
        Halt();
        SetTouchable(false);
        coilDirection = coilRotation;
        if (duration <= 0)
        {
            Transform.Position = target.Position;
            SetTouchable(true);
            onComplete?.Invoke();
            return;
        }
        Sound.PlayIfIdle(SFX.th_winch_loop, Transform);
        movement = Transform.MoveTo(target.Position, duration).WithEase(easing).WhenDone(() =>
        {
            movement = null;
            SetTouchable(true);
            Sound.Stop(SFX.th_winch_loop, Transform);
            Sound.PlayIfIdle(SFX.th_winch_stop, Transform);
            onComplete?.Invoke();
        });
    }

    void SetTouchable(bool value)
    {
        IsTouchable = value;
        if (coil is not null) coil.IsTouchable = value;
    }

    /// <summary>Moves the basket down by a number of positions in <see cref="steps"/>, but at most to the bottom.</summary>
    public void MoveDownSteps(int numSteps, float duration, Action? onComplete = null)
    {
        int nextStep = CurrentStep + numSteps;
        bool isIntermediateStep = nextStep >= 0 && nextStep < steps.Count;
        MoveToPos(isIntermediateStep ? steps[nextStep] : bottomPos, duration, coilRotation: 1, () =>
        {
            onComplete?.Invoke();
            if (isIntermediateStep) CurrentStep = nextStep;
        });
    }

    /// <summary>Moves the basket to the top immediately.</summary>
    public void ResetWinchPosition()
    {
        Halt();
        Transform.SetPose(topPos.Position, topPos.Rotation);
        CurrentStep = 0;
    }

    /// <summary>Stops the basket at its current position.</summary>
    public void Halt()
    {
        movement?.Kill();
        movement = null;
        Sound.Stop(SFX.th_winch_loop, Transform);
        SetTouchable(true);
    }

    public bool IsAtBottom() =>
        MathF.Abs(Transform.Position.Y - bottomPos.Position.Y) <= MathF.Abs(Transform.Position.Y - topPos.Position.Y);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsMoving && coil is not null) coil.Transform.LocalRotation *= Angle.Euler(0, 0, coilDirection * CrankSpeed * Time.Delta);
    }
}
