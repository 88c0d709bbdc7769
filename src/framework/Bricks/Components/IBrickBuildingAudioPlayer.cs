namespace Mobbi.Zelt.BrickBuilding;

/// <summary>What is heard of a dispenser.</summary>
public interface IBrickBuildingAudioPlayer
{
    void HandleUIOpened();

    void HandleUIClosed();

    void HandleTimeout();
}
