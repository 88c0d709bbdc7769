namespace Mobbi;

public interface IVisibilityChangeHandler
{
    void HandleVisibilityChanged(bool visible);
}
