namespace Mobbi;

/// <summary>Interface for suns and clouds, which <see cref="GlobalSky"/> shows or hides in each sub-scene.</summary>
interface ISkyElement
{
    /// <summary>Shows or hides the sun or cloud. Call this after setting its position.</summary>
    void SetVisible(bool isVisible);
}
