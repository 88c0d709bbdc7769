namespace Toybox.Playthroughs;

/// <summary>Results of repeated hit tests on all visible parts of an object.</summary>
sealed class VisibleAreaRecord : HitAreaRecord
{
    // Number of failed checks at which an object is reported, if more than half of its checks have failed.
    const int MinMismatches = 6;

    int checks;
    int mismatches;
    string? lastReceiver;

    public override void Add(string? receiver)
    {
        checks++;
        if (receiver is not null) mismatches++;
        lastReceiver = receiver ?? lastReceiver;
        bool isFault = mismatches >= MinMismatches && 2 * mismatches > checks;
        WrongReceiver = isFault ? lastReceiver : null;
    }
}
