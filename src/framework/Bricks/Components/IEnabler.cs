namespace Mobbi;

/// <summary>Object that can be enabled and disabled.</summary>
public interface IEnabler
{
    void Enable();

    void Disable();
}
