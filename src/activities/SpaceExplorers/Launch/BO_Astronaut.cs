namespace Mobbi.SpaceExplorers;

/// <summary>Waits to fly. As soon as the shuttle stands, a tap lets him jump in; or a finger puts him there.</summary>
public class BO_Astronaut : Human
{
    /// <summary>No finger takes him further to the right than the shuttle is.</summary>
    const float MaxDragX = 3;

    /// <summary>The cargo bay, from the middle of the shuttle.</summary>
    const float BayDepth = 2;

    public BO_SceneController game = null!;
    public PilotType pilotType;

    /// <summary>How far before the viewer he is carried: the z of that plane.</summary>
    public float astronautDraggingPlane = -2.4f;

    bool isDisabled;

    bool MayBoard => !isDisabled && game.LoadedAstronauts < game.maxAstronauts;

    public override bool CanBeDragged => !isDisabled;

    public void RemoveSnapPeg(BaseSnapPeg peg) => snapPegs.Remove(peg);

    /// <summary>He neither boards nor is carried any more, and makes room for the cart.</summary>
    public void Disable()
    {
        if (isDisabled) return;
        isDisabled = true;
        if (IsDragged && touchEventData is { } pointer) OnPointerUp(pointer);
        if (Array.Find(game.PlatformPegs, peg => peg == SnapPeg || peg.AttachedItem is null) is { } home && home != SnapPeg)
            Do(task => GoHome(task, home));
    }

    public void LookAtShuttle(float seconds) => SetTemporaryObjectOfInterest(game.spaceShuttle.Transform, seconds, true);

    /// <summary>Invites the child.</summary>
    public virtual void HandleTimeOut()
    {
        if (Chance.Value <= .9f) Wave();
        else JumpAttention();
    }

    public virtual void Wave()
    {
        Fire("VO_Wave_Common");
        WaveAt(Camera.For(this).Transform);
    }

    public virtual void JumpCelebration()
    {
        Fire("Shuttle_Crew_Cheer");
        Trigger("Celebrate", .2f);
        LookAtViewer(5);
    }

    public virtual void OhReaction()
    {
        Fire("Shuttle_Crew_Ooos");
        ExpressionChange(HumanExpression.Surprised, 1);
    }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, astronautDraggingPlane));

    public override void OnTap(PointerEvent eventData)
    {
        game.ResetTimeout();
        if (game.HasStandupShuttle && MayBoard) Run(JumpIntoShuttle());
        // Whoever waits before the lying shuttle hides half of it, so the tap is meant for that.
        else if (isDisabled && game.CanStandUp && !game.HasStandupShuttle) game.StandUp();
        else RandomReaction();
    }

    protected virtual void RandomReaction()
    {
        switch (Chance.Value)
        {
            case <= .5f:
                Wave();
                break;
            case <= .75f:
                Fire("VO_Celebrate_Common");
                Trigger("Tickle", .2f);
                break;
            case <= .95f:
                Fire("Mobbi_Farts");
                ExpressionChange(HumanExpression.EmbarrassedRed, 1);
                Trigger("LoseBalance", .2f);
                break;
            default:
                JumpAttention();
                break;
        }
    }

    protected void LookAtViewer(float seconds) => SetTemporaryObjectOfInterest(Camera.For(this).Transform, seconds, true);

    protected void Fire(string sound) => Sound.Fire(sound, Transform);

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        base.HandleOnDragUpdate(position with { X = MathF.Min(position.X, MaxDragX) }, rotation, eventData);

    protected override void HandleOnDragEnd(PointerEvent eventData)
    {
        if (!MayBoard) return;
        if (SnapPeg is SpaceShuttleSnapPeg) Run(DropIntoShuttle());
        else if (game.IsOverShuttle(Object, eventData)) Run(JumpIntoShuttle());
    }

    IEnumerator<Wait> GoHome(CharacterTask task, BaseSnapPeg home)
    {
        while (!CanWalk()) yield return Wait.Frame;
        yield return task.HopOnto(home);
    }

    void JumpAttention() => Trigger("Jump", .2f);

    IEnumerator<Wait> JumpIntoShuttle()
    {
        isDisabled = true;
        TurnTo(game.spaceShuttle.Transform);
        game.AddAstronautToShuttle(this);
        // Let go before the shuttle, he first comes to his feet, and waits until it stands open.
        while (IsInAir || !game.spaceShuttle.IsOpen) yield return Wait.Frame;
        Fire("Astronaut_Jump");
        Trigger("JumpToSit", .2f);
        yield return Wait.Seconds(.38793f);
        LeaveSeat();
        var start = Transform.Position;
        yield return Over(.6f, progress => Transform.Position = Curves.Throw(start, BayPosition, 1.6f, progress));
        game.HandleInside(this);
        Object.IsActive = false;
    }

    IEnumerator<Wait> DropIntoShuttle()
    {
        isDisabled = true;
        game.AddAstronautToShuttle(this);
        IsInAir = true;
        SetSitPoseActive(true);
        // The drag puts him on the peg first.
        yield return Wait.Frame;
        var start = Transform.Position;
        yield return Over(.25f, progress => Transform.Position = Vector3.Lerp(start, BayPosition, progress * progress));
        DetachFromBaseSnapPeg(SnapPeg, false);
        game.HandleInside(this);
        Object.IsActive = false;
    }

    Vector3 BayPosition => game.spaceShuttle.Transform.Position - new Vector3(0, BayDepth, 0);
}
