namespace Mobbi.SoundsOfSummer;

/// <summary>Component for the huge keyboard on the beach, which can play the sounds of three instruments.</summary>
public sealed class SUMM_Instrument_Selector : Component
{
    public KeyMode keyMode;

    /// <summary>Keys of the huge keyboard, from left to right.</summary>
    public Key[] keys = [];

    /// <summary>Instruments whose sounds the keyboard can play, indexed by <see cref="KeyMode"/>.</summary>
    public Instrument[] instrument = [];

    /// <summary>Number of recorded variations of each note for the current instrument.</summary>
    public int maxVariations = GetVariationCount(KeyMode.xylophone);

    /// <summary>Half the delay between two keys when the keyboard plays a scale, in seconds.</summary>
    public float pushDownDuration = .05f;

    Coroutine? scaleCoroutine;

    /// <summary>Instrument whose sounds the keyboard currently plays.</summary>
    public Instrument CurrentInstrument => instrument[(int)keyMode];

    public bool IsPlayingScale => scaleCoroutine is { IsRunning: true };

    /// <summary>Selects the instrument whose sounds the keyboard plays, and plays a scale with them.</summary>
    /// <param name="id">Value of the instrument's <see cref="KeyMode"/>. Other values are ignored.</param>
    public void UpdateKeyMode(int id)
    {
        var selectedMode = (KeyMode)id;
        if (!Enum.IsDefined(selectedMode)) return;
        keyMode = selectedMode;
        maxVariations = GetVariationCount(selectedMode);
        PreloadKeySounds();
        AnimateAllKeys(keys);
    }

    /// <summary>Returns the number of recorded variations of each note.</summary>
    static int GetVariationCount(KeyMode mode) => mode switch
    {
        KeyMode.xylophone => 4,
        KeyMode.steeldrum => 12,
        KeyMode.pipes => 8,
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    };

    /// <summary>Preloads the next sound of each key, so that it starts without a delay.</summary>
    public void PreloadKeySounds() => Sound.Preload(keys.Select(static key => key.NextSound));

    /// <summary>Presses the given keys one after the other. The player cannot change the instrument in the meantime.</summary>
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
