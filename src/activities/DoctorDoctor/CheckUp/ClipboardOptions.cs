namespace Mobbi.DoctorDoctor;

/// <summary>Checklist on the clipboard. Selects three medical checks for each patient, and tracks which of them are complete.</summary>
sealed class ClipboardOptions(List<CheckupOption> options)
{
    /// <summary>Number of medical checks on the clipboard. The patient leaves when all of them are complete.</summary>
    const int maxClipbordOptions = 3;

    // The checks are counted anew each time, so the number is also right after the player has left and returned.
    public bool AreAllComplete => completedOptions.Count >= maxClipbordOptions;

    public List<CheckupOption> completedOptions => options.FindAll(static option => option.IsComplete);

    /// <summary>Puts the two medical checks that the last patient did not have, and a random third one, on the clipboard.</summary>
    public void SetRandomClipboardOptions()
    {
        var completed = completedOptions;
        var next = options.FindAll(static option => !option.IsComplete);
        GameRandom.Shuffle(next);
        if (completed.Count > 0) next.Add(GameRandom.Pick(completed));
        foreach (var option in options) option.IsClipboardActive = next.IndexOf(option) is >= 0 and < maxClipbordOptions;
    }

    /// <summary>Marks all medical checks as incomplete, and hides their ticks.</summary>
    public void ClearTicks()
    {
        foreach (var option in options)
        {
            option.IsComplete = false;
            option.DisableTick();
        }
    }
}
