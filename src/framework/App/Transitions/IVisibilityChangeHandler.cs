namespace Mobbi;

/// <summary>Listener that is called when a renderer enters or leaves the view of the cameras.</summary>
public interface IVisibilityChangeHandler
{
    void HandleVisibilityChanged(bool visible);
}
