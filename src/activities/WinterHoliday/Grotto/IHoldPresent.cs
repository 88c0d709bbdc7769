namespace Mobbi.WinterHoliday;

/// <summary>Somebody who can have a present in the hands.</summary>
public interface IHoldPresent
{
    /// <summary>The one that is there, or on its way there.</summary>
    SantaPresent? PresentInHands { get; }

    /// <summary>Would take one now.</summary>
    bool CanHoldPresent();

    /// <summary>Has it in the hands for as long as the finger stays.</summary>
    void HoldPresent(SantaPresent present);

    void ReleasePresent(SantaPresent present);

    /// <summary>Gets it for good.</summary>
    void AssignPresent(SantaPresent present);
}
