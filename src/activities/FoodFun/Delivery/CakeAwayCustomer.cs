using AudioId = Mobbi.FoodFun.CakeAwayController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Cake van customer waiting at the roadside. A tap shows which cake they want. They get impatient over time, are disappointed by a wrong
/// cake, and eat the right one before walking away.
/// </summary>
public sealed class CakeAwayCustomer : Human
{
    /// <summary>Cooldown before the customer can react again, in seconds.</summary>
    const double ReactionPause = 2.5;

    const string IsHoldingItemParameter = "isHoldingItem";
    const string IsHoldingCakeParameter = "Holding";
    const string ImpatientLevelParameter = "impatientLevel";
    const string ImpatientTrigger = "Impatient";
    const string DisappointedTrigger = "Negative";
    const string CelebrationTrigger = "cakeCelebration";
    const string EatTrigger = "Eat";
    const string HappyTrigger = "Happy";

    /// <summary>Cake that the customer wants.</summary>
    public new CakeAwayOrder Order = null!;

    /// <summary>Portrait of the customer for the order sheet.</summary>
    public Texture CustomerSprite = null!;

    /// <summary>Position of the cake in the customer's hands.</summary>
    public Transform HoldCakePoint = null!;

    /// <summary>Point above the customer that the thought bubble follows.</summary>
    public Transform thinkingPoint = null!;

    public EatingParticles eatingParticles = null!;

    double nextReactionTime;
    int impatientLevel;
    int eatingCount;

    public bool IsSatisfied { get; private set; }

    /// <summary>Whether the customer can react. False for a short cooldown after each reaction.</summary>
    public bool IsReadyToReact => Time.Now >= nextReactionTime;

    bool IsHoldingItem => animator.GetBool(IsHoldingItemParameter);

    static CakeAwayController Game => CakeAwayController.Instance!;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.ClipEventReached += HandleClipEvent;
        RunCoroutine(TimeoutCall());
    }

    void HandleClipEvent(ClipEvent clipEvent)
    {
        if (clipEvent.Name == HandClips.Chew) BurstEatingParticles((int)clipEvent.Number);
        else if (clipEvent.Name == HandClips.Eaten) FinishEating();
    }

    void FinishEating()
    {
        LookAtCamera(2);
        animator.SetTrigger(HappyTrigger);
        Game.PlayAudio(AudioId.CollectCheerSound);
        RunCoroutine(WalkOffScreen());
    }

    void LookAtCamera(float seconds) => SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, seconds, overrideCurrent: true);

    IEnumerator<Wait> WalkOffScreen()
    {
        // Distance from the edge of the screen at which no part of the customer is visible, in units.
        const float OffscreenMargin = 1;
        yield return Wait.Seconds(1.5f);
        TurnTo(Game.customerCollectionGroup);
        yield return Wait.Seconds(.5f);
        Transform.RotateTo(new Vector3(0, 100, 0), seconds: .3f);
        CurrentWalkSpeed = 2;
        Wave();
        LookAtCamera(3);
        do
        {
            Transform.Position = Transform.Position.Add(x: currentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        } while (Transform.Position.X < Camera.GetCameraOf(this).GetRightEdge(Transform.Position, OffscreenMargin).X);
        Object.IsActive = false;
    }

    /// <summary>Coroutine that prompts an idle player at regular intervals until the customer has a cake.</summary>
    IEnumerator<Wait> TimeoutCall()
    {
        // Number of different idle prompts of a customer, after which they repeat: a wave, and three levels of impatience.
        const int IdlePrompts = 4;
        // Interval at which the customer prompts the player to deliver the cake, in seconds.
        const float PromptInterval = 8;
        while (true)
        {
            yield return Wait.Seconds(PromptInterval);
            if (IsSatisfied) yield break;
            if (!IsReadyToReact) continue;
            if (impatientLevel == 0) Wave();
            else ShowImpatience();
            impatientLevel = (impatientLevel + 1) % IdlePrompts;
            InteractionDelay();
        }
    }

    void ShowImpatience()
    {
        LookAtCamera(2);
        Game.PlayAudio(AudioId.CustomerAttentionCall);
        animator.SetFloat(ImpatientLevelParameter, impatientLevel);
        animator.SetTrigger(ImpatientTrigger);
    }

    void InteractionDelay() => nextReactionTime = Time.Now + ReactionPause;

    public void Wave()
    {
        if (!IsReadyToReact || !Game.IsActiveScene) return;
        animator.SetTrigger(waveAnimatorStateHash);
        LookAtCamera(2.5f);
        CallAfter(.25f, static () => Game.PlayAudio(AudioId.CustomerHiSound));
        InteractionDelay();
    }

    public void Unhappy()
    {
        if (!IsReadyToReact || IsSatisfied) return;
        InteractionDelay();
        Game.PlayAudio(AudioId.CustomerUnhappy);
        animator.SetTrigger(DisappointedTrigger);
    }

    public void CollectCake(CakeAwayCakeSelection slot, CakeAwayOrder cake)
    {
        IsSatisfied = true;
        // Ends the drag, because the customer no longer has a pointer.
        touchEventData = null;
        Game.CollectCake(slot, cake);
        Game.cakeAwayLady.CakeLadyCakeCelebration();
        RunCoroutine(EatCake(cake));
    }

    IEnumerator<Wait> EatCake(CakeAwayOrder cake)
    {
        const float CelebrationSeconds = 2.1f;
        const float EatingSeconds = 2.1f;
        animator.ResetTrigger(ImpatientTrigger);
        animator.SetBool(IsHoldingItemParameter, true);
        if (isDragged || isInAir) yield return Wait.While(() => isDragged || isInAir);
        CelebrateCake();
        yield return Wait.Seconds(CelebrationSeconds);
        StartEating(cake);
        yield return Wait.Seconds(EatingSeconds);
        animator.SetBool(IsHoldingItemParameter, false);
        Game.cakeAwayLady.WaveAtCamera();
    }

    void CelebrateCake()
    {
        Transform.RotateLocalTo(Quaternion.Identity, seconds: .3f);
        SetHoldingCake(true);
        animator.SetTrigger(CelebrationTrigger);
        Game.PlayAudio(AudioId.CustomerWoohooSound);
        Game.ZoomOnCustomer(headTransform!.Position.Add(y: .55f));
        Game.CollectCustomerStar(thinkingPoint.Position + new Vector3(-.125f, 1.15f, 0));
    }

    void StartEating(CakeAwayOrder cake)
    {
        eatingParticles.SetColors(cake.SkinColor, cake.PulpColor);
        RunCoroutine(cake.ScaleDownCake(this));
        SetHoldingCake(false);
        animator.SetTrigger(EatTrigger);
    }

    /// <summary>Starts or stops holding a cake with both arms. Overrides the arms of the current animation.</summary>
    void SetHoldingCake(bool isHolding)
    {
        animator.SetBool(IsHoldingCakeParameter, isHolding);
        animator.SetLayerWeight(1, isHolding ? 1 : 0);
    }

    public void BurstEatingParticles(int amount)
    {
        eatingParticles.Burst(amount, forceMagnitude: 3);
        if (eatingCount == 0) Game.PlayAudio(AudioId.MunchSound);
        eatingCount++;
    }

    public override bool CanLookAround() => !IsHoldingItem && base.CanLookAround();

    public override void TurnToCamera()
    {
        if (!IsSatisfied) base.TurnToCamera();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsSatisfied && touchEventData is not { IsDown: true }) base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        if (eventData == touchEventData && eventData.MayBeTap && IsReadyToReact)
        {
            if (isInAir) Wave();
            else Game.ShowThoughtBubble();
        }
        base.OnPointerUp(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData == touchEventData) Game.ThoughtBubblePop();
        base.OnBeginDrag(eventData);
    }
}
