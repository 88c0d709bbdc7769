namespace Mobbi.WinterHoliday;

/// <summary>Character who can hold a present.</summary>
public interface IHoldPresent
{
    /// <summary>Present that the character holds or is about to receive, or null.</summary>
    SantaPresent? PresentInHands { get; }

    /// <summary>Whether the character can currently take a present.</summary>
    bool CanHoldPresent();

    /// <summary>Puts a dragged present into the character's hands. The character keeps it only if the player releases it there.</summary>
    void HoldPresent(SantaPresent present);

    /// <summary>Takes the present out of the character's hands when the player drags it away.</summary>
    void ReleasePresent(SantaPresent present);

    /// <summary>Gives the character a present to keep.</summary>
    void AssignPresent(SantaPresent present);
}
