using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Base class for props that calm a pet when tapped, such as a cradle or a shower.</summary>
abstract class VetProp_CALM : AbstractTappable
{
    /// <summary>Coroutine in which the pet goes to the prop and is calmed there.</summary>
    public abstract IEnumerator<Wait> CalmPet(CALM_Tottle pet);

    /// <summary>Called when the player leaves the quiet room: stops all coroutines and sounds of the prop.</summary>
    public virtual void Rest() => StopCoroutines();

    /// <summary>Called when the quiet room is off the screen: resets all moving parts of the prop.</summary>
    public virtual void ResetProp() { }

    /// <summary>Wobbles the prop and plays a sound, to prompt the player.</summary>
    public virtual void Wobble()
    {
        Transform.ShakeRotation(new(5, 0, 5), seconds: 1);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    protected override void HandleTap()
    {
        if (!SceneController_CALM.Instance.HandlePropTap(this)) WobbleWithSound();
    }

    // Called when the player lifts the finger: a tap calms the pet, and a drag across the prop just makes the prop wobble.
    protected override void HandleTouchEnd(PointerEvent pointer)
    {
        if (pointer is { IsDragging: true, IsDown: false } && pointer.IsDeliberateDrag()) WobbleWithSound();
    }

    // Makes the prop wobble with a sound. Called for a touch that has no other effect, for example because the pet is busy.
    void WobbleWithSound()
    {
        Object.TriggerAnimation("Wobble");
        PlaySoundOnTransform("sfx_boing_small", Transform);
    }
}
