namespace Mobbi.PlayHouse;

/// <summary>Random sequence of the dog's sounds outside the door: mostly moans, and never two barks in a row.</summary>
sealed class BeggingSounds
{
    const int SoundCount = 4;

    /// <summary>Index of the bark. All other sounds are moans.</summary>
    const int BarkIndex = 0;

    int current = GameRandom.Range(0, SoundCount);

    /// <summary>Whether the current sound is a bark. Otherwise, it is a moan.</summary>
    public bool IsBark => current == BarkIndex;

    /// <summary>Selects a random sound other than the current one.</summary>
    public void Next() => current = (current + GameRandom.Range(1, SoundCount)) % SoundCount;
}
