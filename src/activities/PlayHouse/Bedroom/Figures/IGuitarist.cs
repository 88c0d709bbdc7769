namespace Mobbi.PlayHouse;

/// <summary>Character that can hold and play the guitar.</summary>
interface IGuitarist
{
    bool CanHoldGuitar { get; }
    bool IsHoldingGuitar { get; }

    /// <summary>Point at which the guitar is held.</summary>
    Transform AttachPoint { get; }

    void HoldGuitar(BedroomGuitar guitar);
    void ReleaseGuitar();
}
