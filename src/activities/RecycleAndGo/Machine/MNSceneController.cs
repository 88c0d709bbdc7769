namespace Mobbi.RecycleAndGo;

/// <summary>
/// The machine that makes something new: a child waits, bricks go into the slots, the button is pressed, and each mixture gives another
/// gift. Somebody brings more bricks as soon as all are used up.
/// </summary>
public sealed class MNSceneController : AbstractSceneController<MNSceneController>
{
    /// <summary>Seconds from the press to the gift, and those that it takes to rise.⧉2</summary>
    const float GiftDelay = 2.5f;
    const float GiftRiseTime = 1;

    const float MaxInterval = .25f;
    const float CheerDelay = .1f;
    const float WaveDelay = .5f;
    const float GreetTime = 2;
    const float EntranceDelay = .3f;
    const float OffscreenMargin = 1.5f;

    static int kidIndex = -1;

    public MNBrickAttachpointController attachpointController = null!;

    /// <summary>Sleeping. The first one that fits is made.</summary>
    public List<MNRecicledGift> recicledGifts = [];

    /// <summary>Inside the machine.</summary>
    public Transform giftRespawn = null!;

    /// <summary>Brings the bricks.</summary>
    public MNTottle guy = null!;

    /// <summary>Sleeping.</summary>
    public MNBrickStack stackPrefab = null!;

    public Transform stackRespawnPoint = null!;
    public Transform dropStackPoint = null!;
    public Transform blueStackPosition = null!;
    public Transform greenStackPosition = null!;
    public Transform yellowStackPosition = null!;

    /// <summary>Where a gift waits for its child.</summary>
    public AttachPoint giftRespawnAttPoint = null!;

    /// <summary>On the floor before that.</summary>
    public Transform giftFloorPoint = null!;

    /// <summary>How a brick is shaken before it is sucked up.</summary>
    public KeyCurve shakeCurve = BrickCurves.Swing;

    /// <summary>They come in turn.</summary>
    public List<MNTottle> kids = [];

    public Transform kidRespawn = null!;
    public Transform kidIdlePosition = null!;

    /// <summary>The worker at the machine.</summary>
    public MNTottle zuby = null!;

    public CelebrationConfetti confettiController = null!;

    public MNRecyclePanelUI buttonPanelUI = null!;

    public SO_Truck cameoTruck = null!;

    /// <summary>All that lie about or are in use, and those of them that were carried in.⧉2</summary>
    readonly List<MNBrick> bricks = [];
    readonly List<MNBrick> bricksInScene = [];

    MNBrickStack? currentStack;
    Coroutine? nextGift;
    bool allowBrickFetch;
    bool isFetchingBricks;

    static MNSceneController() => World.Ended += static () => kidIndex = -1;

    public enum SlotType { Green, Yellow, Blue, Empty }

    public static class AudioId
    {
        public const string SfxKidsCheer = "kids_cheer";
        public const string SfxFireworks = "fireworks_long";
        public const string RecyclingSound = "makeitnew_button_press";
        public const string Prompt = "default_prompt";
    }

    public IReadOnlyList<MNBrick> Bricks => bricks;

    public MNTottle? CurrentKid { get; private set; }

    public MNRecicledGift? CurrentGift { get; private set; }

    bool CanFetchBricks => allowBrickFetch && IsActiveScene;

    /// <summary>The highest of those that may hop.</summary>
    MNBrick? TopBrick => bricksInScene.Where(static brick => brick.IsLoose && brick.CanAnimateTimeout)
        .MaxBy(static brick => brick.Transform.Position.Y);

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        SendAway();
        isFetchingBricks = false;
        guy.Dismiss();
        guy.ClearHoldingStack();
        guy.Transform.SetPose(stackRespawnPoint.Position, stackRespawnPoint.Rotation);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        buttonPanelUI.ShowPanel();
        OffscreenMarker.PlaceRight(kidRespawn, OffscreenMargin);
        OffscreenMarker.PlaceLeft(stackRespawnPoint, OffscreenMargin);
        guy.Transform.Position = stackRespawnPoint.Position;
        allowBrickFetch = true;
        GoFetchMoreBricks();
        EnterNewKidOnScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        buttonPanelUI.HidePanel();
        nextGift?.Stop();
        allowBrickFetch = false;
        // Nobody takes hold of what will be gone.
        guy.Dismiss();
        zuby.Dismiss();
    }

    public override void HandleTimeOut()
    {
        if (attachpointController.HasAnyBrickAttached) buttonPanelUI.HandleTimeout();
        else TopBrick?.TimeoutSignal();
        zuby.WaveAt(null);
        if (CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene } kid) After(WaveDelay, () => kid.WaveAt(null));
    }

    /// <summary>The button can be pressed only while a child waits.</summary>
    public void ToggleRecycleButton(bool value) =>
        buttonPanelUI.ToggleRecycleButton(value && CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene });

    public void KidEnteredScene() => ToggleRecycleButton(attachpointController.HasAnyBrickAttached);

    public void KidFinishedCelebration() => NextFrame(() =>
    {
        SendAway();
        EnterNewKidOnScene();
    });

    /// <summary>The button has been pressed.</summary>
    public void ClickedOnRecicleBtn()
    {
        CurrentKid!.SetCurrentState(MNTottle.SceneState.Leaving);
        PlayAudio(AudioId.RecyclingSound);
        ToggleRecycleButton(false);
        CheckForGiftPattern();
    }

    /// <summary>From now on it answers to taps, and is gone once it has left the picture.</summary>
    public void WatchBrick(MNBrick brick)
    {
        bricks.Add(brick);
        brick.OnRemovedFromScene += HandleBrickOutOfScene;
        brick.OnTap += HandleBrickTap;
    }

    // Bricks are seen until the view has gone.
    protected override void Prepare()
    {
        if (currentStack.OrNull() is { } stack) Discard(stack);
        currentStack = null;
        foreach (var brick in bricks.ToList()) Remove(brick);
    }

    protected override void OnStarted()
    {
        zuby.OnTap += HandleZubyTap;
        cameoTruck.OnTap += _ => ResetTimeout();
        foreach (var kid in kids) kid.OnVisibilityChanged += HandleKidVisibility;
        base.OnStarted();
    }

    void HandleBrickTap(ITouchable touchable)
    {
        var brick = (MNBrick)touchable;
        brick.ResetSignalPosition();
        brick.AllowAnimateTimeout = false;
        var slot = attachpointController.FirstAttPointAvailable;
        if (zuby.IsHolding(brick) && slot is not null) zuby.ThrowTo(slot);
        else if (zuby is { IsIdle: true, IsBusy: false, IsHoldingProp: false } && zuby.stackHoldPoint.IsAvailable)
        {
            brick.ThrowTo(zuby.stackHoldPoint, () => zuby.WaitForBrick(false));
            zuby.WaitForBrick(true);
        }
        else if (!brick.IsAttached && slot is not null) brick.ThrowTo(slot);
        // Nobody has room for it, but it has heard.
        else PlayAudio(MNBrick.AudioId.BrickClick);
        ResetTimeout();
    }

    void HandleZubyTap(ITouchable touchable)
    {
        ResetTimeout();
        if (zuby.stackHoldPoint.Attached is not MNBrick || attachpointController.FirstAttPointAvailable is not { } slot) return;
        zuby.ThrowTo(slot);
        zuby.IsTapHandled = true;
    }

    void HandleBrickOutOfScene(MNBrick brick)
    {
        if (IsActiveScene) Remove(brick);
    }

    void Remove(MNBrick brick)
    {
        if (!bricks.Remove(brick)) return;
        if (brick.IsAlive()) Discard(brick);
        if (bricksInScene.Remove(brick) && bricksInScene.Count == 0) GoFetchMoreBricks();
    }

    // Hands that sleep would not notice that it is gone.
    static void Discard(BaseProp prop)
    {
        prop.Detach();
        prop.Object.Destroy();
    }

    // Zuby welcomes whoever comes.
    void HandleKidVisibility(MobbiTottle kid, bool isVisible)
    {
        if (!isVisible || kid != CurrentKid || CurrentKid.CurrentSceneState != MNTottle.SceneState.Entering) return;
        if (zuby is { IsBusy: false, IsHoldingProp: false, IsWaitingForBrick: false, IsDragging: false })
            zuby.Do(task => Greet(task, kid));
    }

    IEnumerator<Wait> Greet(FigureTask task, MobbiTottle kid)
    {
        yield return task.TurnTo(kid.Transform);
        yield return task.Gesture(() => zuby.WaveAt(kid.Transform));
        yield return Wait.Seconds(GreetTime);
        yield return task.TurnTo(Camera.For(this).Transform);
    }

    void EnterNewKidOnScene()
    {
        kidIndex = (kidIndex < 0 ? Chance.Range(0, kids.Count) : kidIndex + 1) % kids.Count;
        var kid = CurrentKid = kids[kidIndex];
        kid.Transform.SetPose(kidRespawn.Position, kidRespawn.Rotation);
        kid.Object.IsActive = true;
        kid.EnterScene(kidIdlePosition);
    }

    // The child and what it carries.
    void SendAway()
    {
        CurrentKid?.Dismiss();
        if (CurrentGift.OrNull() is { } gift) Discard(gift);
        CurrentGift = null;
        CurrentKid?.Object.IsActive = false;
        CurrentKid = null;
    }

    void GoFetchMoreBricks()
    {
        if (isFetchingBricks || !CanFetchBricks) return;
        CancelTimeout();
        isFetchingBricks = true;
        var position = stackRespawnPoint.Position;
        var rotation = stackRespawnPoint.Rotation;
        var stack = currentStack = stackPrefab.Object.Copy(at: position, rotation: rotation, isActive: true).Require<MNBrickStack>();
        stack.SetupBricksAttachPoints(attachpointController.attachpoints);
        stack.AddZubyHoldPoint(zuby.stackHoldPoint);
        foreach (var brick in stack.Bricks)
        {
            brick.SetRigidBodyKinematic(true);
            brick.IsTouchable = false;
        }
        guy.Do(task => Fetch(task, stack));
    }

    IEnumerator<Wait> Fetch(FigureTask task, MNBrickStack stack)
    {
        try
        {
            yield return Wait.Seconds(EntranceDelay);
            yield return task.Idle();
            guy.stackHoldPoint.Attach(stack);
            yield return task.Seek(dropStackPoint, doRun: true);
        }
        finally
        {
            if (IsActiveAndEnabled && CanFetchBricks && stack.IsAlive()) Drop(stack);
        }
        yield return task.Idle();
        yield return task.Seek(stackRespawnPoint);
    }

    void Drop(MNBrickStack stack)
    {
        stack.Detach();
        stack.ExtractAndAnimateBrickStacks(blueStackPosition, greenStackPosition, yellowStackPosition, () =>
        {
            foreach (var brick in stack.Bricks)
            {
                brick.IsTouchable = true;
                bricksInScene.Add(brick);
                WatchBrick(brick);
            }
            isFetchingBricks = false;
            ResetTimeout();
            stack.Object.Destroy();
        });
    }

    void CheckForGiftPattern()
    {
        var chosen = attachpointController.GetChosenBricksAttached();
        Run(SuckUpBricks(attachpointController.GetBricksAttached()));
        if (recicledGifts.Find(gift => gift.IsMadeOf(chosen)) is { } made) Restart(ref nextGift, RespawnChosenGift(made));
        else
        {
            // The only brick was still on its way.
            CurrentKid!.SetCurrentState(MNTottle.SceneState.OnScene);
            ToggleRecycleButton(attachpointController.HasAnyBrickAttached);
        }
    }

    // Whatever is nearest to the upper right goes first.
    IEnumerator<Wait> SuckUpBricks(List<MNBrick> eaten)
    {
        foreach (var brick in eaten)
        {
            brick.IsTouchable = false;
            brick.Detach();
            brick.SetRigidBodyKinematic(true);
        }
        var corner = Camera.For(this).RightEdge(Camera.For(this).TopEdge(giftRespawn.Position));
        float interval = Math.Clamp(1f / Math.Max(eaten.Count, 1), 0, MaxInterval);
        foreach (var brick in eaten.OrderBy(brick => Vector3.DistanceSquared(brick.Transform.Position, corner)))
        {
            Run(SuckUp(brick));
            yield return Wait.Seconds(interval);
        }
    }

    IEnumerator<Wait> SuckUp(MNBrick brick)
    {
        brick.ShowAbductionLines(true);
        yield return Wait.For(Run(new SuckUpEffect { Shake = shakeCurve }.Take(brick.Transform)));
        Remove(brick);
    }

    IEnumerator<Wait> RespawnChosenGift(MNRecicledGift giftPrefab)
    {
        yield return Wait.Seconds(GiftDelay);
        var gift = CurrentGift = giftPrefab.Object.Copy(giftRespawn, giftRespawn.Position, giftRespawn.Rotation, isActive: true)
            .Require<MNRecicledGift>();
        gift.IsTouchable = false;
        confettiController.RevealConfetti();
        PlayAudio(AudioId.SfxFireworks);
        PlayAudio(AudioId.SfxKidsCheer);
        After(CheerDelay, () => zuby.Celebrate());
        PlayAudio(AudioId.RecyclingSound);
        yield return Wait.For(gift.Transform.MoveTo(GiftRiseTime, y: giftRespawnAttPoint.Transform.Position.Y).Eased(Ease.OutQuint));
        giftRespawnAttPoint.Attach(gift);
        (gift as MNSparklyStar)?.TurnOn();
        CurrentKid!.GetTheGiftAndCelebrate(gift, kidRespawn);
        ResetTimeout();
    }
}
