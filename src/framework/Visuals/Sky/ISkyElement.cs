namespace Mobbi;

/// <summary>Sun or cloud that <see cref="GlobalSky"/> shows in some sub-scenes and hides in others.</summary>
interface ISkyElement
{
    /// <summary>Shows or hides the sun or cloud. Must be called after the object has been moved.</summary>
    void SetVisible(bool isVisible);
}
