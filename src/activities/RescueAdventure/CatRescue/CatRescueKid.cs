namespace Mobbi.RescueAdventure;

/// <summary>
/// Kid who owns the cat in the tree. The kid worries while the cat is stuck, cheers for each correct pillar, and hugs the cat once it is
/// down.
/// </summary>
public sealed class CatRescueKid : Human
{
    /// <summary>Time after a tap during which the kid ignores further taps, in seconds.</summary>
    const float TapCooldown = 2;

    /// <summary>Time between encouraging the cat and worrying again, in seconds.</summary>
    const float WorryInterval = 10;

    /// <summary>Duration of the kid's sad expression, in seconds. Lasts until the kid worries again.</summary>
    const float SadFaceTime = WorryInterval + 4;

    /// <summary>Time between worrying about the cat and encouraging it, in seconds.</summary>
    const float EncourageDelay = 2;

    public CatRescueCat cat = null!;

    public CatRescueDog dog = null!;

    /// <summary>Parent transform for the cat while the kid is holding it.</summary>
    public Transform catParent = null!;

    public SoundClip worriedClip = null!;
    public SoundClip encourageClip = null!;
    public SoundClip celebrateClip = null!;
    public SoundClip reuniteClip = null!;

    /// <summary>Point on which the camera zooms in when the kid and the cat are reunited.</summary>
    public Transform cameraZoomPos = null!;

    readonly KidMovement movement;
    readonly CatHug hug;
    Coroutine? worrying;
    Coroutine? walking;
    double lastEncourageClipTime = double.NegativeInfinity;
    double nextTapTime;
    Vector3 homePosition;

    public CatRescueKid()
    {
        movement = new(this);
        hug = new(this, movement);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!cat.IsTrapped || cat.IsMoving || !IsIdle() || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + TapCooldown;
        base.OnPointerDown(eventData);
        this.WaveAtViewer();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) walking?.Stop();
        base.OnBeginDrag(eventData);
    }

    /// <summary>Called when the kid lands after a drag. Makes the kid walk back home, where the cat will jump into their arms.</summary>
    public override void Land()
    {
        base.Land();
        WalkHome();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir) WalkHome();
    }

    public void WelcomeIntro() => this.WaveAtViewer();

    public void HappyReact()
    {
        movement.TurnToViewer();
        ReleaseExpression();
        PlayReaction("HappyJump");
        PlayOnce(celebrateClip);
    }

    public void NegativeReact() => PlayReaction("NegativeReact");

    // Has no effect while the kid walks, because the kid would slide along the ground.
    void PlayReaction(string trigger)
    {
        if (CurrentWalkSpeed == 0) SetTriggerBriefly(trigger, resetAfter: .3f);
    }

    public void Worry()
    {
        movement.TurnToViewer();
        SetTriggerBriefly("Worried", resetAfter: .4f);
        ExpressionChange(HumanExpression.Sad, SadFaceTime);
        PlayOnce(worriedClip);
    }

    public void Encourage()
    {
        movement.TurnTo(cat.Transform.Position - Transform.Position);
        ObjectOfInterest = cat.HeadTransform;
        SetTriggerBriefly("Encourage", resetAfter: .3f);
        if (Time.Now - lastEncourageClipTime <= 1) return;
        lastEncourageClipTime = Time.Now;
        PlayOnce(encourageClip);
    }

    /// <summary>Makes the kid catch the jumping cat and hug it.</summary>
    /// <param name="jumpDuration">Time until the cat lands in the kid's arms, in seconds.</param>
    public void CatchCat(float jumpDuration)
    {
        walking?.Stop();
        worrying?.Stop();
        CurrentWalkSpeed = 0;
        ReleaseExpression();
        hug.Begin(jumpDuration);
    }

    /// <summary>Moves the kid to the home position immediately and ends any hug.</summary>
    public void PlaceAtHome()
    {
        hug.Stop();
        walking?.Stop();
        CurrentWalkSpeed = 0;
        var towardsTree = Angle.LookRotation(Vector3.UnitX);
        var towardsViewer = Angle.LookRotation(-Vector3.UnitZ);
        Transform.SetPose(homePosition, Quaternion.Slerp(towardsTree, towardsViewer, .5f));
    }

    /// <summary>
    /// Makes the kid alternate between worrying about the cat and encouraging it. Call this after <see cref="PlaceAtHome"/>, which cancels
    /// the walk that would otherwise start this loop. Does nothing if the loop is already running.
    /// </summary>
    public void StartWorrying()
    {
        if (worrying is not { IsRunning: true }) Restart(ref worrying, WorryAndEncourage());
    }

    /// <summary>
    /// Makes the kid walk to the home position for a round: to the left of the staircase if it is short, otherwise in front of the tree.
    /// </summary>
    public void ResetPosition(int basesCount, Transform tree)
    {
        bool isRoomBesideSteps = basesCount < 3;
        homePosition = isRoomBesideSteps
            ? tree.Position.Add(x: -Grid.PegSpacing * (1.5f * basesCount + 3.5f))
            : GetPositionInFrontOf(tree);
        WalkHome();
    }

    /// <summary>Returns a plane in front of the tree and the staircase, so that the player cannot put the kid inside them.</summary>
    public override Plane GetDraggingPlane() =>
        DragPlane.CreateThrough(GetPositionInFrontOf(CatRescueGameController.Instance.growingTree.Transform));

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (homePosition == default) homePosition = Transform.Position;
    }

    static Vector3 GetPositionInFrontOf(Transform tree) => tree.Position.Add(x: Grid.PegSpacing, z: -2 * Grid.PegSpacing);

    void WalkHome() => Restart(ref walking, WalkHomeAndWorry());

    IEnumerator<Wait> WalkHomeAndWorry()
    {
        while (isInAir || isDragged) yield return Wait.NextFrame;
        // The kid walks sideways in front of the tree and the staircase, not through them.
        float pathZ = MathF.Min(Transform.Position.Z, homePosition.Z);
        yield return Wait.For(movement.WalkTo(Transform.Position with { Z = pathZ }));
        yield return Wait.For(movement.WalkTo(homePosition with { Z = pathZ }));
        yield return Wait.For(movement.WalkTo(homePosition));
        var toTree = CatRescueGameController.Instance.growingTree.Transform.Position - Transform.Position;
        var towardViewer = -Vector3.UnitZ * 2;
        movement.TurnTo(toTree + towardViewer);
        ObjectOfInterest = cat.HeadTransform;
        Restart(ref worrying, WorryAndEncourage());
    }

    IEnumerator<Wait> WorryAndEncourage()
    {
        while (true)
        {
            if (cat.IsTrapped) Worry();
            yield return Wait.Seconds(EncourageDelay);
            while (!IsIdle()) yield return Wait.NextFrame;
            if (cat.IsTrapped && !dog.IsThreat) Encourage();
            yield return Wait.Seconds(WorryInterval);
        }
    }
}
