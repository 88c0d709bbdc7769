using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Base class for props that calm a pet when tapped.</summary>
abstract class VetProp_CALM : AbstractTappable
{
    /// <summary>Makes the pet go to the prop and enjoy it.</summary>
    public abstract IEnumerator<Wait> CalmPet(CALM_Tottle pet);

    /// <summary>Stops all coroutines and sounds of the prop. Called when the player leaves the scene.</summary>
    public virtual void Rest() => StopCoroutines();

    /// <summary>Resets all moving parts. Called when the scene is off the screen.</summary>
    public virtual void ResetProp() { }

    /// <summary>Moves the prop with a sound to attract the player's attention.</summary>
    public virtual void Wobble()
    {
        Transform.ShakeRotation(new(5, 0, 5), 1);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    protected override void HandleTap()
    {
        if (!SceneController_CALM.Instance.HandlePropTap(this)) WobbleWithSound();
    }

    // Only a tap calms the pet. A drag across the prop just makes it wobble.
    protected override void HandleTouchEnd(PointerEvent pointer)
    {
        if (pointer is { IsDragging: true, IsDown: false } && ScreenBounds.IsDrag(pointer)) WobbleWithSound();
    }

    // Responds to a touch that has no effect, for example because the pet is busy.
    void WobbleWithSound()
    {
        Object.TriggerAnimation("Wobble");
        PlaySoundOnTransform("sfx_boing_small", Transform);
    }
}
