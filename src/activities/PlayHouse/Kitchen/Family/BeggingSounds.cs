namespace Mobbi.PlayHouse;

/// <summary>Random sequence of sounds for the dog begging outside the door: mostly whines, and never two barks in a row.</summary>
sealed class BeggingSounds
{
    const int SoundCount = 4;

    /// <summary>Index of the bark. All other indices are whines.</summary>
    const int BarkIndex = 0;

    int current = GameRandom.Range(0, SoundCount);

    /// <summary>Whether the current sound is a bark rather than a whine.</summary>
    public bool IsBark => current == BarkIndex;

    /// <summary>Selects a random sound other than the current one.</summary>
    public void Next() => current = (current + GameRandom.Range(1, SoundCount)) % SoundCount;
}
