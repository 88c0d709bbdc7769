namespace Mobbi.Treehouse;

/// <summary>A basket on a rope, with a crank that turns while it moves. Figures and things ride in it.</summary>
public sealed class WinchSystem_TH : BaseProp, IRepositionable
{
    // Degrees a second.
    const float CrankSpeed = 200;

    public Transform bottomPos = null!;
    public Transform topPos = null!;

    /// <summary>Inside the basket.</summary>
    public AttachPoint winchAttachPoint = null!;

    /// <summary>Where the crank stops it, from the top down. The first is the top itself.</summary>
    public List<Transform> steps = [];

    public LineRenderer lineRenderer = null!;

    /// <summary>The ends of the rope.⧉2</summary>
    public Transform stringStart = null!;
    public Transform hookTop = null!;

    public Ease easing = Ease.InOutSine;

    /// <summary>Seconds for the whole way.</summary>
    public float Duration = 5;

    /// <summary>The crank, for those that have one to touch.</summary>
    public BaseProp? coil;

    /// <summary>Where a figure stands to get in, on the lower and on the upper floor.⧉2</summary>
    public CheckPoint? jumpPoint0;
    public CheckPoint? jumpPoint1;

    Tweener? move;
    float coilDirection = 1;

    public bool IsOccupied => winchAttachPoint.Attached is not null;

    public bool IsMoving => move is { IsAlive: true };

    bool IRepositionable.CanStepAside => false;

    /// <summary>Whoever hides a basket that children tap steps aside.</summary>
    bool IRepositionable.IsStationary => coil is not null && !IsMoving && IsAtBottom();

    /// <summary>How many stops it has come down.</summary>
    public int CurrentStep { get; set; }

    /// <summary>Nobody touches it on its way.</summary>
    /// <param name="coilRotation">1 or -1: which way the crank turns.</param>
    public void MoveToPos(Transform pos, float duration, float coilRotation = 1, Action? onComplete = null)
    {
        Halt();
        SetTouchable(false);
        coilDirection = coilRotation;
        if (duration <= 0)
        {
            Transform.Position = pos.Position;
            Arrive();
        }
        else
        {
            Sound.PlayIfIdle(SFX.th_winch_loop, Transform);
            move = Transform.MoveTo(pos.Position, duration).Eased(easing).WhenDone(Arrive);
        }

        void Arrive()
        {
            move = null;
            SetTouchable(true);
            if (duration > 0)
            {
                Sound.Stop(SFX.th_winch_loop, Transform);
                Sound.PlayIfIdle(SFX.th_winch_stop, Transform);
            }
            onComplete?.Invoke();
        }
    }

    /// <summary>To a later stop, or to the bottom if there is none.</summary>
    public void MoveDownSteps(int numSteps, float duration, Action? onComplete = null)
    {
        int next = CurrentStep + numSteps;
        bool isStop = next >= 0 && next < steps.Count;
        MoveToPos(isStop ? steps[next] : bottomPos, duration, 1, () =>
        {
            onComplete?.Invoke();
            if (isStop) CurrentStep = next;
        });
    }

    /// <summary>At the top at once, wherever it was going.</summary>
    public void ResetWinchPosition()
    {
        Halt();
        Transform.SetPose(topPos.Position, topPos.Rotation);
        CurrentStep = 0;
    }

    /// <summary>Stays where it is.</summary>
    public void Halt()
    {
        move?.Kill();
        move = null;
        Sound.Stop(SFX.th_winch_loop, Transform);
        SetTouchable(true);
    }

    public bool IsAtBottom() =>
        MathF.Abs(Transform.Position.Y - bottomPos.Position.Y) <= MathF.Abs(Transform.Position.Y - topPos.Position.Y);

    protected override void OnStarted()
    {
        CurrentStep = 0;
        lineRenderer.AttachEnds(stringStart, hookTop);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsMoving && coil is not null) coil.Transform.LocalRotation *= Angle.Euler(0, 0, coilDirection * CrankSpeed * Time.Delta);
    }

    void SetTouchable(bool value)
    {
        IsTouchable = value;
        if (coil is not null) coil.IsTouchable = value;
    }
}
