namespace Mobbi.RecycleAndGo;

/// <summary>
/// Controller of the workshop sub-scene with the recycling machine. A child waits for a gift, while the player puts bricks into the
/// machine's slots and presses its button. Each combination of bricks makes a different gift. When all bricks have been used, a worker
/// brings more.
/// </summary>
public sealed class MNSceneController : AbstractSceneController<MNSceneController>
{
    const float WaveDelay = .5f;
    const float OffscreenMargin = 1.5f;

    public MNBrickAttachpointController attachpointController = null!;

    /// <summary>Inactive prefabs of all gifts. The machine makes the first gift in the list that matches the bricks in its slots.</summary>
    public List<MNRecicledGift> recicledGifts = [];

    /// <summary>Spawn point of the gifts, inside the recycling machine.</summary>
    public Transform giftRespawn = null!;

    /// <summary>Worker who brings new bricks to the workshop.</summary>
    public MNTottle guy = null!;

    /// <summary>Inactive prefab of the stack of bricks that the worker brings.</summary>
    public MNBrickStack stackPrefab = null!;

    public Transform stackRespawnPoint = null!;
    public Transform dropStackPoint = null!;
    public Transform blueStackPosition = null!;
    public Transform greenStackPosition = null!;
    public Transform yellowStackPosition = null!;

    /// <summary>Attach point in front of the recycling machine at which a finished gift waits for the child.</summary>
    public AttachPoint giftRespawnAttPoint = null!;

    /// <summary>Position on the floor in front of the finished gift, to which the child runs.</summary>
    public Transform giftFloorPoint = null!;

    /// <summary>Curve of the lateral offset of a brick that shakes before the machine sucks it in.</summary>
    public KeyframeCurve shakeCurve = BrickCurves.Swing;

    /// <summary>Children who come for a gift, one after another.</summary>
    public List<MNTottle> kids = [];

    public Transform kidRespawn = null!;
    public Transform kidIdlePosition = null!;

    /// <summary>Worker at the recycling machine, who helps the player to fill its slots.</summary>
    public MNTottle zuby = null!;

    public CelebrationConfetti confettiController = null!;

    public MNRecyclePanelUI buttonPanelUI = null!;

    public SO_Truck cameoTruck = null!;

    readonly BrickStock brickStock;
    readonly BrickTaps brickTaps;
    readonly BrickDelivery brickDelivery;
    readonly GiftMaking giftMaking;
    readonly KidVisits kidVisits;

    public MNSceneController()
    {
        brickStock = new(this);
        brickTaps = new(this);
        brickDelivery = new(this);
        giftMaking = new(this);
        kidVisits = new(this);
        brickStock.OnUsedUp += brickDelivery.GoFetchMoreBricks;
    }

    public enum SlotType { Green, Yellow, Blue, Empty }

    public static class AudioId
    {
        public const string SfxKidsCheer = "kids_cheer";
        public const string SfxFireworks = "fireworks_long";
        public const string RecyclingSound = "makeitnew_button_press";
        public const string Prompt = "default_prompt";
    }

    public IReadOnlyList<MNBrick> Bricks => brickStock.All;

    public MNTottle? CurrentKid => kidVisits.CurrentKid;

    public MNRecicledGift? CurrentGift => giftMaking.CurrentGift;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        RemoveKidAndGift();
        brickDelivery.Reset();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        buttonPanelUI.ShowPanel();
        OffscreenMarker.PlaceRight(kidRespawn, OffscreenMargin);
        OffscreenMarker.PlaceLeft(stackRespawnPoint, OffscreenMargin);
        brickDelivery.Start();
        kidVisits.EnterNewKidOnScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        buttonPanelUI.HidePanel();
        giftMaking.Stop();
        // Ends the tasks of the workers, so that they do not pick up bricks that are about to be destroyed.
        brickDelivery.Stop();
        zuby.ResetSceneState();
    }

    public override void HandleTimeOut()
    {
        if (attachpointController.HasAnyBrickAttached) buttonPanelUI.HandleTimeout();
        else brickStock.TopBrick?.TimeoutSignal();
        zuby.WaveAtCamera();
        if (CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene } kid) After(WaveDelay, () => kid.WaveAtCamera());
    }

    /// <summary>
    /// Enables or disables the button that starts the recycling machine. It can only be enabled while a child is waiting for a gift.
    /// </summary>
    public void ToggleRecycleButton(bool value) =>
        buttonPanelUI.ToggleRecycleButton(value && CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene });

    public void KidEnteredScene() => ToggleRecycleButton(attachpointController.HasAnyBrickAttached);

    public void KidFinishedCelebration() => NextFrame(() =>
    {
        RemoveKidAndGift();
        kidVisits.EnterNewKidOnScene();
    });

    /// <summary>Called when the player presses the machine's button: starts the recycling machine.</summary>
    public void ClickedOnRecicleBtn()
    {
        CurrentKid!.SetCurrentState(MNTottle.SceneState.Leaving);
        PlayAudio(AudioId.RecyclingSound);
        ToggleRecycleButton(false);
        giftMaking.CheckForGiftPattern();
    }

    /// <summary>Registers a brick, so that it reacts to taps and is destroyed when it leaves the view.</summary>
    public void SubscribeToBrick(MNBrick brick)
    {
        brickStock.Add(brick);
        brick.OnTap += _ => brickTaps.HandleBrickTap(brick);
    }

    internal void AddDeliveredBrick(MNBrick brick)
    {
        brickStock.MarkDelivered(brick);
        SubscribeToBrick(brick);
    }

    // Removes the bricks that remain from the player's last visit. They stayed visible while the player left, so they could not be removed
    // then.
    protected override void Prepare()
    {
        brickDelivery.RemoveStack();
        brickStock.Clear();
    }

    protected override void OnStarted()
    {
        zuby.OnTap += _ => brickTaps.HandleZubyTap();
        cameoTruck.OnTap += _ => ResetTimeout();
        foreach (var kid in kids) kid.OnVisibilityChanged += kidVisits.HandleKidVisibility;
        base.OnStarted();
    }

    internal void Remove(MNBrick brick) => brickStock.Remove(brick);

    // Detaches an object from the figure that holds it, and destroys the object. Without this, an inactive figure would keep a reference to
    // the destroyed object.
    internal static void DestroyProp(BaseProp prop)
    {
        prop.Detach();
        prop.Object.Destroy();
    }

    // Removes the child who is waiting for a gift, and the gift.
    void RemoveKidAndGift()
    {
        CurrentKid?.ResetSceneState();
        giftMaking.RemoveGift();
        kidVisits.RemoveKid();
    }
}
