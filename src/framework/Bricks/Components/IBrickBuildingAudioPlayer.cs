namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Plays the sounds of a dispenser menu.</summary>
public interface IBrickBuildingAudioPlayer
{
    void HandleUIOpened();

    void HandleUIClosed();

    void HandleTimeout();
}
