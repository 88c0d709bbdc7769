namespace Mobbi;

/// <summary>Handler that prompts the player after a period without touches.</summary>
public interface ITimeOutHandler
{
    /// <summary>Prompts the player, for example with a hint or a call. Called after a period without touches.</summary>
    void HandleTimeOut();
}
