namespace Mobbi.SpaceExplorers;

/// <summary>
/// Astronaut on the launch pad, who jumps into the upright shuttle when tapped. The player can also drag the astronaut there.
/// </summary>
public class BO_Astronaut : Human
{
    /// <summary>Maximum x coordinate for dragging the astronaut, just in front of the shuttle.</summary>
    const float MaxDragX = 3;

    /// <summary>Depth of the cargo bay below the centre of the upright shuttle, in units.</summary>
    const float BayDepth = 2;

    /// <summary>Time from the start of the jump animation until the astronaut's feet leave the ground, in seconds.</summary>
    const float TakeOffDelay = .38793f;

    public BO_SceneController game = null!;
    public PilotType pilotType;

    /// <summary>World-space z coordinate of the plane in which the astronaut is dragged.</summary>
    public float astronautDraggingPlane = -2.4f;

    /// <summary>
    /// Whether the astronaut can no longer board or be dragged, either because it is boarding or because the shuttle is full.
    /// </summary>
    bool isDisabled;

    bool CanBoard => !isDisabled && game.LoadedAstronauts < game.maxAstronauts;

    Vector3 BayPosition => game.spaceShuttle.Transform.Position - new Vector3(0, BayDepth, 0);

    public override bool CanBeDragged => !isDisabled;

    public void RemoveSnapPeg(BaseSnapPeg peg) => snapPegs.Remove(peg);

    /// <summary>Stops the astronaut from being dragged or boarding the shuttle, and clears the way for the cart.</summary>
    public void Disable()
    {
        if (isDisabled) return;
        isDisabled = true;
        if (IsDragged && touchEventData is { } pointer) OnPointerUp(pointer);
        var freePeg = Array.Find(game.PlatformPegs, peg => peg == SnapPeg || peg.AttachedItem is null);
        if (freePeg is not null && freePeg != SnapPeg) StartTask(task => HopToWaitingSpot(task, freePeg));
    }

    IEnumerator<Wait> HopToWaitingSpot(CharacterTask task, BaseSnapPeg peg)
    {
        while (!CanWalk()) yield return Wait.NextFrame;
        yield return task.HopOnto(peg);
    }

    public void LookAtShuttle(float seconds) => SetTemporaryObjectOfInterest(game.spaceShuttle.Transform, seconds, overrideCurrent: true);

    /// <summary>Makes the astronaut wave or jump, to prompt an idle player to send the astronaut on board.</summary>
    public virtual void HandleTimeOut()
    {
        if (GameRandom.NextValue <= .9f) Wave();
        else JumpAttention();
    }

    void JumpAttention() => SetTriggerBriefly("Jump", resetAfter: .2f);

    public virtual void Wave()
    {
        RaiseSound("VO_Wave_Common");
        WaveAt(Camera.GetCameraOf(this).Transform);
    }

    public virtual void JumpCelebration()
    {
        RaiseSound("Shuttle_Crew_Cheer");
        SetTriggerBriefly("Celebrate", resetAfter: .2f);
        LookAtViewer(5);
    }

    /// <summary>Makes the astronaut look surprised when the shuttle arrives.</summary>
    public virtual void OhReaction()
    {
        RaiseSound("Shuttle_Crew_Ooos");
        ExpressionChange(HumanExpression.Surprised, seconds: 1);
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, astronautDraggingPlane));

    public override void OnTap(PointerEvent pointer)
    {
        game.ResetTimeout();
        if (game.IsShuttleStanding && CanBoard) RunCoroutine(JumpIntoShuttle());
        // An astronaut in front of the lying shuttle covers half of it, so the tap counts as a tap on the shuttle.
        else if (isDisabled && game.CanStandUp && !game.IsShuttleStanding) game.StandUp();
        else PlayRandomReaction();
    }

    IEnumerator<Wait> JumpIntoShuttle()
    {
        const float JumpSeconds = .6f;
        const float JumpHeight = 1.6f;
        TurnTo(game.spaceShuttle.Transform);
        BeginBoarding();
        // The astronaut may still be in mid-air after a drag, and the doors may still be closed.
        while (IsInAir || !game.spaceShuttle.IsOpen) yield return Wait.NextFrame;
        RaiseSound("Astronaut_Jump");
        SetTriggerBriefly("JumpToSit", resetAfter: .2f);
        yield return Wait.Seconds(TakeOffDelay);
        LeaveSeat();
        var start = Transform.Position;
        yield return Over(JumpSeconds,
            progress => Transform.Position = Curves.GetThrowPosition(start, BayPosition, JumpHeight, progress));
        EndBoarding();
    }

    void BeginBoarding()
    {
        isDisabled = true;
        game.AddAstronautToShuttle(this);
    }

    void EndBoarding()
    {
        game.HandleBoarded(this);
        Object.IsActive = false;
    }

    protected virtual void PlayRandomReaction()
    {
        switch (GameRandom.NextValue)
        {
            case <= .5f: Wave(); break;
            case <= .75f: Giggle(); break;
            case <= .95f: Fart(); break;
            default: JumpAttention(); break;
        }
    }

    void Giggle()
    {
        RaiseSound("VO_Celebrate_Common");
        SetTriggerBriefly("Tickle", resetAfter: .2f);
    }

    void Fart()
    {
        RaiseSound("Mobbi_Farts");
        ExpressionChange(HumanExpression.EmbarrassedRed, seconds: 1);
        SetTriggerBriefly("LoseBalance", resetAfter: .2f);
    }

    protected void LookAtViewer(float seconds) =>
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, seconds, overrideCurrent: true);

    protected void RaiseSound(string sound) => Sound.RaiseEvent(sound, Transform);

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        base.HandleOnDragUpdate(position with { X = MathF.Min(position.X, MaxDragX) }, rotation, pointer);

    protected override void HandleOnDragEnd(PointerEvent pointer)
    {
        if (!CanBoard) return;
        if (SnapPeg is SpaceShuttleSnapPeg) RunCoroutine(DropIntoShuttle());
        else if (game.IsOverShuttle(Object, pointer)) RunCoroutine(JumpIntoShuttle());
    }

    IEnumerator<Wait> DropIntoShuttle()
    {
        const float FallSeconds = .25f;
        BeginBoarding();
        IsInAir = true;
        SetSitPoseActive(true);
        // The end of the drag attaches the astronaut to the peg first.
        yield return Wait.NextFrame;
        var start = Transform.Position;
        yield return Over(FallSeconds, progress => Transform.Position = Vector3.Lerp(start, BayPosition, progress * progress));
        DetachFromBaseSnapPeg(SnapPeg, shouldDragDetach: false);
        EndBoarding();
    }
}
