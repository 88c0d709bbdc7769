namespace Toybox.Playthroughs;

/// <summary>Results of repeated hit tests on a character's face.</summary>
sealed class FaceRecord : HitAreaRecord
{
    // Number of consecutive failed checks after which a face is reported. Fewer failures may be caused by a passing figure.
    const int MinMismatchesInARow = 4;

    int mismatchesInARow;

    public override void Add(string? receiver)
    {
        mismatchesInARow = receiver is null ? 0 : mismatchesInARow + 1;
        if (mismatchesInARow >= MinMismatchesInARow) WrongReceiver ??= receiver;
    }
}
