namespace Mobbi.SoundsOfSummer;

/// <summary>The big keyboard, which can sound like three instruments.</summary>
public sealed class SUMM_Instrument_Selector : Component
{
    // How many recordings there are of each note.
    static readonly int[] variations = [4, 12, 8];

    public KeyMode keyMode;

    /// <summary>From left to right.</summary>
    public Key[] keys = [];

    public Instrument[] instrument = [];

    public int maxVariations = variations[0];

    /// <summary>Half the seconds between two keys of a run.</summary>
    public float pushDownDuration = .05f;

    Coroutine? run;

    /// <summary>Its sound is what the keys play.</summary>
    public Instrument Chosen => instrument[(int)keyMode];

    public bool IsPlayingScale => run is { IsRunning: true };

    public void UpdateKeyMode(int id)
    {
        if (id < 0 || id >= variations.Length) return;
        keyMode = (KeyMode)id;
        maxVariations = variations[id];
        PrepareKeys();
        AnimateAllKeys(keys);
    }

    /// <summary>Notes have to sound at once.</summary>
    public void PrepareKeys() => Sound.Prepare(keys.Select(static key => key.NextSound));

    public void AnimateAllKeys(Key[] keys) => Restart(ref run, AnimateKeysSequentially(keys));

    public void SetInstrumentsInteractable(bool on)
    {
        foreach (var button in instrument) button.SetEnabled(on);
    }

    IEnumerator<Wait> AnimateKeysSequentially(Key[] keys)
    {
        SetInstrumentsInteractable(false);
        try
        {
            foreach (var key in keys)
            {
                key.PressKey();
                yield return Wait.Seconds(2 * pushDownDuration);
            }
        }
        finally { SetInstrumentsInteractable(true); }
    }
}
