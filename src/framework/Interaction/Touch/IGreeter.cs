namespace Mobbi;

/// <summary>Somebody who says hello, or calls, to a finger that gets no other answer.</summary>
public interface IGreeter
{
    /// <returns>False if it keeps silent.</returns>
    bool Greet();
}
