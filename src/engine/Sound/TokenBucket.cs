namespace Toybox;

/// <summary>Token bucket rate limiter for voices: allows up to three in quick succession, then one per interval.</summary>
/// <param name="interval">Time to refill one token, in seconds.</param>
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

    /// <summary>Tries to take a token. Returns false if the bucket is empty.</summary>
    public bool TryTake(double now)
    {
        tokens = Math.Min(Capacity, tokens + (now - lastRefill) / interval);
        lastRefill = now;
        if (tokens < 1) return false;
        tokens--;
        return true;
    }
}
