namespace Mobbi;

/// <summary>What others switch on and off as a whole.</summary>
public interface IEnabler
{
    void Enable();

    void Disable();
}
