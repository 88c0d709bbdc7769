namespace Mobbi.RecycleAndGo;

/// <summary>
/// Scene controller for the workshop with the recycling machine. The player puts bricks into the machine's slots and presses its button, to
/// make a gift for the waiting kid. Each combination of bricks makes a different gift. When all bricks are used up, a worker brings more.
/// </summary>
public sealed class MNSceneController : AbstractSceneController<MNSceneController>
{
    const float WaveDelay = .5f;
    const float OffscreenMargin = 1.5f;

    public MNBrickAttachpointController attachpointController = null!;

    /// <summary>Prefabs of all gifts. The machine makes the first gift in the list that matches the bricks in its slots.</summary>
    public List<MNRecicledGift> recicledGifts = [];

    /// <summary>Spawn point for gifts, inside the recycling machine.</summary>
    public Transform giftRespawn = null!;

    /// <summary>Worker who brings new bricks into the workshop.</summary>
    public MNTottle guy = null!;

    /// <summary>Prefab of the stack of bricks that the worker brings.</summary>
    public MNBrickStack stackPrefab = null!;

    public Transform stackRespawnPoint = null!;
    public Transform dropStackPoint = null!;
    public Transform blueStackPosition = null!;
    public Transform greenStackPosition = null!;
    public Transform yellowStackPosition = null!;

    /// <summary>Attach point in front of the recycling machine, where a finished gift waits for the kid.</summary>
    public AttachPoint giftRespawnAttPoint = null!;

    /// <summary>Spot on the floor where the kid runs to fetch the finished gift.</summary>
    public Transform giftFloorPoint = null!;

    /// <summary>Shaking of a brick before the machine sucks it in: relative rotation over normalised time (0 to 1).</summary>
    public KeyframeCurve shakeCurve = BrickCurves.Swing;

    /// <summary>Kids who come for a gift, one after another.</summary>
    public List<MNTottle> kids = [];

    public Transform kidRespawn = null!;
    public Transform kidIdlePosition = null!;

    /// <summary>Worker at the recycling machine, who helps the player fill its slots.</summary>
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

    /// <summary>Enables or disables the recycling machine's start button. It stays disabled unless a kid is waiting for a gift.</summary>
    public void ToggleRecycleButton(bool value) =>
        buttonPanelUI.ToggleRecycleButton(value && CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene });

    public void KidEnteredScene() => ToggleRecycleButton(attachpointController.HasAnyBrickAttached);

    public void KidFinishedCelebration() => NextFrame(() =>
    {
        RemoveKidAndGift();
        kidVisits.EnterNewKidOnScene();
    });

    /// <summary>Starts the recycling machine. Called when the player presses its button.</summary>
    public void ClickedOnRecicleBtn()
    {
        CurrentKid!.SetCurrentState(MNTottle.SceneState.Leaving);
        PlayAudio(AudioId.RecyclingSound);
        ToggleRecycleButton(false);
        giftMaking.CheckForGiftPattern();
    }

    /// <summary>Registers a brick, so that it responds to taps and is destroyed when it leaves the view.</summary>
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
