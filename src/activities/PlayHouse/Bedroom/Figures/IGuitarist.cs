namespace Mobbi.PlayHouse;

/// <summary>Somebody who can be given the guitar.</summary>
interface IGuitarist
{
    bool CanHoldGuitar { get; }
    bool IsHoldingGuitar { get; }

    /// <summary>Where the guitar is held.</summary>
    Transform AttachPoint { get; }

    void HoldGuitar(BedroomGuitar guitar);
    void ReleaseGuitar();
}
