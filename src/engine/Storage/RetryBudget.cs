namespace Toybox;

/// <summary>Counts the failed attempts to download a file. Every attempt that has received new data resets the count.</summary>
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
