using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>Handles taps on camp props: the first tap unpacks a prop, and later taps put it to use.</summary>
sealed class CampPropUse(StopForTheNightSceneController camp, CamperTasks camperTasks)
{
    /// <summary>Delay between the last sip from a mug and the appearance of a full one, in seconds.</summary>
    const float NewMugDelay = .5f;

    /// <summary>Unpacks the tapped prop, or makes a camper use it.</summary>
    public void HandlePropTap(ITouchable touchable)
    {
        camp.ResetTimeout();
        if (!camp.car.HasEnteredScene || touchable is not StopForTheNightProp prop || prop == camp.guitar) return;
        if (prop.IsPacked) Fly(prop, prop.GroundAttachPoint);
        else if (prop.IsPlacedOnGround) UseOnGround(prop);
        // A tap on a prop in the hands of a camper counts as a tap on the camper.
        else if (FindHolder(prop) is { } holder) HandleCamperTap(holder);
    }

    /// <summary>Makes a prop fly to an attach point, if it is available.</summary>
    void Fly(StopForTheNightProp prop, AttachPoint attachPoint)
    {
        bool isFlying = prop.TryHopToAttachPoint(attachPoint, camp.jumpMultiplier, camp.jumpDuration, canBeCaught: false,
            onComplete: () => Sound.PlayIfIdle(SFX.default_brick_drop_01, prop.Transform));
        if (isFlying) camp.PlaySoundOnTransform(SFX.default_jump, prop.Transform);
    }

    void UseOnGround(StopForTheNightProp prop)
    {
        switch (prop.PropName)
        {
            case SFTNPropName.Pot:
                Fly(prop, camp.campfire.PotHook);
                break;
            case SFTNPropName.Mug when camp.GetFigToHoldMug() is { } drinker:
                HandTo(drinker, prop);
                break;
            case SFTNPropName.Stool:
                camperTasks.SendFigToStool(camp.GetAvailableFig(), prop);
                break;
            case SFTNPropName.Bed:
                camperTasks.SendToBed();
                break;
        }
    }

    void HandTo(StopForTheNightTottle camper, StopForTheNightProp prop)
    {
        prop.Detach();
        camp.PlaySoundOnTransform(SFX.default_jump, prop.Transform);
        prop.AttachToPoint(camper.GetHoldPoint(prop));
    }

    static StopForTheNightTottle? FindHolder(StopForTheNightProp prop) =>
        prop.AttachPoint is PropHoldPoint hand ? hand.GetInParents<StopForTheNightTottle>() : null;

    /// <summary>
    /// Makes a tapped camper use the prop in their hands. A camper with a mug sits down, and a camper with the pot takes it to the fire.
    /// </summary>
    public void HandleCamperTap(ITouchable touchable)
    {
        camp.ResetTimeout();
        if (touchable is not StopForTheNightTottle { IsHoldingProp: true, IsSitting: false, IsBusy: false } camper) return;
        switch (camper.HeldProps[0])
        {
            case StopForTheNightProp { PropName: SFTNPropName.Mug }:
                camperTasks.SendFigToStool(camper, camp.GetAvailableStool());
                break;
            case StopForTheNightProp { PropName: SFTNPropName.Pot } pot:
                camperTasks.SendToFire(camper, pot);
                break;
        }
    }

    /// <summary>
    /// Called when a camper releases a prop. Refills an empty mug, which reappears in its place on the ground after a delay.
    /// </summary>
    public void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        if (prop is StopForTheNightProp mug && mug.Get<Drink>() is { IsConsumed: true } drink)
            camp.After(NewMugDelay, () => Refill(mug, drink));
    }

    static void Refill(StopForTheNightProp mug, Drink drink)
    {
        drink.NumDrinksTakenn = 0;
        mug.Object.IsActive = true;
        mug.IsTouchable = true;
        mug.GroundAttachPoint.Attach(mug);
        Sound.PlayIfIdle(SFX.default_item_appear_01, mug.Transform);
    }
}
