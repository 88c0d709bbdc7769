namespace Toybox;

/// <summary>Token bucket that limits the rate of voices. It allows three voices at once, and one more after each interval.</summary>
/// <param name="interval">Time after which a token is added, in seconds.</param>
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
