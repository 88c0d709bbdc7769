using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Progress of the train wash. Each muddy cart has to be scrubbed with the brush and then rinsed.</summary>
sealed class CartWashing(SceneController_TWSH wash)
{
    // Offset of the rising bubbles from a freshly scrubbed cart.
    static readonly Vector3 bubbleOffset = new(0, 1.5f, -1);

    readonly WashProgress progress = new();

    public bool AreAllSudsComplete => progress.AreAllSudsComplete;

    public bool AreAllRinsesComplete => progress.AreAllRinsesComplete;

    /// <summary>Tool for the next step of the wash: the brush, then the water gun. Null if all carts are clean.</summary>
    public WashTool? NextTool
    {
        get
        {
            if (!AreAllSudsComplete) return wash.brush;
            return AreAllRinsesComplete ? null : wash.waterGun;
        }
    }

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Whether a train cart has been scrubbed clean, but is still covered in suds.</summary>
    /// <param name="cart">Index of the cart, from 0 for the engine.</param>
    public bool NeedsRinsing(int cart) => Train.MudControllers[cart].IsClean && !progress.IsRinsed(cart);

    public void Subscribe()
    {
        foreach (var (cart, mud) in Train.MudControllers.Index())
        {
            mud.OnCleaned += _ => HandleTrainCleaned(cart);
            mud.OnRinsed += _ => HandleTrainRinsed(cart);
            mud.OnHitByBrush += _ => progress.MarkUnrinsed(cart);
        }
        wash.waterGun.waterStream.OnStreamHit += HandleHitByWater;
    }

    void HandleTrainCleaned(int cart)
    {
        if (progress.IsScrubbed(cart)) return;
        progress.MarkScrubbed(cart);
        wash.Celebrate();
        ReleaseBubbles(cart);
        wash.RunCoroutine(BubbleAndPromptToRinse());
    }

    void ReleaseBubbles(int cart)
    {
        var bubbles = wash.bubbleBurstParticles[cart];
        bubbles.Transform.Position = Train.GetCartTransform(cart).Position + bubbleOffset;
        bubbles.Play();
    }

    IEnumerator<Wait> BubbleAndPromptToRinse()
    {
        const int MoreBubbles = 2;
        Sound.Restart(SFX.tsg_bubble_spawn, Train.Transform);
        for (int i = 0; i < MoreBubbles; i++)
        {
            yield return Wait.Seconds(1);
            Sound.Restart(SFX.tsg_bubble_spawn, Train.Transform);
        }
        wash.PromptToUse(wash.waterGun);
    }

    void HandleTrainRinsed(int cart)
    {
        if (!wash.IsActiveScene || !progress.IsScrubbed(cart) || progress.IsRinsed(cart)) return;
        progress.MarkRinsed(cart);
        Train.MudControllers[cart].PlaySparkle();
        Train.MudControllers[cart].ResetSuds();
        wash.Celebrate();
        if (AreAllRinsesComplete) wash.HandleAllRinsed();
    }

    void HandleHitByWater(Transform hit)
    {
        bool hitsCart = hit != wash.waterGroundCollisionTransform;
        if (hitsCart) Train.MudControllers[Train.GetClosestCart(hit.Position)].HitByWater();
        wash.waterGun.PlayWaterStreamSFX(isColliding: hitsCart);
    }

    /// <summary>Resets the progress and checks which carts are muddy. Call this when the train arrives.</summary>
    public void Reset()
    {
        foreach (var (cart, mud) in Train.MudControllers.Index())
        {
            mud.SetupSuds();
            bool isAlreadyClean = !mud.Object.IsActiveInHierarchy || mud.IsClean;
            progress.Reset(cart, isAlreadyClean);
        }
    }
}
