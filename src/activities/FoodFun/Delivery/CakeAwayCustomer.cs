using AudioId = Mobbi.FoodFun.CakeAwayController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Waits at the roadside: shows a wish when tapped, grows impatient, frowns at a wrong cake, eats the right one and walks off.
/// </summary>
public sealed class CakeAwayCustomer : Human
{
    public new CakeAwayOrder Order = null!;

    /// <summary>The face on the order sheet.</summary>
    public Texture CustomerSprite = null!;

    /// <summary>Where the cake is held, and where the thought bubble begins.⧉2</summary>
    public Transform HoldCakePoint = null!;
    public Transform thinkingPoint = null!;

    public EatingParticles eatingParticles = null!;

    double readyAt;
    int impatientLevel;
    int eatingCount;

    public bool IsSatisfied { get; private set; }

    /// <summary>After each reaction there is a pause before the next.</summary>
    public bool InteractionReady => Time.Now >= readyAt;

    bool IsHoldingItem => animator.GetBool("isHoldingItem");

    static CakeAwayController Game => CakeAwayController.Instance!;

    public void Wave()
    {
        if (!InteractionReady || !Game.IsActiveScene) return;
        animator.SetTrigger(waveAnimatorStateHash);
        LookAtCamera(2.5f);
        CallAfter(.25f, static () => Game.PlayAudio(AudioId.CustomerHiSound));
        InteractionDelay();
    }

    public void Unhappy()
    {
        if (!InteractionReady || IsSatisfied) return;
        InteractionDelay();
        Game.PlayAudio(AudioId.CustomerUnhappy);
        animator.SetTrigger("Negative");
    }

    public void CollectCake(CakeAwayCakeSelection slot, CakeAwayOrder cake)
    {
        IsSatisfied = true;
        // A drag ends as soon as its finger is forgotten.
        touchEventData = null;
        Game.CollectCake(slot, cake);
        Game.cakeAwayLady.CakeLadyCakeCelebration();
        Run(EatCake(cake));
    }

    public void BurstEatingParticles(int amount)
    {
        eatingParticles.Burst(amount, 3);
        if (eatingCount++ == 0) Game.PlayAudio(AudioId.MunchSound);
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
        if (eventData == touchEventData && ScreenBounds.IsSloppyTap(eventData) && InteractionReady)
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

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.ClipEventReached += HandleClipEvent;
        Run(TimeoutCall());
    }

    void HandleClipEvent(ClipEvent mark)
    {
        if (mark.Name == HandClips.Chew) BurstEatingParticles((int)mark.Number);
        else if (mark.Name == HandClips.Eaten) CallFinishedEating();
    }

    void CallFinishedEating()
    {
        LookAtCamera(2);
        animator.SetTrigger("Happy");
        Game.PlayAudio(AudioId.CollectCheerSound);
        Run(WalkOffScreen());
    }

    /// <summary>Both arms stay around the cake, whatever the rest of the body does.</summary>
    void HoldCake(bool isHolding)
    {
        animator.SetBool("Holding", isHolding);
        animator.SetLayerWeight(1, isHolding ? 1 : 0);
    }

    void InteractionDelay() => readyAt = Time.Now + 2.5;

    void LookAtCamera(float seconds) => SetTemporaryObjectOfInterest(Camera.For(this).Transform, seconds, true);

    /// <summary>A wave, three grades of impatience, and the wave again.</summary>
    IEnumerator<Wait> TimeoutCall()
    {
        while (true)
        {
            yield return Wait.Seconds(8);
            if (IsSatisfied) yield break;
            if (!InteractionReady) continue;
            if (impatientLevel == 0) Wave();
            else
            {
                LookAtCamera(2);
                Game.PlayAudio(AudioId.CustomerAttentionCall);
                animator.SetFloat("impatientLevel", impatientLevel);
                animator.SetTrigger("Impatient");
            }
            impatientLevel = (impatientLevel + 1) % 4;
            InteractionDelay();
        }
    }

    IEnumerator<Wait> EatCake(CakeAwayOrder cake)
    {
        animator.ResetTrigger("Impatient");
        animator.SetBool("isHoldingItem", true);
        if (isDragged || isInAir) yield return Wait.While(() => isDragged || isInAir);
        Transform.RotateLocalTo(Quaternion.Identity, .3f);
        HoldCake(true);
        animator.SetTrigger("cakeCelebration");
        Game.PlayAudio(AudioId.CustomerWoohooSound);
        Game.ZoomOnCustomer(headTransform!.Position.Add(y: .55f));
        Game.CollectCustomerStar(thinkingPoint.Position + new Vector3(-.125f, 1.15f, 0));
        yield return Wait.Seconds(2.1f);
        eatingParticles.SetColors(cake.SkinColor, cake.PulpColor);
        Run(cake.ScaleDownCake(this));
        HoldCake(false);
        animator.SetTrigger("Eat");
        yield return Wait.Seconds(2.1f);
        animator.SetBool("isHoldingItem", false);
        Game.cakeAwayLady.WaveAt(Camera.For(this).Transform);
    }

    IEnumerator<Wait> WalkOffScreen()
    {
        yield return Wait.Seconds(1.5f);
        TurnTo(Game.customerCollectionGroup);
        yield return Wait.Seconds(.5f);
        Transform.RotateTo(new Vector3(0, 100, 0), .3f);
        CurrentWalkSpeed = 2;
        Wave();
        LookAtCamera(3);
        // Counted from the roadside, which goes by if the van drives on. Who was put down far to the left has further to go.
        do
        {
            Transform.Position = Transform.Position.Add(x: currentWalkSpeed * Time.Delta);
            yield return Wait.Frame;
        } while (Transform.Position.X - Game.spawnPoint.Position.X < 8);
        Object.IsActive = false;
    }
}
