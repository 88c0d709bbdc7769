using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Base class for props that calm a pet when tapped, such as the cradle or the shower.</summary>
abstract class VetProp_CALM : AbstractTappable
{
    /// <summary>Coroutine that sends the pet to the prop and calms it there.</summary>
    public abstract IEnumerator<Wait> CalmPet(CALM_Tottle pet);

    /// <summary>Stops all coroutines and sounds of the prop. Called when the player leaves the quiet room.</summary>
    public virtual void Rest() => StopCoroutines();

    /// <summary>Resets the prop's moving parts. Called while the quiet room is off-screen.</summary>
    public virtual void ResetProp() { }

    /// <summary>Wobbles the prop with a sound, as a prompt.</summary>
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
        if (pointer is { IsDragging: true, IsDown: false }) WobbleWithSound();
    }

    // Makes the prop wobble with a sound. Called for a touch that has no other effect, for example because the pet is busy.
    void WobbleWithSound()
    {
        Object.TriggerAnimation("Wobble");
        PlaySoundOnTransform("sfx_boing_small", Transform);
    }
}
