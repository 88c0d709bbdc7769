using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Throws a treat into the mouth of the nearest pet, and wobbles now and then to ask for a tap.</summary>
sealed class COIN_BoxOfTreats : Component
{
    public SceneObject decal = null!;
    public float duration = 1;
    public float wobbleStartDelay = .1f;
    public float wobbleRepeatRate = 20;

    public void HandleTouch(PointerEvent? data, float value, MobbiTouchInputType type)
    {
        if (type is not (MobbiTouchInputType.Tap or MobbiTouchInputType.DragBegin)) return;
        Object.Animate("Wobble");
        if (COIN_SceneController.Yard.NearestPet(Transform.Position) is { } pet) Run(Feed(pet));
    }

    protected override void OnStarted() => Run(AskNowAndThen());

    IEnumerator<Wait> AskNowAndThen()
    {
        yield return Wait.Seconds(wobbleStartDelay);
        while (true)
        {
            Object.Animate("Wobble");
            COIN_SceneController.Yard.PlayAudio(SFX.rem_mobbi_prompt_01);
            yield return Wait.Seconds(wobbleRepeatRate);
        }
    }

    IEnumerator<Wait> Feed(COIN_Tottle pet)
    {
        PlaySoundOnTransform(SFX.rem_mobbi_item_appear, Transform);
        yield return this.Throw(decal, pet.frisbeeHoldPoint.Transform, duration * .6f);
        if (!pet.IsAlive()) yield break;
        pet.head.TakeBite(5);
        PlaySoundOnTransform(SFX.avet_treat_eating, Transform);
    }
}
