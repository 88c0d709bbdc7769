namespace Mobbi.SoundsOfSummer;

/// <summary>Instrument on the beach that switches the giant keyboard to its sound when tapped.</summary>
public sealed class Instrument : Component
{
    public SUMM_Instrument_Selector selector = null!;

    /// <summary>Numeric <see cref="KeyMode"/> value of the instrument.</summary>
    public int id;

    public MobbiTouchInput input = null!;

    public void OnTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        SceneController_SUMM.Instance.ResetTimeout();
        selector.UpdateKeyMode(id);
    }

    /// <summary>Plays the instrument's pulse animation. Called for each note that the keyboard plays with its sound.</summary>
    public void Pulse() => Object.TriggerAnimation("Pulse");

    public void SetEnabled(bool isEnabled) => input.SetInteractive(isEnabled);
}
