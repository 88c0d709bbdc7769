using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Box of pet treats in the vet's yard. When touched, it throws a treat into the nearest pet's mouth.</summary>
sealed class COIN_BoxOfTreats : Component
{
    /// <summary>Prefab of the thrown treat.</summary>
    public SceneObject decal = null!;
    public float duration = 1;

    /// <summary>Delay before the first wobble that prompts the player, in seconds.</summary>
    public float wobbleStartDelay = .1f;

    /// <summary>Interval between wobbles that prompt the player, in seconds.</summary>
    public float wobbleRepeatRate = 20;

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // Otherwise, a short drag also counts as a tap, and throws a second treat.
        if (type == MobbiTouchInputType.DragBegin) pointer?.CanClick = false;
        if (type is MobbiTouchInputType.Tap or MobbiTouchInputType.DragBegin) OfferTreat();
    }

    void OfferTreat()
    {
        Object.TriggerAnimation("Wobble");
        if (COIN_SceneController.Yard.GetNearestPet(Transform.Position) is { } pet) RunCoroutine(FeedPet(pet));
    }

    protected override void OnStarted() => RunCoroutine(WobbleRepeatedly());

    IEnumerator<Wait> WobbleRepeatedly()
    {
        yield return Wait.Seconds(wobbleStartDelay);
        while (true)
        {
            PromptPlayer();
            yield return Wait.Seconds(wobbleRepeatRate);
        }
    }

    void PromptPlayer()
    {
        Object.TriggerAnimation("Wobble");
        COIN_SceneController.Yard.PlayAudio(SFX.rem_mobbi_prompt_01);
    }

    IEnumerator<Wait> FeedPet(COIN_Tottle pet)
    {
        const int Crumbs = 5;
        // Duration of the treat's flight, as a fraction of the whole time.
        const float FlightFraction = .6f;
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        float flightSeconds = FlightFraction * duration;
        yield return this.ThrowTreat(decal, pet.frisbeeHoldPoint.Transform, flightSeconds);
        if (!pet.IsAlive()) yield break;
        pet.head.TakeBite(Crumbs);
        PlaySoundOnTransform(SFX.avet_treat_eating, Transform);
    }
}
