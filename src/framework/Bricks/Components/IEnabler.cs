namespace Mobbi;

/// <summary>Object that can be enabled and disabled as a whole.</summary>
public interface IEnabler
{
    void Enable();

    void Disable();
}
