namespace Mobbi.PlayHouse;

/// <summary>Implemented by characters that can hold and play the guitar.</summary>
interface IGuitarist
{
    bool CanHoldGuitar { get; }
    bool IsHoldingGuitar { get; }

    /// <summary>Hold point for the guitar.</summary>
    Transform AttachPoint { get; }

    void HoldGuitar(BedroomGuitar guitar);
    void ReleaseGuitar();
}
