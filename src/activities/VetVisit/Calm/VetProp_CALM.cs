using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Something that calms a pet. It can ask for a tap.</summary>
abstract class VetProp_CALM : AbstractTappable
{
    /// <summary>The pet goes to it, enjoys it and comes to no harm however often it is asked.</summary>
    public abstract IEnumerator<Wait> Calm(CALM_Tottle pet);

    /// <summary>Whatever it does ends, with its sounds.</summary>
    public virtual void Rest() => StopCoroutines();

    /// <summary>Once nobody sees it any more, what was left in the middle of a movement is where it belongs.</summary>
    public virtual void PutBack() { }

    public virtual void Wobble()
    {
        Transform.ShakeRotation(new(5, 0, 5), 1);
        PlaySoundOnTransform(SFX.rem_mobbi_prompt_01, Transform);
    }

    protected override void HandleTap()
    {
        if (!SceneController_CALM.Instance.HandlePropTap(this)) Respond();
    }

    // Only a tap comforts the pet.
    protected override void HandleTouchEnd(PointerEvent pointer)
    {
        if (pointer is { IsDragging: true, IsDown: false } && ScreenBounds.IsDrag(pointer)) Respond();
    }

    // It is not its turn, or it was pulled, but no toy is dead.
    void Respond()
    {
        Object.Animate("Wobble");
        PlaySoundOnTransform("sfx_boing_small", Transform);
    }
}
