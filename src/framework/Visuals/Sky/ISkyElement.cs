namespace Mobbi;

/// <summary>Sun or cloud that <see cref="GlobalSky"/> shows or hides in each sub-scene.</summary>
interface ISkyElement
{
    /// <summary>Shows or hides the sun or cloud. Set its position before calling this.</summary>
    void SetVisible(bool isVisible);
}
