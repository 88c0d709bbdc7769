namespace Mobbi.Treehouse;

/// <summary>
/// Winch with a basket on a rope, which carries figures and props up and down. Can have a crank, which turns as the basket moves.
/// </summary>
public sealed class WinchSystem_TH : BaseProp, IRepositionable
{
    // Rotation speed of the crank that moves the basket, in degrees per second.
    const float CrankSpeed = 200;

    public Transform bottomPos = null!;
    public Transform topPos = null!;

    /// <summary>Attach point inside the basket for a figure or prop.</summary>
    public AttachPoint winchAttachPoint = null!;

    /// <summary>Stops for the basket when the player turns the crank, from top to bottom.</summary>
    public List<Transform> steps = [];

    public LineRenderer lineRenderer = null!;

    /// <summary>Top end of the rope that the basket hangs from.</summary>
    public Transform stringStart = null!;

    /// <summary>Bottom end of the rope, where the basket is attached.</summary>
    public Transform hookTop = null!;

    public Ease easing = Ease.InOutSine;

    /// <summary>Time that the basket takes to move between the top and the bottom, in seconds.</summary>
    public float Duration = 5;

    /// <summary>Crank that the player can move the basket with, or null.</summary>
    public BaseProp? coil;

    /// <summary>Spot on the lower floor for getting in and out of the basket. Null if the winch is not in a dream tree.</summary>
    public CheckPoint? jumpPoint0;

    /// <summary>Spot on the upper floor for getting in and out of the basket. Null if the winch is not in a dream tree.</summary>
    public CheckPoint? jumpPoint1;

    Tweener? movement;
    float coilDirection = 1;

    public bool IsOccupied => winchAttachPoint.Attached is not null;

    public bool IsMoving => movement is { IsAlive: true };

    bool IRepositionable.CanStepAside => false;

    /// <summary>Whether figures have to keep clear of the basket, so that the player can tap it.</summary>
    bool IRepositionable.IsStationary => coil is not null && !IsMoving && IsAtBottom();

    /// <summary>Index of the basket's current stop in <see cref="steps"/>.</summary>
    public int CurrentStep { get; set; }

    protected override void OnStarted()
    {
        CurrentStep = 0;
        lineRenderer.AttachEnds(stringStart, hookTop);
    }

    /// <summary>Moves the basket to a position. Touches are disabled until it arrives.</summary>
    /// <param name="coilRotation">Direction in which the crank turns: 1 or -1.</param>
    /// <param name="duration">Duration in seconds, or 0 to move the basket instantly.</param>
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

    /// <summary>Lowers the basket by a number of stops (see <see cref="steps"/>), at most to the bottom.</summary>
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

    /// <summary>Moves the basket to the top instantly.</summary>
    public void ResetWinchPosition()
    {
        Halt();
        Transform.SetPose(topPos.Position, topPos.Rotation);
        CurrentStep = 0;
    }

    /// <summary>Stops the basket where it is.</summary>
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
