namespace Mobbi.WinterHoliday;

/// <summary>Interface of characters who can hold a present.</summary>
public interface IHoldPresent
{
    /// <summary>Present that the character holds or is about to receive, or null.</summary>
    SantaPresent? PresentInHands { get; }

    /// <summary>Whether the character can take a present at the moment.</summary>
    bool CanHoldPresent();

    /// <summary>Puts a dragged present into the character's hands. The character only keeps it if the player releases it there.</summary>
    void HoldPresent(SantaPresent present);

    /// <summary>Takes the present out of the character's hands. Called when the player drags it away.</summary>
    void ReleasePresent(SantaPresent present);

    /// <summary>Gives a present to the character permanently.</summary>
    void AssignPresent(SantaPresent present);
}
