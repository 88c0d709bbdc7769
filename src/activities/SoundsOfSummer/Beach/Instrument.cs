namespace Mobbi.SoundsOfSummer;

/// <summary>Component for an instrument on the beach. A tap selects its sound for the huge keyboard.</summary>
public sealed class Instrument : Component
{
    public SUMM_Instrument_Selector selector = null!;

    /// <summary>Numeric value of the <see cref="KeyMode"/> that a tap on the instrument selects.</summary>
    public int id;

    public MobbiTouchInput input = null!;

    public void OnTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        SceneController_SUMM.Instance.ResetTimeout();
        selector.UpdateKeyMode(id);
    }

    /// <summary>Plays the animation of the sounding instrument.</summary>
    public void Pulse() => Object.TriggerAnimation("Pulse");

    public void SetEnabled(bool isEnabled) => input.SetInteractive(isEnabled);
}
