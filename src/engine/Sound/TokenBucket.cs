namespace Toybox;

/// <summary>Token bucket that limits how often voices play: up to three in quick succession, then one per interval.</summary>
/// <param name="interval">Time until a used token is replaced, in seconds.</param>
sealed class TokenBucket(double interval)
{
    const int Capacity = 3;

    double tokens = Capacity;
    double lastRefill;

    public void Refill(double now)
    {
        tokens = Capacity;
        lastRefill = now;
    }

    /// <summary>Takes a token from the bucket. Returns false if it is empty.</summary>
    public bool TryTake(double now)
    {
        tokens = Math.Min(Capacity, tokens + (now - lastRefill) / interval);
        lastRefill = now;
        if (tokens < 1) return false;
        tokens--;
        return true;
    }
}
