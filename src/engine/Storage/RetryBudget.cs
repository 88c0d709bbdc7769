namespace Toybox;

/// <summary>Limits the retries of a file download. Only consecutive failed attempts without new data count.</summary>
sealed class RetryBudget(long longestPartialLength)
{
    const int MaxAttempts = 4;
    const int RetryDelayMilliseconds = 200;

    int failuresWithoutProgress;

    public bool IsExhausted => failuresWithoutProgress >= MaxAttempts;

    public int DelayMilliseconds => RetryDelayMilliseconds * failuresWithoutProgress;

    public void RecordFailure(long partialLength)
    {
        failuresWithoutProgress++;
        if (partialLength <= longestPartialLength) return;
        longestPartialLength = partialLength;
        failuresWithoutProgress = 0;
    }
}
