namespace Mobbi.RescueAdventure;

/// <summary>Worries about the cat, calls it, cheers for every right step, and hugs it when it is down.</summary>
public sealed class CatRescueKid : Human
{
    /// <summary>Seconds until it answers again, from one worry to the next, and of a hug.⧉3</summary>
    const float TapTime = 2;
    const float WorryInterval = 10;
    const float HugTime = 2.8f;

    public CatRescueCat cat = null!;

    public CatRescueDog dog = null!;

    /// <summary>In its arms.</summary>
    public Transform catParent = null!;

    public SoundClip worriedClip = null!;
    public SoundClip encourageClip = null!;
    public SoundClip celebrateClip = null!;
    public SoundClip reuniteClip = null!;

    /// <summary>The camera has a closer look there when they are together.</summary>
    public Transform cameraZoomPos = null!;

    Coroutine? worrying;
    Coroutine? walking;
    Coroutine? quickTurn;
    Coroutine? hug;
    double lastEncourageClipTime = double.NegativeInfinity;
    double nextTapTime;
    Vector3 home;

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!cat.IsTrapped || cat.IsMoving || !IsIdle() || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + TapTime;
        base.OnPointerDown(eventData);
        this.WaveAtViewer();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) walking?.Stop();
        base.OnBeginDrag(eventData);
    }

    /// <summary>Wherever it has been put, it goes back to where the cat can find it.</summary>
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
        TurnToViewer();
        ReleaseExpression();
        Trigger("HappyJump", .3f);
        PlayOnce(celebrateClip);
    }

    public void NegativeReact() => Trigger("NegativeReact", .3f);

    public void Worry()
    {
        TurnToViewer();
        Trigger("Worried", .4f);
        // Between its worries too there is nothing to laugh about.
        ExpressionChange(HumanExpression.Sad, WorryInterval + 4);
        PlayOnce(worriedClip);
    }

    public void Encourage()
    {
        QuickTurn(cat.Transform.Position - Transform.Position);
        ObjectOfInterest = cat.HeadTransform;
        Trigger("Encourage", .3f);
        if (Time.Now - lastEncourageClipTime <= 1) return;
        lastEncourageClipTime = Time.Now;
        PlayOnce(encourageClip);
    }

    /// <summary>The cat leaps.</summary>
    public void CatchCat(float jumpDuration)
    {
        walking?.Stop();
        worrying?.Stop();
        CurrentWalkSpeed = 0;
        ReleaseExpression();
        if (CatRescueGameController.Instance.IsActiveScene)
            CameraEffects.Instance.OrNull()?.ZoomFocus(cameraZoomPos.Position, 6, 5, 2.5f, 1);
        Restart(ref hug, HugAndPutDown(jumpDuration));
    }

    /// <summary>Stands at its place at once, with empty arms.</summary>
    public void Rest()
    {
        hug?.Stop();
        walking?.Stop();
        animator.SetBool("isHugging", false);
        CurrentWalkSpeed = 0;
        Transform.SetPose(home, Quaternion.Slerp(Angle.LookRotation(Vector3.UnitX), Angle.LookRotation(-Vector3.UnitZ), .5f));
    }

    /// <summary>Left of the steps if there are few, else before the tree.</summary>
    public void ResetPosition(int basesCount, Transform tree)
    {
        home = basesCount < 3
            ? tree.Position.Add(x: -Grid.PegSpacing * (1.5f * basesCount + 3.5f))
            : tree.Position.Add(x: Grid.PegSpacing, z: -2 * Grid.PegSpacing);
        WalkHome();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (home == default) home = Transform.Position;
    }

    void WalkHome() => Restart(ref walking, WalkHomeAndWorry());

    void TurnToViewer() => QuickTurn(-Vector3.UnitZ + .35f * Transform.Forward);

    void QuickTurn(Vector3 direction)
    {
        var from = Transform.Rotation;
        var to = Angle.LookRotation(direction.With(y: 0));
        float angle = Angle.Between(Transform.Forward, direction.With(y: 0));
        if (angle < 10 || isDragged) return;
        Over(ref quickTurn, angle * .002f, progress => Transform.Rotation = Quaternion.Slerp(from, to, progress),
            asLongAs: () => !isDragged);
    }

    IEnumerator<Wait> WalkHomeAndWorry()
    {
        while (isInAir || isDragged) yield return Wait.Frame;
        // First to the right distance, then along.
        yield return Wait.For(WalkAlong(Transform.Position with { Z = home.Z }));
        yield return Wait.For(WalkAlong(home));
        QuickTurn(CatRescueGameController.Instance.growingTree.Transform.Position - Transform.Position - Vector3.UnitZ * 2);
        ObjectOfInterest = cat.HeadTransform;
        Restart(ref worrying, WorryAndEncourage());
    }

    IEnumerator<Wait> WalkAlong(Vector3 target)
    {
        try
        {
            while (Vector3.Distance(Transform.Position, target) > .05f)
            {
                var offset = target - Transform.Position;
                CurrentWalkSpeed = walkMaxSpeed;
                Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angle.LookRotation(offset), .2f);
                Transform.Position += offset.Normalized() * MathF.Min(walkMaxSpeed * Time.Delta, offset.Length());
                yield return Wait.Frame;
            }
        }
        finally { CurrentWalkSpeed = 0; }
    }

    IEnumerator<Wait> WorryAndEncourage()
    {
        while (true)
        {
            if (cat.IsTrapped) Worry();
            yield return Wait.Seconds(2);
            while (!IsIdle()) yield return Wait.Frame;
            if (cat.IsTrapped && !dog.IsThreat) Encourage();
            yield return Wait.Seconds(WorryInterval);
        }
    }

    IEnumerator<Wait> HugAndPutDown(float jumpDuration)
    {
        TurnToViewer();
        animator.SetBool("isHugging", true);
        yield return Wait.Seconds(jumpDuration);
        while (cat.IsMoving) yield return Wait.Frame;
        cat.Transform.Parent = catParent;
        cat.Transform.SetPose(catParent.Position, catParent.Rotation);
        PlayOnce(reuniteClip);
        ExpressionChange(HumanExpression.InLove, HugTime);
        yield return Wait.Seconds(HugTime);
        CatPutDown();
    }

    void CatPutDown()
    {
        animator.SetBool("isHugging", false);
        cat.Transform.Parent = null;
        cat.Transform.SetPose(cat.Transform.Position with { Y = floorLevel }, Angle.LookRotation(Vector3.UnitX));
        CameraEffects.Instance.OrNull()?.ResetCamera();
        LookAround();
        dog.ChaseCatUpTheTree(isGreeting: false);
    }
}
