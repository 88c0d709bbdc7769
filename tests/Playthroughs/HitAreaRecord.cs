namespace Toybox.Playthroughs;

/// <summary>Results of the checks whether an object receives the touches on its visible parts.</summary>
sealed class HitAreaRecord
{
    // Number of consecutive failed checks at which a face is reported. Fewer failures may be caused by a passing figure.
    const int MinFaceMismatchesInARow = 4;

    // Number of failed checks at which an object other than a face is reported, if more than half of its checks have failed.
    const int MinMismatches = 6;

    int checks;
    int mismatches;
    int mismatchesInARow;
    string? lastReceiver;

    /// <summary>Name of the object that receives the touches instead. Null if there is no fault.</summary>
    public string? WrongReceiver { get; private set; }

    /// <summary>Records whether a touch on the object's face reaches the object.</summary>
    /// <param name="receiver">Name of the other object that receives touches on the face, if any.</param>
    public void AddFaceCheck(string? receiver)
    {
        mismatchesInARow = receiver is null ? 0 : mismatchesInARow + 1;
        if (mismatchesInARow >= MinFaceMismatchesInARow) WrongReceiver ??= receiver;
    }

    /// <summary>Records whether touches on the object's visible parts reach the object.</summary>
    /// <param name="receiver">Name of the other object that receives most of the touches, if any.</param>
    public void AddCheck(string? receiver)
    {
        checks++;
        if (receiver is not null) mismatches++;
        lastReceiver = receiver ?? lastReceiver;
        bool isFault = mismatches >= MinMismatches && 2 * mismatches > checks;
        WrongReceiver = isFault ? lastReceiver : null;
    }
}
