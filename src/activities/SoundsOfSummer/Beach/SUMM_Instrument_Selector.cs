namespace Mobbi.SoundsOfSummer;

/// <summary>Giant keyboard on the beach, which can play the sounds of three instruments.</summary>
public sealed class SUMM_Instrument_Selector : Component
{
    public KeyMode keyMode;

    /// <summary>Keys of the giant keyboard, from left to right.</summary>
    public Key[] keys = [];

    /// <summary>Selectable instruments of the keyboard, indexed by <see cref="KeyMode"/>.</summary>
    public Instrument[] instrument = [];

    /// <summary>Number of recorded variations per note for the current instrument.</summary>
    public int maxVariations = GetVariationCount(KeyMode.xylophone);

    /// <summary>Half the interval between the notes of a scale, in seconds.</summary>
    public float pushDownDuration = .05f;

    Coroutine? scaleCoroutine;

    /// <summary>Instrument whose sound the keyboard currently plays.</summary>
    public Instrument CurrentInstrument => instrument[(int)keyMode];

    public bool IsPlayingScale => scaleCoroutine is { IsRunning: true };

    /// <summary>Switches the keyboard to an instrument's sound, and plays a scale as a preview.</summary>
    /// <param name="id">Numeric <see cref="KeyMode"/> value of the instrument. Undefined values are ignored.</param>
    public void UpdateKeyMode(int id)
    {
        var selectedMode = (KeyMode)id;
        if (!Enum.IsDefined(selectedMode)) return;
        keyMode = selectedMode;
        maxVariations = GetVariationCount(selectedMode);
        PreloadKeySounds();
        AnimateAllKeys(keys);
    }

    /// <summary>Returns the number of recorded variations per note for an instrument.</summary>
    static int GetVariationCount(KeyMode mode) => mode switch
    {
        KeyMode.xylophone => 4,
        KeyMode.steeldrum => 12,
        KeyMode.pipes => 8,
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    };

    /// <summary>Preloads the next sound of every key, so that it plays without latency.</summary>
    public void PreloadKeySounds() => Sound.Preload(keys.Select(static key => key.NextSound));

    /// <summary>Presses the given keys in sequence. The player cannot switch instruments in the meantime.</summary>
    public void AnimateAllKeys(Key[] sequence) => Restart(ref scaleCoroutine, AnimateKeysSequentially(sequence));

    IEnumerator<Wait> AnimateKeysSequentially(Key[] sequence)
    {
        SetInstrumentsInteractable(false);
        try
        {
            foreach (var key in sequence)
            {
                key.PressKey();
                yield return Wait.Seconds(2 * pushDownDuration);
            }
        }
        finally { SetInstrumentsInteractable(true); }
    }

    public void SetInstrumentsInteractable(bool isInteractable)
    {
        foreach (var button in instrument) button.SetEnabled(isInteractable);
    }
}
