namespace Mobbi.SoundsOfSummer;

/// <summary>An instrument that lends the keyboard its sound.</summary>
public sealed class Instrument : Component
{
    public SUMM_Instrument_Selector selector = null!;

    /// <summary>Of its <see cref="KeyMode"/>.</summary>
    public int id;

    public MobbiTouchInput input = null!;

    public void OnTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        SceneController_SUMM.Instance.ResetTimeout();
        selector.UpdateKeyMode(id);
    }

    public void SetEnabled(bool on) => input.SetInteractive(on);
}
